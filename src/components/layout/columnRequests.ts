import { ask, change, formOf } from '@/services/ask';
import { withHeadStart } from '@/services/headStart';
import { formatCell, recordsOf, type LayoutColumn } from '@/services/rows';
import type { DslColumn } from './layout';

/** The columns that the server keeps for a table; null when it keeps none. */
export const GetCell = withHeadStart(async (tablename: string): Promise<DslColumn[] | null> => {
  const rows = recordsOf(await ask('sys/sys_cell.ashx?action=List', { query: { tablename } }));
  if (!rows.length) return null;
  const layout = { rows: rows as LayoutColumn[] };
  formatCell(layout);
  return layout.rows as unknown as DslColumn[];
});

/** Flags and widths travel as texts. */
const columnsAsSent = (columns: readonly DslColumn[]) =>
  columns.map((column) => ({
    ...column,
    show: column.show ? '1' : '0',
    fixed: column.fixed ? '1' : '0',
    width: String(column.width || 100),
  }));

export const SetCell = (tablename: string, columns: readonly DslColumn[]): Promise<unknown> =>
  change('sys/sys_cell.ashx?action=Save', {
    query: { tablename },
    body: formOf({ DetailData: JSON.stringify(columnsAsSent(columns)) }),
    sets: tablename,
  });

/** The server goes back to its own layout. */
export const ClearSell = (tablename: string): Promise<unknown> =>
  change('sys/sys_cell.ashx?action=Clear', { query: { tablename } });
