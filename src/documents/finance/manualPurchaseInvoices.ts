/*
 * Defines purchase invoices written by hand, as an agreement with a supplier that has the layout
 * of a purchase invoice.
 */
import { agreement } from './families';
import { purchaseInvoiceLayout } from './shared';

/**
 * The shared layout brings both `columns` and `head`, so only `prefix` is its own.
 */
export default agreement({
  BillPage: 'SGFaPiaoCG',
  handler: 'pay/sgfapiaocg.ashx',
  list: {
    name: '采购手工开票',
    drawerName: 'CGSgFaPiaoSQGBottomDrawer',
    word: '采购手工开票',
    page: 'CGSgFaPiaoSQBillCh',
  },
  sqliteName: 'CGSgFaPiaoSQState',
  party: 'supplier',
  layout: { prefix: 'CGSgFaPiaoSQ', ...purchaseInvoiceLayout },
});
