import { ApiNext, formEncode, GlobalApiParams, GlobalApiQueryString } from '@/services/endpoints';
import { multipart, post } from '@/services/http';
import { formatCell, type LayoutColumn } from '@/services/rows';
import { unlessRefused } from '@/services/session';
import type { DslColumn } from './layout';

const pathFor = (path: string, tablename: string) => path + GlobalApiQueryString({ tablename });

/** The columns that the server keeps for a table; null when it keeps none. */
export async function GetCell(tablename: string): Promise<DslColumn[] | null> {
  const reply = await post(pathFor(ApiNext.GetCell, tablename), formEncode(GlobalApiParams));
  const rows = (reply as { rows?: unknown } | null)?.rows;
  if (!Array.isArray(rows) || !rows.length) return null;
  const layout = { rows: rows as LayoutColumn[] };
  formatCell(layout);
  return layout.rows as unknown as DslColumn[];
}

/** Flags and widths travel as texts. */
const columnsAsSent = (columns: readonly DslColumn[]) =>
  columns.map((column) => ({
    ...column,
    show: column.show ? '1' : '0',
    fixed: column.fixed ? '1' : '0',
    width: String(column.width || 100),
  }));

export function SetCell(tablename: string, columns: readonly DslColumn[]): Promise<unknown> {
  const form = new FormData();
  form.append('appCookie', 'true');
  form.append('DetailData', JSON.stringify(columnsAsSent(columns)));
  return post(pathFor(ApiNext.SaveCell, tablename), form, multipart).then(unlessRefused);
}

/** The server goes back to its own layout. */
export const ClearSell = (tablename: string): Promise<unknown> =>
  post(pathFor(ApiNext.ClearCell, tablename), formEncode(GlobalApiParams)).then(unlessRefused);
