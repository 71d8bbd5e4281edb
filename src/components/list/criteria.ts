import { hold } from '../held';

/** Booleans are toggles; a number is a date in milliseconds. */
export type Criterion = string | boolean | number;

/** The filter state of a list. The order of its keys is the order of the fields on the wire. */
export type Criteria = Readonly<Record<string, Criterion>>;

/** The live criteria of one open page: its drawer edits them, and they go with the page. */
export function createFilterParams(SearchCriteriaRestart: Criteria, start = SearchCriteriaRestart) {
  const live = hold(start);
  return {
    live,
    setInfo: (edit: Criteria) => live.set({ ...live.value, ...edit }),
    /** Back to exactly the defaults: what they don't declare, like a match mode that was ticked since, goes too. */
    restartInfo: () => live.set(SearchCriteriaRestart),
  };
}

export type FilterParams = ReturnType<typeof createFilterParams>;
