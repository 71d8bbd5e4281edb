import { store } from '@/services/state';
import { login } from '@/services/state/login';
import { kinds } from './kinds';
import { markRead, unreadOf } from './unread';

test('unread reports fill their pages, however many read ones lie between them', async () => {
  store.dispatch(login.actions.merged({ app_userid: '7' }));
  // Every third one is the user's own.
  const all = Array.from({ length: 75 }, (_, place) => ({ BillID: place, UserId: place % 3 ? 8 : 7 }));
  const request = async (page: number) => ({ total: 75, rows: all.slice((page - 1) * 20, page * 20) });
  for (let BillID = 0; BillID < 30; BillID++) await markRead(kinds.date, String(BillID));
  const shown = async (page: number, kind = kinds.date) => {
    const { total, rows } = await unreadOf(kind, request, page);
    return [total, rows.length, rows[0]?.BillID];
  };
  expect(await shown(1)).toEqual([expect.any(Number), 20, 31]);
  expect(await shown(2)).toEqual([30, 10, 61]);
  // Weekly reports have numbers of their own.
  expect(await shown(1, kinds.week)).toEqual([expect.any(Number), 20, 1]);
});
