import type { OptionSource } from '@/services/options';
import type { Criteria } from '../criteria';

/** What the party picker lists. */
export type PartyType = 'companyname' | 'supname' | 'bankname' | 'contacts' | 'im';

/** One field of a drawer. `key` is the criterion that it shows and writes. */
export type Cell = {
  key: string;
  placeholder: string;
  /** Fixed, or following the other criteria. */
  title?: string | ((criteria: Criteria) => string);
} & (
  | { kind: 'text'; maxLength?: number }
  /** "YYYY-MM-DD" */
  | { kind: 'date' }
  /**
   * `key` takes the option's value, `textKey` its label and `idKey` its id. Another choice empties the criteria in
   * `clears`.
   */
  | ({ kind: 'choice'; textKey?: string; idKey?: string; clears?: string[] } & Options)
  /** Several options: their values joined by ",", and their ids in the same order in `idKey`. */
  | { kind: 'choices'; options: OptionSource; idKey?: string }
  /** Opens the party picker: `key` takes the name, `idKey` the id. */
  | { kind: 'party'; type: PartyType; idKey: string }
);

/** One source, or the one that the other criteria call for. */
type Options =
  | { options: OptionSource; optionsFor?: undefined }
  | { options?: undefined; optionsFor: (criteria: Criteria) => OptionSource };

export interface Toggle {
  label: string;
  key: string;
  /** Turned off by every tap on this one; without a list, every other toggle is. */
  clears?: string[];
}

export type Block =
  /** Chips, four in a row unless `perRow` says otherwise, and under them the check boxes, in the same columns. */
  | { kind: 'toggles'; title?: string; perRow?: number; chips: Toggle[]; boxes?: Toggle[] }
  /** Rows of one or two fields; null leaves its half empty. Folded blocks come last and show on request. */
  | { kind: 'fields'; title?: string; rows: (Cell | null)[][]; folded?: boolean };

export interface Drawer {
  /** Row of the saved filters that keeps the toggles across restarts. */
  sqliteName?: string;
  /** A reset leaves that row as it is. */
  resetKeepsRow?: boolean;
  /** The button that hands over the criteria, where it doesn't read "应用筛选". */
  applyText?: string;
  blocks: Block[];
}
