import { ask, change, formOf } from '@/services/ask';
import { withHeadStart } from '@/services/headStart';
import { formatCell, recordsOf, type LayoutColumn } from '@/services/rows';
import { beginAfter, begun, settled } from '@/services/underWay';
import type { DslColumn } from './layout';

/** What the server is being told of a table, whichever page has sent it: whatever follows waits for that. */
const subjectOf = (tablename: string) => `columns ${tablename}`;

export const areColumnsSaving = (tablename: string): boolean => !!begun(subjectOf(tablename));

/** The columns that the server keeps for a table; null when it keeps none. */
export const GetCell = withHeadStart(async (tablename: string): Promise<DslColumn[] | null> => {
  // Else the request leaves at once.
  if (areColumnsSaving(tablename)) await settled(subjectOf(tablename));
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
  beginAfter(subjectOf(tablename), () =>
    change('sys/sys_cell.ashx?action=Save', {
      query: { tablename },
      body: formOf({ DetailData: JSON.stringify(columnsAsSent(columns)) }),
    }),
  );

/** The server goes back to its own layout. */
export const ClearSell = (tablename: string): Promise<unknown> =>
  beginAfter(subjectOf(tablename), () => change('sys/sys_cell.ashx?action=Clear', { query: { tablename } }));
