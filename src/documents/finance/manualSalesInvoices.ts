/*
 * Defines sales invoices written by hand, as an agreement with a customer that has the layout of a
 * sales invoice.
 */
import { agreement } from './families';
import { salesInvoiceLayout } from './shared';

/**
 * No `quantity` is named, so the list keeps the family's `ReceiveQty`.
 */
export default agreement({
  BillPage: 'SGFaPiao',
  handler: 'pay/sgfapiao.ashx',
  list: {
    name: '手工开票',
    drawerName: 'SgFaPiaoSQBottomDrawer',
    word: '手工开票',
    page: 'SgFaPiaoSQBillCh',
  },
  sqliteName: 'SgFaPiaoSQState',
  party: 'customer',
  layout: { prefix: 'SgFaPiaoSQ', ...salesInvoiceLayout },
});
