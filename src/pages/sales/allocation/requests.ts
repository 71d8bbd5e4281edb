/*
 * Reads, creates and withdraws allocations through one handler. Both writes go through done, which
 * turns the answer into true or false for the screens.
 */
import { rowsOf } from '@/services/rows';
import { ask, write } from '@/services/ask';
import type { Fields } from '@/services/endpoints';
import type { TableRow } from '@/components/table';

/** Serves lines of sales orders, and which buyer has to get them. An action follows. */
export const handler = 'dingdan/fenpei.ashx?action=';

export const allocationsOf = async (para: string): Promise<TableRow[]> =>
  rowsOf(await ask(`${handler}FenPei_BH`, { query: { para } }));

/**
 * Only undefined counts as failure, so an empty answer is still a success.
 */
const done = async (action: string, query: Fields, failure: string) =>
  (await write(handler + action, { query, sets: query.id }, failure)) !== undefined;

/**
 * Sends the whole NeedQty; the quantity can't be split here.
 */
export const allocate = (line: TableRow, buyer: TableRow) => {
  const [UserID, id, FenPeiQty] = [buyer.id, line.id, line.NeedQty] as string[];
  return done('FenPei', { UserID, id, FenPeiQty }, '分配失败');
};

export const withdraw = ({ id }: TableRow) => done('Delete', { id: id as string }, '取消分配失败，请重试');
