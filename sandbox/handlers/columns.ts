/*
 * Serves the column layout of a table and keeps a user's own version of it. List prefers the saved
 * layout and otherwise builds the default from the table's column text, cut down by role. Save and
 * Clear write and remove the entry that List looks for, all three through the same key.
 */
import { documentTypes } from '../engine/catalogue';
import { columnsOf, type Column } from '../engine/columns';
import type { Call, Handlers } from '../engine/server';

/** Tables that show no document type's own lines. */
const others: Record<string, string> = {
  CaiGouBJ:
    '操作:操作 HuiFu:回复状态 PartNo Brand Pack DC Type Qty:询价数量 PENO:询价单号 EnquiryUser:业务员 UserName:采购员 ' +
    'TargetPrice:客接受价 CurrencyID:币种 Tax:税点 LT SPQ NewOld Descr:备注1 Descr2:备注2 ImpValueF:重要程度 ' +
    'CreateTime:时间 CusType:客户类型',
};

/** Whoever moves the goods counts them. What they have cost, and what they earn, is others' business. */
const forStaff = (columns: Column[], { role }: Call['user']) =>
  role === 'houqin' ? columns.filter(({ name }) => !/价|金额|利润|佣金|汇率|税点/.test(name)) : columns;

/**
 * User 7 and table RuKu give '7/RuKu', so one user's layout doesn't touch another's.
 */
const tableOf = ({ user, query }: Call) => `${user.id}/${query.tablename}`;

export const handlers: Handlers = {
  'sys/sys_cell.ashx?action=List': (call) => {
    const { tablename } = call.query;
    // An unknown table leaves columns undefined, and without a saved layout rows is then undefined
    // too.
    const columns = documentTypes[tablename]?.columns ?? others[tablename];
    return {
      rows: call.server.layouts.get(tableOf(call)) ?? (columns && forStaff(columnsOf(columns), call.user)),
    };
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
