import { billOf } from './company';
import type { Handler } from './server';
import type { Fields } from './types';

/** Takes one field of a record as it was sent; `then` brings what depends on it up to date. */
export const edit =
  (page: string, field: string, then?: (head: Fields) => void): Handler =>
  (call) => {
    const record = billOf(call, page);
    if (!record) throw new Error('记录不存在，或无权修改');
    record.head[field] = call.fields[field] ?? '';
    then?.(record.head);
    return { Msg: '保存成功' };
  };
