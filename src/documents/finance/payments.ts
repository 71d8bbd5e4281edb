/*
 * Defines payments to suppliers for goods, as a member of `payment`.
 */
import { payment } from './families';
import { settledGoods, paymentHead } from './shared';

/**
 * `word` also names the bank filter, '付款银行', and the number, '付款单', so changing it changes these
 * too.
 */
export default payment({
  BillPage: 'FuKuan',
  handler: 'pay/fukuan.ashx',
  list: {
    name: '付款统计',
    drawerName: 'BuyBillBottomDrawer',
    word: '付款',
    page: 'FuKuanBillCh',
    quantity: 'ReceiveQty',
  },
  sqliteName: 'FuKuanState',
  party: 'supplier',
  layout: {
    prefix: 'FuKuan',
    columns: settledGoods('ReceiveQty'),
    head: paymentHead,
  },
});
