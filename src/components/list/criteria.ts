import dayjs from 'dayjs';
import { hold } from '@/platform/held';
import { textOf } from '@/services/format';

/** Booleans are toggles; a number is a date in milliseconds. */
export type Criterion = string | boolean | number;

/** The filter state of a list. The order of its keys is the order of the fields on the wire. */
export type Criteria = Readonly<Record<string, Criterion>>;

/** Whether it tells how a text is looked for: without one it does nothing. */
export const isMatchMode = (key: string) => ['leftlike', 'nolike'].includes(key);

/** Whether it is one of the days between which a list's documents were made. */
export const isBillDate = (key: string) => ['StartBillDate', 'EndBillDate'].includes(key);

/** The day of a criterion: some are kept with "/", some in milliseconds. */
export const dayOf = (value?: Criterion) =>
  dayjs(typeof value === 'number' ? value : textOf(value).replaceAll('/', '-'));

/** Whether a toggle is on. Some defaults have the server's word for it. */
export const isOn = (value?: Criterion) => value === true || value === 'on';

/** What a list starts on, and what a reset brings back. Those with a day in them are made when they are needed. */
export type Defaults = Criteria | (() => Criteria);

export const defaultsOf = (defaults: Defaults): Criteria =>
  defaults instanceof Function ? defaults() : defaults;

/** The live criteria of one open page: its drawer edits them, and they go with the page. */
export function createFilterParams(defaults: Defaults, start = defaultsOf(defaults)) {
  const live = hold(start);
  return {
    live,
    setInfo: (edit: Criteria) => live.set({ ...live.value, ...edit }),
    /** Back to exactly the defaults: what they don't declare, like a match mode that was ticked since, goes too. */
    restartInfo: () => live.set(defaultsOf(defaults)),
  };
}

export type FilterParams = ReturnType<typeof createFilterParams>;
