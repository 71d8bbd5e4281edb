/*
 * Builds one set of props for titles and body, so that both share the same split columns and the
 * same sideways offset.
 */
import { useMemo } from 'react';
import { useSidewaysOffset } from '@/platform/sideways';
import {
  createTableProps,
  processData,
  type TableColumn,
  type TableProps,
  type TableRow,
} from './tableProps';

type Settings = Partial<Omit<TableProps, 'data' | 'translateX'>>;

/** What a table and its titles are both given. */
export function useTable(columns: TableColumn[], data: TableRow[], settings?: Settings): TableProps {
  const translateX = useSidewaysOffset();
  // Splits again only when `columns` is another array.
  const split = useMemo(() => processData(columns), [columns]);
  // Later spreads win: `settings` replaces the defaults, and `data` the empty list among them.
  return { ...createTableProps(), ...split, ...settings, data, translateX };
}
