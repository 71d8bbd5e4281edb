import { billOf } from './company';
import type { Handler } from './server';
import type { Fields } from './types';

/** Takes one field of a record as it was sent; `then` brings up to date what is reckoned from it. */
export const edit =
  (page: string, field: string, then?: (head: Fields) => void): Handler =>
  (call) => {
    const record = billOf(call, page);
    if (!record) throw new Error('记录不存在，或无权修改');
    const value = call.fields[field] ?? '';
    if (then && !/^\d+(\.\d+)?$/.test(value)) throw new Error('请输入数字');
    record.head[field] = value;
    then?.(record.head);
    return { Msg: '保存成功' };
  };
