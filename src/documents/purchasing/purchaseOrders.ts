import { defineDocument, matchModes, orderColumns } from '../engine';
import { orderCriteria, orderFilter, orderHead, orderToggles } from './shared';

export default defineDocument({
  BillPage: 'CaiGouDD',
  handler: 'buy/caigoudd.ashx',
  list: {
    name: '采购订单',
    drawerName: 'CaiGouDDBottomDrawer',
    word: '采购',
    page: 'CaiGouDDBillCh',
    owner: '采购员',
    create: 'CaiGouDDBillForm',
    takesCriteria: true,
    quantity: 'Qty',
  },
  criteria: orderCriteria,
  drawer: {
    sqliteName: 'CaiGouDDState',
    blocks: [{ kind: 'toggles', chips: orderToggles, boxes: matchModes }, ...orderFilter],
  },
  layout: {
    prefix: 'CaiGouDD',
    columns: orderColumns,
    head: orderHead,
  },
  tabs: ['明细', '单据', '附件', '图片', '进度'],
  summed: true,
});
