import { useEffect, useRef } from 'react';
import { savedFilters } from '@/services/savedFilters';
import type { Criteria } from './criteria';

export type Toggles = Record<string, boolean>;

/** The toggles of a record; a stored one may hold all criteria of its list. */
export const togglesIn = (record: object): Toggles =>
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

/** The toggles that a drawer has saved; none when its row is missing or can't be read. */
export function savedTogglesOf(sqliteName: string): Promise<Toggles> {
  return inTurn(sqliteName, async () => {
    const row = await savedFilters.getByName(sqliteName);
    return row?.value ? togglesIn(JSON.parse(row.value)) : {};
  }).catch(() => ({}));
}

/** A failed write is not reported: the toggles hold until the app ends. */
function save(sqliteName: string, toggles: Toggles, insert: boolean): void {
  inTurn(sqliteName, async () => {
    const row = { name: sqliteName, value: JSON.stringify(toggles), time: Date.now() };
    const saved = await savedFilters.getByName(sqliteName);
    if (saved) await savedFilters.update(saved.id, row);
    else if (insert) await savedFilters.insert(row);
  }).catch(() => undefined);
}

interface SavedForm {
  /** Row of the saved filters; without one, the toggles are kept in memory only. */
  sqliteName?: string;
  /** The live criteria, which hold the toggles among them. */
  defaultForm: Criteria;
  setInfo: (toggles: Toggles) => void;
}

/** Keeps the toggles of an open drawer across restarts. A tap shows at once, whatever becomes of its row. */
export function useSQLiteBooleanForm({ sqliteName, defaultForm, setInfo }: SavedForm) {
  const touched = useRef(false);

  useEffect(() => {
    if (!sqliteName) return;
    // A tap is newer than the row that was read meanwhile.
    savedTogglesOf(sqliteName).then((saved) => touched.current || setInfo(saved));
  }, [sqliteName, setInfo]);

  const write = (insert: boolean) => {
    touched.current = true;
    if (sqliteName) save(sqliteName, togglesIn(defaultForm), insert);
  };

  return {
    setForm: (form: Criteria) => {
      setInfo(togglesIn(form));
      write(true);
    },
    /** After a reset of the criteria. A drawer whose toggles were never touched gets no row by it. */
    resetRow: () => write(false),
  };
}
