/*
 * Chooses the columns of a table and, where the layout lives on the server, supplies the actions
 * to change it. `load` fetches the layout once the hook mounts; fetched, saved and reset layouts
 * all pass through `adopt`, which shows them and hands them to `saveDSLTable`.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useNewest } from '../useNewest';
import type { DslColumn } from './layout';
import { ClearSell, GetCell, SetCell } from './settings';

interface ColumnSource {
  BillPage: string;
  TableDsl?: DslColumn[];
  getDSLTable?: () => DslColumn[];
  saveDSLTable?: (columns: DslColumn[]) => void;
  customTableDsl?: boolean;
}

/**
 * One shared array: a fresh default on each render would change `load` and start the effect again.
 */
const none: DslColumn[] = [];

/** The columns of a type's lines: the server's layout, else the built-in one. */
export function useColumns({
  BillPage,
  TableDsl = none,
  getDSLTable,
  saveDSLTable,
  customTableDsl = false,
}: ColumnSource) {
  const newest = useNewest();
  const onServer = !!saveDSLTable && !customTableDsl;
  // Starts empty when the server decides, so the built-in columns do not flash up first.
  const [shown, setShown] = useState<DslColumn[]>(onServer ? none : TableDsl);

  const adopt = useCallback(
    (columns: DslColumn[]) => {
      setShown(columns);
      saveDSLTable?.(columns);
    },
    [saveDSLTable],
  );

  // Without a layout, or on failure, the built-in columns are shown but not passed to
  // `saveDSLTable`.
  const load = useCallback(
    () =>
      newest(
        () => GetCell(BillPage),
        (columns) => (columns ? adopt(columns) : setShown(getDSLTable?.() ?? TableDsl)),
        () => setShown(getDSLTable?.() ?? TableDsl),
      ),
    [newest, BillPage, adopt, getDSLTable, TableDsl],
  );
  useEffect(() => {
    if (onServer) load();
  }, [onServer, load]);

  const settings = useMemo(
    () =>
      onServer
        ? {
            tableArr: shown,
            customGetCell: () => GetCell(BillPage),
            saveDsl: async (columns: DslColumn[]) => {
              await SetCell(BillPage, columns);
              adopt(columns);
            },
            clearSell: async () => {
              await ClearSell(BillPage);
              // Asks again after clearing, to show whatever layout the server now gives.
              const columns = await GetCell(BillPage);
              if (columns) adopt(columns);
              return columns;
            },
          }
        : undefined,
    [onServer, shown, BillPage, adopt],
  );
  return { shown, settings };
}
