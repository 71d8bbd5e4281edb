/*
 * Defines receipts from customers for goods, the counterpart of payments in the same family.
 */
import { payment } from './families';
import { receiptHead, settledGoods } from './shared';

/**
 * `HasSentQty` stands twice, for the list and for the lines of the page; change both together.
 */
export default payment({
  BillPage: 'ShouKuan',
  handler: 'pay/shoukuan.ashx',
  list: {
    name: '收款统计',
    drawerName: 'BuyBillBottomDrawer',
    word: '收款',
    page: 'ShouKuanBillCh',
    quantity: 'HasSentQty',
  },
  sqliteName: 'ShouKuanState',
  party: 'customer',
  layout: {
    prefix: 'ShouKuan',
    columns: settledGoods('HasSentQty'),
    head: receiptHead,
  },
});
