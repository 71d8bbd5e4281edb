import dayjs from 'dayjs';
import { textOf } from '@/services/format';
import { isBillDate, isMatchMode, type Criteria, type Criterion } from './criteria';
import { knownTogglesOf, savedTogglesOf } from './savedToggles';

/** Asks for one page of what matches the criteria; totals take no page. */
export type ListRequest = (criteria: Criteria, page?: number) => Promise<unknown>;

function fieldText(key: string, value: Criterion): string {
  if (typeof value === 'boolean') return value ? 'on' : '';
  if (typeof value === 'number' && isBillDate(key)) return dayjs(value).format('YYYY-MM-DD');
  // Pasting adds a blank to a text, with which nothing would be found.
  return textOf(value).trim();
}

/** The multipart body of every list request: one field per criterion, in the record's order. */
export function getParams(record: Criteria = {}, prefix = 'searchData'): FormData {
  const form = new FormData();
  form.append('appCookie', 'true');
  const anyMatchMode = Object.keys(record).some((key) => isMatchMode(key) && record[key]);
  for (const [key, value] of Object.entries(record)) {
    if (isMatchMode(key) && !anyMatchMode) continue;
    form.append(`${prefix}[${key}]`, fieldText(key, value));
  }
  return form;
}

/** Whether a page was opened with toggles that are on. */
const isToggled = (given: Criteria = {}) =>
  Object.keys(given).some((key) => given[key] === true && !isMatchMode(key));

/** What a list starts on: its own criteria, or any that the page was opened with. Toggles come on top of its own. */
export function firstCriteria(own: Criteria, given?: Criteria): Criteria {
  if (isToggled(given)) return { ...own, ...given };
  return given && Object.keys(given).length ? given : own;
}

/** Where the saved toggles of a list lie, unless it was opened with others. */
export const savedUnder = ({ sqliteName }: { sqliteName?: string }, given?: Criteria) =>
  isToggled(given) ? undefined : sqliteName;

/** The first criteria of a list: the base, and over it the toggles that the type's drawer has saved. */
export const diffStorageParams = async (base: Criteria, sqliteName?: string): Promise<Criteria> =>
  knownParams(base, sqliteName) ?? { ...base, ...(await savedTogglesOf(sqliteName!)) };

/** The same without waiting, unless the toggles have to be read first. */
export function knownParams(base: Criteria, sqliteName?: string): Criteria | undefined {
  if (!sqliteName) return base;
  const toggles = knownTogglesOf(sqliteName);
  return toggles && { ...base, ...toggles };
}
