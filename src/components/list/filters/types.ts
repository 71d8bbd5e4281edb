import type { OptionSource } from '@/services/options';
import type { Criteria } from '../criteria';

/** What the party picker lists. */
export type PartyType = 'companyname' | 'supname' | 'bankname' | 'contacts' | 'im';

/** A fixed value, or one that follows the other criteria. */
type Following<T> = T | ((criteria: Criteria) => T);

/** One field of a drawer. `key` is the criterion that it shows and writes. */
export type Cell = { key: string; placeholder: string; title?: Following<string> } & (
  | { kind: 'text'; maxLength?: number }
  /** "YYYY-MM-DD" */
  | { kind: 'date' }
  /**
   * `key` takes the option's value, `textKey` its label and `idKey` its id. Another choice empties the criteria in
   * `clears`.
   */
  | { kind: 'choice'; options: Following<OptionSource>; textKey?: string; idKey?: string; clears?: string[] }
  /** Several options: their values joined by ",", and their ids in the same order in `idKey`. */
  | { kind: 'choices'; options: OptionSource; idKey?: string }
  /** Opens the party picker: `key` takes the name, `idKey` the id. */
  | { kind: 'party'; type: PartyType; idKey: string }
);

export interface Toggle {
  label: string;
  key: string;
  /** Turned off by every tap on this one; without a list, every other toggle is. */
  clears?: string[];
}

export type Block =
  /** Chips and boxes line up in columns: a short row keeps its cells as wide as those of a full one. */
  | { kind: 'toggles'; title?: string; perRow?: number; chips: Toggle[][]; boxes?: Toggle[] }
  /** Rows of one or two fields; null leaves its half empty. */
  | { kind: 'fields'; title?: string; rows: (Cell | null)[][]; folded?: boolean };

export interface Drawer {
  /** Row of the saved filters that keeps the toggles across restarts. */
  sqliteName?: string;
  blocks: Block[];
}
