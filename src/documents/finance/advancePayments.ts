/*
 * Defines the money paid to suppliers ahead of the goods. It hands `advance` the handler, the
 * names and the layout, and gets its criteria, drawer blocks and tabs from there.
 */
import { atOnce, columns, folded } from '../engine';
import { advance } from './families';

/**
 * The list names no `amount` and no `owner`, so it keeps `PayAmount` and '拥有人' from the family.
 * `PEDate` gets a name twice because the lines show the date of the order and the head that of the
 * prepayment.
 */
export default advance({
  BillPage: 'YuFu',
  handler: 'pay/yufu.ashx',
  list: {
    name: '预付款',
    drawerName: 'YuFuBottomDrawer',
    word: '预付款',
    page: 'YuFuBillCh',
    create: 'YuFuBillForm',
    lineCard: { fields: ['PEDate', 'CaiGouDDNO', 'OriginAmount'] },
  },
  sqliteName: 'YuFuState',
  party: 'supplier',
  bankPlaceholder: '请选择付款银行',
  layout: {
    prefix: 'YuFu',
    columns: columns(
      ['PEDate', '订单日期'],
      ['CaiGouDDNO', '采购订单号', { fixed: true }],
      'CurrencyID',
      'ExchangeRate',
      'OriginAmount',
      'HasYuFu',
      ['Amount', '本次预付'],
      ['HasPaid', '已冲帐'],
      'Descr',
      'XiaoShouNO',
    ),
    head: [
      ...atOnce(
        ['CompanyName', '供应商名称'],
        ['PENO', '预付单号'],
        ['PEDate', '预付日期'],
        ['OwnerID_text', '拥有人'],
        'PingTaiID_text',
        'BankID_text',
      ),
      ...folded(
        ['CurrencyID', '付款币种'],
        'ExchangeRate',
        'PayAmount',
        'UserId_text',
        'DiscountAmt',
        'Balance',
        'TaiTouID_text',
        'Descr',
      ),
    ],
  },
});
