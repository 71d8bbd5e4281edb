import { useCallback } from 'react';
import { GetCell } from '@/components/layout';
import type { DslColumn } from '@/components/layout/layout';
import { useServerColumns } from '@/components/table';
import type { PageLayout } from '../engine/types';
import type { ShownBill } from './useBill';

const none: DslColumn[] = [];

/**
 * The columns of a document's lines: the server's, else what a page has kept of them, else the built-in ones. A layout that
 * can't be saved is the only one.
 */
export function useColumns(
  { BillPage, reading }: Pick<ShownBill, 'BillPage' | 'reading'>,
  { TableDsl, saveDSLTable, getDSLTable }: PageLayout,
) {
  const load = useCallback(
    async (tablename: string) => {
      const sent = await GetCell(tablename).catch(() => null);
      if (sent) saveDSLTable?.(sent);
      return sent ?? (await getDSLTable?.()) ?? TableDsl;
    },
    [TableDsl, saveDSLTable, getDSLTable],
  );
  const { columns, openSettings } = useServerColumns({
    tablename: saveDSLTable && reading ? BillPage : undefined,
    load,
    onSave: saveDSLTable,
  });
  return saveDSLTable
    ? { shown: columns ?? none, openSettings }
    : { shown: TableDsl, openSettings: undefined };
}
