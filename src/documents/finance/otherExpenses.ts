/*
 * Defines other expenses, with lines that are grouped and laid out much like those of their
 * applications. Here one more column stands in front, and the cards show the currency as well as
 * the number and owner.
 */
import { expenseTypes } from '@/services/options';
import {
  atOnce,
  bank,
  columns,
  criteria,
  defineDocument,
  FilterAmount,
  FilterDateSelect,
  FilterOwner,
  FilterPENO,
  folded,
  row,
} from '../engine';
import { evenly, moneyCriteria, locked, ownerAndCurrency, expenseColumns, startingWith } from './shared';

/**
 * `evenly` goes by place and overrides what the columns say themselves: `OwnerID_Real` comes first
 * and is fixed, while `SZType`, fixed in `expenseColumns`, is not fixed here. Another column put
 * in front would take that place over. `groups` must stay as long as the line card shows `NO`,
 * which it fills from `SZType` or else from `PENO`.
 */
export default defineDocument({
  BillPage: 'QiTaZC',
  handler: 'pay/qitazc.ashx',
  list: {
    name: '其他支出',
    drawerName: 'QiTaZCBottomDrawer',
    word: '其他支出',
    page: 'QiTaZCBillCh',
    create: 'QiTaZCBillForm',
    amount: 'PayAmount',
    documentCard: { fields: ownerAndCurrency },
    lineCard: { fields: ['NO', 'PEDate', 'Amount'] },
    groups: startingWith('SZType', 'PENO'),
  },
  criteria: moneyCriteria({
    ...criteria.off('islock', 'isnolock'),
    SZType: '',
    ...criteria.more,
    ...criteria.bank,
  }),
  drawer: {
    sqliteName: 'QiTaZCState',
    blocks: [
      { kind: 'toggles', chips: locked },
      row(
        { kind: 'choice', key: 'SZType', placeholder: '请选择支出类别', options: expenseTypes },
        bank('请选择支出银行'),
      ),
      FilterDateSelect,
      FilterAmount,
      FilterPENO,
      FilterOwner,
    ],
  },
  layout: {
    prefix: 'QiTaZC',
    columns: evenly([...columns('OwnerID_Real'), ...expenseColumns]),
    head: [
      ...atOnce('Types0', ['PENO', '支出单号'], ['PEDate', '支出日期'], ['OwnerID_text', '拥有人']),
      ...folded(
        'PingTaiID_text',
        ['CompanyName', '往来单位'],
        ['CurrencyID', '付款币种'],
        'ExchangeRate',
        'PayAmount',
        'UserId_text',
        'BankID_text',
        'Balance',
        'Descr',
        'TaiTouID_text',
        'DiscountAmt',
      ),
    ],
  },
  tabs: ['明细', '单据', '附件'],
});
