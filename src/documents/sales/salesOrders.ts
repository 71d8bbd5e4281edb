import {
  criteria,
  defineDocument,
  FilterBrand,
  FilterDepartment,
  FilterTypeCustomer,
  FilterUsual,
  matchModes,
} from '../engine';
import { orderLayout, orderToggles } from './shared';

export default defineDocument({
  BillPage: 'XiaoShou',
  handler: 'sale/xiaoshou.ashx',
  list: {
    name: '销售订单',
    drawerName: 'XiaoShouBillBottomDrawer',
    word: '销售',
    page: 'XiaoShouBillCh',
    create: 'XiaoShouBillForm',
    takesCriteria: true,
    totals: { except: ['bus'] },
    quantity: 'Qty',
  },
  criteria: {
    ...criteria.beginning,
    ...criteria.order,
    ...criteria.off('nochuhuo', 'havestock', 'havestock_part', 'onlyself'),
    ...criteria.off('noxstuihuo', 'isxstuihuo', 'chuhuo', 'chuhuo_part'),
    ...criteria.matchModes,
    ...criteria.more,
  },
  drawer: {
    sqliteName: 'XiaoShouState',
    blocks: [
      { kind: 'toggles', chips: orderToggles, boxes: matchModes },
      FilterTypeCustomer,
      FilterBrand('XiaoShou'),
      ...FilterUsual,
      FilterDepartment,
    ],
  },
  layout: { prefix: 'XiaoShouBILL', ...orderLayout },
  tabs: ['明细', '单据', '附件', '图片', '进度'],
  summed: true,
});
