import { useCallback } from 'react';
import { GetCell } from '@/components/layout';
import type { DslColumn } from '@/components/layout/layout';
import { useServerColumns } from '@/components/table';
import type { BillPage } from '@/services/billPages';
import type { PageLayout } from '../engine/types';

const none: DslColumn[] = [];

/**
 * The columns of a document's lines: the server's, else what a page has kept of them, else the built-in ones.
 */
export function useColumns(
  BillPage: BillPage | undefined,
  { TableDsl, fixedColumns, saveDSLTable, getDSLTable }: PageLayout,
  /** The columns are drawn with the lines. */
  arrival: Promise<void>,
) {
  const load = useCallback(
    async (tablename: string) => {
      const [sent] = await Promise.all([GetCell(tablename).catch(() => null), arrival]);
      if (sent) saveDSLTable?.(sent);
      return sent ?? (await getDSLTable?.()) ?? TableDsl;
    },
    [TableDsl, saveDSLTable, getDSLTable, arrival],
  );
  const { columns, openSettings } = useServerColumns({
    tablename: fixedColumns ? undefined : BillPage,
    load,
    onSave: saveDSLTable,
  });
  return fixedColumns
    ? { shown: TableDsl, openSettings: undefined }
    : { shown: columns ?? none, openSettings };
}
