import { textOf } from '@/services/format';
import { rowsOf, type BillRecord } from '@/services/rows';
import { store } from '@/services/state';
import { changeItem, readItem } from '@/services/storage';
import type { kindOf } from './kinds';

type Kind = ReturnType<typeof kindOf>;

/** The server counts a report's readers, but doesn't name them: the phone keeps which ones its user has opened. */
const readReports = 'ReadReports';
const most = 1000;

/** Each kind counts its reports anew. */
const markOf = ({ suffix }: Kind, BillID: unknown) => `${suffix}${textOf(BillID)}`;
const listOf = (stored: unknown) => (Array.isArray(stored) ? stored.map(textOf) : []);

export const markRead = (kind: Kind, BillID: string): Promise<void> => {
  const mark = markOf(kind, BillID);
  const withIt = (stored: unknown) =>
    [mark, ...listOf(stored).filter((other) => other !== mark)].slice(0, most);
  return changeItem(readReports, withIt).catch(() => undefined);
};

const size = 20;

/** A page of the reports that the user hasn't read, from as many pages of the server as that takes. */
export async function unreadOf(
  kind: Kind,
  request: (pageindex: number) => Promise<unknown>,
  page: number,
): Promise<{ total: number; rows: BillRecord[] }> {
  const read = new Set(listOf(await readItem(readReports)));
  const { app_userid } = store.getState().login;
  const found: BillRecord[] = [];
  // One more than the page holds tells that another one follows.
  for (let pageindex = 1, seen = 0; found.length <= page * size; pageindex++) {
    const reply = await request(pageindex);
    const rows = rowsOf(reply);
    seen += rows.length;
    found.push(
      ...rows.filter(
        ({ BillID, UserId }) => textOf(UserId) !== app_userid && !read.has(markOf(kind, BillID)),
      ),
    );
    if (!rows.length || seen >= (Number((reply as { total?: unknown }).total) || 0)) break;
  }
  return { total: found.length, rows: found.slice((page - 1) * size, page * size) };
}
