import type { OptionSource } from '@/services/options';
import type { Criteria } from '../criteria';

/** What the party picker lists. */
export type PartyType = 'companyname' | 'supname' | 'bankname' | 'contacts' | 'im';

/** Any list can be told how texts are matched, whether its defaults say so or not. */
export type MatchMode = 'leftlike' | 'nolike';

/** One field of a drawer over criteria with these keys. `key` is the criterion that it shows and writes. */
export type Cell<Key extends string = string> = {
  key: Key;
  placeholder: string;
  /** Fixed, or following the other criteria. */
  title?: string | ((criteria: Criteria) => string);
} &
  /** `searches` names the criterion that tells which field the text is looked for in: its id follows its label. */
  (
    | { kind: 'text'; maxLength?: number; searches?: { textKey: Key; idKey: Key; options: OptionSource } }
    /** Two in one row are a range, as two dates are. */
    | { kind: 'number' }
    /** "YYYY-MM-DD" */
    | { kind: 'date' }
    /**
     * `key` takes the option's value, `textKey` its label and `idKey` its id. Another choice empties the criteria in
     * `clears`.
     */
    | ({ kind: 'choice'; textKey?: Key; idKey?: Key; clears?: readonly Key[] } & Options)
    /** Several options: their values joined by ",", and their ids in the same order in `idKey`. */
    | { kind: 'choices'; options: OptionSource; idKey?: Key }
    /** Opens the party picker: `key` takes the name, `idKey` the id. */
    | { kind: 'party'; type: PartyType; idKey?: Key }
  );

/** One source, or the one that the other criteria call for. */
type Options =
  | { options: OptionSource; optionsFor?: undefined }
  | { options?: undefined; optionsFor: (criteria: Criteria) => OptionSource };

export interface Toggle<Key extends string = string> {
  label: string;
  key: Key;
  /** Turned off by every tap on this one; without a list, every other toggle is. */
  clears?: readonly Key[];
}

export type Block<Key extends string = string> =
  /** Chips, four in a row unless `perRow` says otherwise, and under them the check boxes, in the same columns. */
  | {
      kind: 'toggles';
      title?: string;
      perRow?: number;
      chips: readonly Toggle<Key | MatchMode>[];
      boxes?: readonly Toggle<Key | MatchMode>[];
    }
  /** Rows of one or two fields; null leaves its half empty. Folded blocks come last and show on request. */
  | { kind: 'fields'; title?: string; rows: readonly (readonly (Cell<Key> | null)[])[]; folded?: boolean };

/** The filter drawer over criteria with these keys. */
export interface Drawer<Key extends string = string> {
  /** Row of the saved filters that keeps the toggles across restarts. */
  sqliteName?: string;
  /** The button that hands over the criteria, where it doesn't read "应用筛选". */
  applyText?: string;
  blocks: readonly Block<Key>[];
}
