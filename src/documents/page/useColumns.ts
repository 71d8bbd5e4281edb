import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { DslColumn } from '@/components/layout/layout';
import { ClearSell, GetCell, SetCell } from '@/components/layout';

interface ColumnSource {
  BillPage: string;
  /** How often the document has been loaded; each time the columns are read too. */
  loads: number;
  TableDsl?: DslColumn[];
  getDSLTable?: () => DslColumn[];
  saveDSLTable?: (columns: DslColumn[]) => void;
  customTableDsl?: boolean;
}

const none: DslColumn[] = [];

/** The columns of a type's lines: the server's layout, else the built-in one. */
export function useColumns({
  BillPage,
  loads,
  TableDsl = none,
  getDSLTable,
  saveDSLTable,
  customTableDsl = false,
}: ColumnSource) {
  const onServer = !!saveDSLTable && !customTableDsl;
  const [shown, setShown] = useState(onServer ? none : TableDsl);
  const latest = useRef({ TableDsl, getDSLTable, saveDSLTable });
  useLayoutEffect(() => {
    latest.current = { TableDsl, getDSLTable, saveDSLTable };
  });
  /** A layout that arrives late doesn't replace one that was asked for or saved after it. */
  const round = useRef(0);

  const adopt = useCallback((columns: DslColumn[]) => {
    round.current++;
    setShown(columns);
    latest.current.saveDSLTable?.(columns);
  }, []);
  const load = useCallback(async () => {
    const mine = ++round.current;
    const kept = await GetCell(BillPage).catch(() => null);
    if (mine !== round.current) return null;
    const { getDSLTable, TableDsl } = latest.current;
    if (kept) adopt(kept);
    else setShown(getDSLTable?.() ?? TableDsl);
    return kept;
  }, [BillPage, adopt]);
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- nothing is set before the server has answered
    if (onServer && loads) load();
  }, [onServer, loads, load]);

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
              return load();
            },
          }
        : undefined,
    [onServer, shown, BillPage, adopt, load],
  );
  return { shown, settings };
}
