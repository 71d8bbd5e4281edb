import dayjs from 'dayjs';
import type { Criteria, CriteriaStore, Criterion } from './criteria';
import { savedTogglesOf } from './savedToggles';

const billDates = ['StartBillDate', 'EndBillDate'];
const matchModes = ['leftlike', 'nolike'];

function fieldText(key: string, value: Criterion): string {
  if (typeof value === 'boolean') return value ? 'on' : '';
  if (typeof value === 'number' && billDates.includes(key)) return dayjs(value).format('YYYY-MM-DD');
  return String(value ?? '');
}

/** The multipart body of every list request: one field per criterion, in the record's order. */
export function getParams(record: Criteria = {}, prefix = 'searchData'): FormData {
  const form = new FormData();
  form.append('appCookie', 'true');
  const anyMatchMode = matchModes.some((key) => record[key]);
  for (const [key, value] of Object.entries(record)) {
    if (matchModes.includes(key) && !anyMatchMode) continue;
    form.append(`${prefix}[${key}]`, fieldText(key, value));
  }
  return form;
}

interface ListStart {
  setParams: (criteria: Criteria) => void;
  setInfo: CriteriaStore['setInfo'];
  /** The type's defaults, or the criteria that the page was opened with. */
  SearchCriteriaRestart: Readonly<Criteria>;
  sqliteName?: string;
}

/** Starts a list on its first criteria: the base, and over it the toggles that the drawer has saved. */
export async function diffStorageParams({
  setParams,
  setInfo,
  SearchCriteriaRestart,
  sqliteName,
}: ListStart): Promise<void> {
  const start = { ...SearchCriteriaRestart, ...(sqliteName ? await savedTogglesOf(sqliteName) : undefined) };
  setInfo(start);
  setParams(start);
}
