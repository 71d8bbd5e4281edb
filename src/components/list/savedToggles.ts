import { knownRecord, savedRecord, saveRecord } from '@/services/savedRecords';
import type { Criteria } from './criteria';

export type Toggles = Record<string, boolean>;

/** The toggles of a record; a stored one may hold all criteria of its list. */
export const togglesIn = (record: object): Toggles =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => typeof value === 'boolean'));

/** The toggles that a type's drawer has saved. */
export const savedTogglesOf = async (sqliteName: string): Promise<Toggles> =>
  togglesIn(await savedRecord(sqliteName));

/** The same without waiting, unless they have to be read first. */
export function knownTogglesOf(sqliteName: string): Toggles | undefined {
  const record = knownRecord(sqliteName);
  return record && togglesIn(record);
}

/** Keeps the toggles among the criteria for the next page of the type. A reset makes no row where no toggle was ever touched. */
export const saveToggles = (sqliteName: string, criteria: Criteria, options?: { insert?: boolean }): void =>
  saveRecord(sqliteName, () => togglesIn(criteria), options);
