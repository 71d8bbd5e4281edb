import { AppEvents } from '@/services/events';

/** Booleans are toggles; a number is a date in milliseconds. */
export type Criterion = string | boolean | number;

/** The filter state of a list. The order of its keys is the order of the fields on the wire. */
export type Criteria = Record<string, Criterion>;

/** The live record is shared: whoever reads it sees the newest edit, and every writer changes it in place. */
export function createFilterParams(_name: string, live: Criteria, defaults: Criteria) {
  return {
    getSearchCriteria: () => live,
    getInfo: async (callback: (criteria: Criteria) => void) => callback(live),
    setInfo: async (partial: Criteria) => {
      Object.assign(live, partial);
    },
    /** Back to the defaults. Keys that these lack keep their values. */
    restartInfo: async ({ setInputForm }: { setInputForm: (form: Criteria) => void }) => {
      setInputForm({ ...defaults });
      Object.assign(live, defaults);
    },
    updateSearchCriteria: (record: Criteria) => {
      Object.assign(live, record);
    },
    initStorageSearchCriteria: async () => undefined,
  };
}

export type CriteriaStore = ReturnType<typeof defineCriteria>;

/** Back to exactly the defaults: what they don't declare, like a match mode that was ticked since, goes too. */
export function startOver({
  getSearchCriteria,
  restartInfo,
}: Pick<CriteriaStore, 'getSearchCriteria' | 'restartInfo'>) {
  const live = getSearchCriteria();
  restartInfo({
    setInputForm: (defaults) =>
      Object.keys(live).forEach((key) => {
        if (!(key in defaults)) delete live[key];
      }),
  });
}

/** The criteria of one list type. `first` names the live values that differ from the defaults until the first reset. */
export function defineCriteria(FILTERSTORAGE: string, defaults: Criteria, first: Criteria = {}) {
  const SearchCriteria: Criteria = { ...defaults, ...first };
  AppEvents.addListener('UserChanged', () => {
    Object.keys(SearchCriteria).forEach((key) => delete SearchCriteria[key]);
    Object.assign(SearchCriteria, defaults, first);
  });
  return {
    FILTERSTORAGE,
    SearchCriteria,
    SearchCriteriaRestart: defaults as Readonly<Criteria>,
    ...createFilterParams(FILTERSTORAGE, SearchCriteria, defaults),
  };
}
