import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { savedFilters } from '@/services/savedFilters';
import type { Criteria, CriteriaStore } from './criteria';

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

export interface Restart {
  /** Back to the defaults. */
  restart: () => void;
}

interface SavedForm extends Pick<CriteriaStore, 'setInfo' | 'restartInfo'> {
  /** Row of the saved filters; without one, the toggles are kept in memory only. */
  sqliteName?: string;
  /** The live criteria. */
  defaultForm: Criteria;
  ref?: Ref<Restart>;
}

/** The toggles of an open drawer, which outlast the app. */
export function useSQLiteBooleanForm({ sqliteName, defaultForm, ref, setInfo, restartInfo }: SavedForm) {
  const [inputForm, show] = useState(() => togglesIn(defaultForm));
  const touched = useRef(false);

  const change = (toggles: Toggles) => {
    touched.current = true;
    show(toggles);
    setInfo(toggles);
  };

  const setInputForm = (form: Criteria) => {
    const toggles = togglesIn(form);
    change(toggles);
    if (sqliteName) save(sqliteName, toggles, true);
  };

  useEffect(() => {
    if (!sqliteName) return;
    savedTogglesOf(sqliteName).then((saved) => {
      // A tap is newer than the row that was read.
      if (touched.current || Object.keys(saved).length === 0) return;
      show((shown) => ({ ...shown, ...saved }));
      setInfo(saved);
    });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- read once, when the drawer opens
  }, []);

  useImperativeHandle(ref, () => ({
    restart: () => {
      restartInfo({
        setInputForm: (defaults) => {
          // A toggle that the defaults don't know has none but off.
          const off = Object.fromEntries(Object.keys(inputForm).map((key) => [key, false]));
          const toggles = togglesIn({ ...off, ...defaults });
          change(toggles);
          if (sqliteName) save(sqliteName, toggles, false);
        },
      });
    },
  }));

  return {
    inputForm,
    setInputForm,
    setInfo,
    ActionsSheetItemBaseProps: { form: inputForm as Criteria, setForm: setInputForm },
  };
}
