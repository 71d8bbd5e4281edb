import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { ClearSell, GetCell, SetCell } from '@/components/layout/columnRequests';
import type { CustomColumnsProps } from '@/components/layout/CustomColumns';
import type { DslColumn } from '@/components/layout/layout';
import type { PageLayout } from '../engine/types';
import type { ShownBill } from './useBill';

const none: DslColumn[] = [];

/** The columns of a document's lines: the server's, else the built-in ones. A layout that can't be saved is the only one. */
export function useColumns(
  { BillPage, reading }: Pick<ShownBill, 'BillPage' | 'reading'>,
  { TableDsl, saveDSLTable }: PageLayout,
) {
  const [shown, setShown] = useState(saveDSLTable ? none : TableDsl);
  /** A layout that arrives late doesn't replace one that was asked for or saved after it. */
  const round = useRef(0);

  const adopt = useCallback(
    (columns: DslColumn[]) => {
      round.current++;
      setShown(columns);
      saveDSLTable?.(columns);
    },
    [saveDSLTable],
  );
  const load = useCallback(async () => {
    const mine = ++round.current;
    const kept = await GetCell(BillPage).catch(() => null);
    if (mine !== round.current) return null;
    if (kept) adopt(kept);
    else setShown(TableDsl);
    return kept;
  }, [BillPage, TableDsl, adopt]);
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- nothing is set before the server has answered
    if (saveDSLTable && reading) load();
  }, [saveDSLTable, reading, load]);

  const settings = useMemo(
    (): CustomColumnsProps | undefined =>
      saveDSLTable && {
        columns: shown,
        load: () => GetCell(BillPage),
        save: async (columns) => {
          await SetCell(BillPage, columns);
          adopt(columns);
        },
        restore: async () => {
          await ClearSell(BillPage);
          return load();
        },
      },
    [saveDSLTable, shown, BillPage, adopt, load],
  );
  return { shown, settings };
}
