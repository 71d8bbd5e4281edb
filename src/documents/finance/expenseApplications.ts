/*
 * Defines the applications for other expenses. They belong to no family, so the criteria, the
 * drawer and the tabs are spelled out here, while the columns and the lock toggles are shared with
 * the expenses themselves.
 */
import { expenseTypes } from '@/services/options';
import {
  atOnce,
  bank,
  criteria,
  defineDocument,
  FilterAmount,
  FilterDateSelect,
  FilterOwner,
  FilterPENO,
  folded,
  row,
} from '../engine';
import { moneyCriteria, locked, expenseColumns, startingWith } from './shared';

/**
 * `NO` on the line card is no field of its own: `groups` writes it into each row from `SZType`, or
 * from `PENO` where `SZType` is empty. A row without a type and with the number 'A1' thus begins
 * with 'A1'. In the drawer, `title` has to follow the spread of `bank` to be sure to win. `SZType`
 * stands among the criteria because a cell of the drawer names it.
 */
export default defineDocument({
  BillPage: 'QiTaZCSQ',
  handler: 'renshi/qitazcsq.ashx',
  list: {
    name: '其他支出申请',
    drawerName: 'QiTaZCSQBottomDrawer',
    word: '其他支出',
    page: 'QiTaZCSQBillCh',
    owner: '拥有人',
    create: 'QiTaZCSQBillForm',
    amount: 'PayAmount',
    lineCard: { fields: ['NO', 'Amount'] },
    groups: startingWith('SZType', 'PENO'),
  },
  criteria: moneyCriteria({
    SZType: '',
    ...criteria.bank,
    ...criteria.off('isnolock', 'islock'),
    ...criteria.more,
  }),
  drawer: {
    sqliteName: 'QiTaZCSQState',
    blocks: [
      { kind: 'toggles', chips: locked },
      row({ kind: 'text', key: 'CompanyName', placeholder: '请输入公司名称' }),
      row(
        {
          kind: 'choice',
          key: 'SZType',
          title: '支出类别',
          placeholder: '请选择支出类别',
          options: expenseTypes,
        },
        { ...bank('请选择支出银行'), title: '支出银行' },
      ),
      FilterDateSelect,
      FilterAmount,
      FilterPENO,
      FilterOwner,
    ],
  },
  layout: {
    prefix: 'QiTaZCSQ',
    columns: expenseColumns,
    head: [
      ...atOnce(
        'Types1',
        ['PENO', '申请单号'],
        ['PEDate', '申请日期'],
        ['OwnerID_text', '拥有人'],
        'PingTaiID_text',
      ),
      ...folded(
        ['CompanyName', '公司名称'],
        ['CurrencyID', '支出币种'],
        'ExchangeRate',
        ['PayAmount', '支出金额'],
        'UserId_text',
        ['BankID_text', '支出银行'],
        'Descr',
        'TaiTouID_text',
      ),
    ],
  },
  tabs: ['明细', '单据', '附件'],
});
