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
  const otherwise = useCallback(async () => {
    await arrival;
    return (await getDSLTable?.()) ?? TableDsl;
  }, [TableDsl, getDSLTable, arrival]);
  const load = useCallback(
    async (tablename: string) => {
      const [sent] = await Promise.all([GetCell(tablename), arrival]);
      if (sent) saveDSLTable?.(sent);
      return sent ?? otherwise();
    },
    [saveDSLTable, otherwise, arrival],
  );
  const { columns, openSettings } = useServerColumns({
    tablename: fixedColumns ? undefined : BillPage,
    load,
    otherwise,
    onSave: saveDSLTable,
  });
  return fixedColumns
    ? { shown: TableDsl, openSettings: undefined }
    : { shown: columns ?? none, openSettings };
}
