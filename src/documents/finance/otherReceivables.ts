/*
 * Defines other receivables, a short document of three columns. Its drawer filters by supplier and
 * bank, and its toggles tell what has been received from what has not.
 */
import {
  atOnce,
  bank,
  columns,
  criteria,
  defineDocument,
  FilterAmount,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
  folded,
  row,
  supplier,
} from '../engine';
import { moneyCriteria, received } from './shared';

/**
 * The chips of `received` set `nopay` and `pay`, the same two criteria that are switched off here;
 * `paidOut` uses these keys too, with words for payments. Bank and currency show at once in this
 * head, while the exchange rate and the amount are folded.
 */
export default defineDocument({
  BillPage: 'QiTaYS',
  handler: 'pay/qitays.ashx',
  list: {
    name: '其他应收',
    drawerName: 'OtherReceivablesBottomDrawer',
    word: '其他应收',
    page: 'QiTaYSBillCh',
    owner: '拥有人',
    create: 'QiTaYSBillForm',
    amount: 'PayAmount',
    lineCard: { fields: ['SRType', 'Amount'] },
  },
  criteria: moneyCriteria({ ...criteria.off('nopay', 'pay'), ...criteria.more, ...criteria.bank }),
  drawer: {
    sqliteName: 'QiTaYSState',
    blocks: [
      { kind: 'toggles', chips: received },
      row(supplier, bank('请选择收款银行')),
      FilterDateSelect,
      FilterAmount,
      FilterNumber,
      FilterOwner,
    ],
  },
  layout: {
    prefix: 'QiTaYS',
    columns: columns(['SRType', '类别', { fixed: true }], ['Amount', '收入金额'], 'Descr'),
    head: [
      ...atOnce(
        ['CompanyName', '往来单位'],
        ['PENO', '应收单号'],
        ['PEDate', '应收日期'],
        ['OwnerID_text', '拥有人'],
        ['BankID_text', '收款银行'],
        ['CurrencyID', '收款币种'],
      ),
      ...folded('ExchangeRate', ['PayAmount', '收款金额'], 'UserId_text', 'TaiTouID_text', 'Descr'),
    ],
  },
  tabs: ['明细', '单据', '附件'],
});
