/*
 * Defines the reconciliation with suppliers about purchased goods, as a member of `agreement`.
 */
import { agreement } from './families';
import { settledGoods, paymentHead } from './shared';

/**
 * `quantity` is left to the family, whose `ReceiveQty` is also the column chosen for the lines.
 */
export default agreement({
  BillPage: 'DuiZhangCG',
  handler: 'pay/duizhangcg.ashx',
  list: {
    name: '采购对账',
    drawerName: 'DuiZhangXSBottomDrawer',
    word: '采购对账',
    page: 'DuiZhangCGBillCh',
  },
  sqliteName: 'DuiZhangCGState',
  party: 'supplier',
  layout: { prefix: 'DuiZhangCG', columns: settledGoods('ReceiveQty'), head: paymentHead },
});
