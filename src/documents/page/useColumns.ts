import { useCallback } from 'react';
import { GetCell } from '@/components/layout';
import type { DslColumn } from '@/components/layout/layout';
import { useServerColumns } from '@/components/table';
import type { PageLayout } from '../engine/types';
import type { ShownBill } from './useBill';

const none: DslColumn[] = [];

/** The columns of a document's lines: the server's, else the built-in ones. A layout that can't be saved is the only one. */
export function useColumns(
  { BillPage, reading }: Pick<ShownBill, 'BillPage' | 'reading'>,
  { TableDsl, saveDSLTable }: PageLayout,
) {
  const load = useCallback(async (tablename: string) => (await GetCell(tablename)) ?? TableDsl, [TableDsl]);
  const { columns, failed, openSettings } = useServerColumns({
    tablename: saveDSLTable && reading ? BillPage : undefined,
    load,
    onSave: saveDSLTable,
  });
  return saveDSLTable
    ? { shown: columns ?? (failed ? TableDsl : none), openSettings }
    : { shown: TableDsl, openSettings: undefined };
}
