import { documentTypes } from '../engine/catalogue';
import { columnsOf, type Column } from '../engine/columns';
import type { Call, Handlers } from '../engine/server';

const tableOf = ({ user, query }: Call) => `${user.id}/${query.tablename}`;

export const handlers: Handlers = {
  'sys/sys_cell.ashx?action=List': (call) => {
    const columns = documentTypes[call.query.tablename]?.columns;
    return { rows: call.server.layouts.get(tableOf(call)) ?? (columns && columnsOf(columns)) };
  },
  'sys/sys_cell.ashx?action=Save': (call) => {
    const columns: unknown = JSON.parse(call.fields.DetailData);
    if (!Array.isArray(columns)) throw new Error('DetailData 格式错误');
    call.server.layouts.set(tableOf(call), columns as Column[]);
    return { Msg: '保存成功' };
  },
  'sys/sys_cell.ashx?action=Clear': (call) => {
    call.server.layouts.delete(tableOf(call));
    return { Msg: '已恢复默认' };
  },
};
