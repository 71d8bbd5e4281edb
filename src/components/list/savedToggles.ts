import { savedFilters } from '@/services/savedFilters';
import type { Criteria } from './criteria';

export type Toggles = Record<string, boolean>;

/** The toggles of a record; a stored one may hold all criteria of its list. */
const togglesIn = (record: object): Toggles =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => typeof value === 'boolean'));

const turns = new Map<string, Promise<unknown>>();

/** Runs what touches one row in the order in which it was asked for. */
function inTurn<T>(sqliteName: string, operation: () => Promise<T>): Promise<T> {
  const result = (turns.get(sqliteName) ?? Promise.resolve()).then(operation);
  turns.set(
    sqliteName,
    result.catch(() => undefined),
  );
  return result;
}

/** The toggles that a type's drawer has saved; none when its row is missing or can't be read. */
export function savedTogglesOf(sqliteName: string): Promise<Toggles> {
  return inTurn(sqliteName, async () => {
    const row = await savedFilters.getByName(sqliteName);
    return row?.value ? togglesIn(JSON.parse(row.value)) : {};
  }).catch(() => ({}));
}

/**
 * Keeps the toggles among the criteria for the next page of the type. A reset makes no row where no toggle was ever
 * touched. A failed write is not reported: the toggles still hold for the page.
 */
export function saveToggles(sqliteName: string, criteria: Criteria, { insert = true } = {}): void {
  inTurn(sqliteName, async () => {
    const row = { name: sqliteName, value: JSON.stringify(togglesIn(criteria)), time: Date.now() };
    const saved = await savedFilters.getByName(sqliteName);
    if (saved) await savedFilters.update(saved.id, row);
    else if (insert) await savedFilters.insert(row);
  }).catch(() => undefined);
}
