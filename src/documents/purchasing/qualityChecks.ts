import { defineDocument, orderColumns } from '../engine';
import { orderCriteria, orderFilter, orderHead, orderToggles } from './shared';

export default defineDocument({
  BillPage: 'ZhiJian',
  handler: 'buy/zhijian.ashx',
  list: {
    name: '采购质检',
    drawerName: 'CaiGouZJBottomDrawer',
    word: '采购质检',
    page: 'CaiGouZJBillCh',
    owner: '采购员',
    create: true,
    quantity: 'Qty',
  },
  criteria: orderCriteria,
  drawer: { sqliteName: 'CaiGouZJState', blocks: [{ kind: 'toggles', chips: orderToggles }, ...orderFilter] },
  layout: {
    prefix: 'CaiGouZJ',
    columns: orderColumns,
    head: orderHead.filter(({ key }) => key !== 'Address'),
  },
  tabs: ['明细', '单据', '附件', '图片', '进度'],
});
