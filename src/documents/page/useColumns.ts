import { useCallback } from 'react';
import { GetCell } from '@/components/layout';
import type { DslColumn } from '@/components/layout/layout';
import { useServerColumns } from '@/components/table';
import type { PageLayout } from '../engine/types';
import type { ShownBill } from './useBill';

const none: DslColumn[] = [];

/**
 * The columns of a document's lines: the server's, else what a page has kept of them, else the built-in ones.
 */
export function useColumns(
  { BillPage, reading }: Pick<ShownBill, 'BillPage' | 'reading'>,
  { TableDsl, fixedColumns, saveDSLTable, getDSLTable }: PageLayout,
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
    tablename: !fixedColumns && reading ? BillPage : undefined,
    load,
    onSave: saveDSLTable,
  });
  return fixedColumns
    ? { shown: TableDsl, openSettings: undefined }
    : { shown: columns ?? none, openSettings };
}
