/*
 * Defines the reconciliation with customers as a member of `agreement`, with the goods and head
 * that other types share.
 */
import { agreement } from './families';
import { receiptHead, settledGoods } from './shared';

/**
 * `quantity` takes the place of the family's `ReceiveQty`, and `party` words the toggles '未收款' and
 * '已收款'.
 */
export default agreement({
  BillPage: 'DuiZhangXS',
  handler: 'pay/duizhangxs.ashx',
  list: {
    name: '客户对账',
    drawerName: 'DuiZhangXSBottomDrawer',
    word: '客户对账',
    page: 'DuiZhangXSBillCh',
    quantity: 'HasSentQty',
  },
  sqliteName: 'DuiZhangXSState',
  party: 'customer',
  layout: { prefix: 'DuiZhangXS', columns: settledGoods('ReceiveQty'), head: receiptHead },
});
