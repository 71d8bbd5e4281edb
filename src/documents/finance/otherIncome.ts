/*
 * Defines other income, the counterpart of other expenses. The drawer chooses by kind of income
 * and bank, and the lines name their kind through `SRType` directly, so no `groups` is needed to
 * give them a beginning.
 */
import { incomeTypes } from '@/services/options';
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
import { evenly, moneyCriteria, locked, ownerAndCurrency } from './shared';

/**
 * The second argument of `moneyCriteria` puts `RuKu_PENO` right after the dates, ahead of number
 * and remark; the first one goes to the end. Criteria are sent in this order, so moving an entry
 * changes the request. `evenly` fixes `SRType`, the first column, and widens the others to 150,
 * but leaves `show: false` as it is, so the last four stay hidden.
 */
export default defineDocument({
  BillPage: 'QiTaSR',
  handler: 'pay/qitasr.ashx',
  list: {
    name: '其他收入',
    drawerName: 'QiTaSRBottomDrawer',
    word: '其他收入',
    page: 'QiTaSRBillCh',
    create: 'QiTaSRBillForm',
    amount: 'PayAmount',
    documentCard: { fields: ownerAndCurrency },
    lineCard: { fields: ['SRType', 'PEDate', 'Amount'] },
  },
  criteria: moneyCriteria(
    { ...criteria.off('islock', 'isnolock'), SRType: '', ...criteria.more, ...criteria.bank },
    { RuKu_PENO: '通知单' },
  ),
  drawer: {
    sqliteName: 'QiTaSRState',
    blocks: [
      { kind: 'toggles', chips: locked },
      row(
        { kind: 'choice', key: 'SRType', placeholder: '请选择收入类别', options: incomeTypes },
        bank('请选择收入银行'),
      ),
      FilterDateSelect,
      FilterAmount,
      FilterPENO,
      FilterOwner,
    ],
  },
  layout: {
    prefix: 'QiTaSR',
    columns: evenly(
      columns(
        'SRType',
        'Amount',
        'CurrencyID',
        'ExchangeRate',
        'CompanyName',
        ['PEDate', '订单日期'],
        ['ChuHuoDanNO', '订单号'],
        'Descr',
        ['S1', '库存备注1', { show: false }],
        ['S2', '库存备注2', { show: false }],
        ['S3', '库存备注3', { show: false }],
        ['HeHuo', '合伙名', { show: false }],
      ),
    ),
    head: [
      ...atOnce(
        ['Types0', '收入类型'],
        ['PENO', '收入单号'],
        ['PEDate', '收入日期'],
        ['OwnerID_text', '拥有人'],
      ),
      ...folded(
        'PingTaiID_text',
        ['CompanyName', '往来单位'],
        ['CurrencyID', '收入币种'],
        'ExchangeRate',
        ['PayAmount', '收入金额'],
        'UserId_text',
        ['BankID_text', '收入银行'],
        ['Balance', '客户余额取用'],
        'Descr',
        'TaiTouID_text',
      ),
    ],
  },
  tabs: ['明细', '单据', '附件'],
});
