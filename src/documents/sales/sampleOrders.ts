import { defineDocument } from '../engine';
import quotations, { quotationCriteria, quotationFilter } from './quotations';

export default defineDocument({
  BillPage: 'YangPin',
  handler: 'sale/yangpin.ashx',
  list: {
    name: '样品订单',
    drawerName: 'YangPingDanBottomDrawer',
    word: '样品订',
    page: 'YangPingDanBillCh',
    create: true,
    quantity: 'Qty',
    totals: false,
  },
  criteria: quotationCriteria,
  drawer: { sqliteName: 'YangPingDanState', blocks: quotationFilter },
  layout: quotations.layout,
  tabs: quotations.tabs,
});
