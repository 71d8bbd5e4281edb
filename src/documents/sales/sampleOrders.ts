import { defineDocument } from '../engine';
import { quotationCriteria, quotationFilter, quotationLayout } from './shared';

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
  layout: quotationLayout,
  tabs: ['明细', '单据', '附件', '进度'],
});
