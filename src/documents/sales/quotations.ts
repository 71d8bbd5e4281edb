import { defineDocument } from '../engine';
import { quotationCriteria, quotationFilter, quotationLayout } from './shared';

export default defineDocument({
  BillPage: 'BaoJiaDan',
  handler: 'sale/baojiadan.ashx',
  list: {
    name: '报价单',
    drawerName: 'BaoJiaDanBillBottomDrawer',
    word: '报价',
    page: 'BaoJiaDanBillCh',
    create: 'BaoJiaDanBillForm',
    quantity: 'Qty',
  },
  criteria: quotationCriteria,
  drawer: { sqliteName: 'BaoJiaDanState', blocks: quotationFilter },
  layout: quotationLayout,
  tabs: ['明细', '单据', '附件', '进度'],
  summed: true,
});
