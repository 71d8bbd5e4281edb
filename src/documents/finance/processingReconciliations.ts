/*
 * Defines the reconciliation of processing, which the family treats as an agreement with a
 * supplier.
 */
import { agreement } from './families';
import { settledGoods, paymentHead } from './shared';

/**
 * Being a supplier's, its toggles read '未付款' and '已付款', and its owner '采购员'.
 */
export default agreement({
  BillPage: 'DuiZhangJG',
  handler: 'pay/duizhangjg.ashx',
  list: {
    name: '客户对账',
    drawerName: 'DuiZhangJGBottomDrawer',
    word: '加工对账',
    page: 'DuiZhangJGBillCh',
  },
  sqliteName: 'DuiZhangJGState',
  party: 'supplier',
  layout: { prefix: 'DuiZhangJG', columns: settledGoods('ReceiveQty'), head: paymentHead },
});
