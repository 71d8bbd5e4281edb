import {
  criteria,
  defineDocument,
  FilterBrand,
  FilterDepartment,
  FilterTypeCustomer,
  FilterUsual,
} from '../engine';
import { orderLayout, orderToggles } from './shared';

export default defineDocument({
  BillPage: 'KaiDan',
  handler: 'sale/kaidan.ashx',
  list: {
    name: '虚拟订单',
    drawerName: 'KaiDanBillBottomDrawer',
    word: '虚拟',
    page: 'KaiDanViewBill',
    create: true,
    quantity: 'Qty',
    totals: false,
  },
  criteria: {
    ...criteria.matchedLeft,
    // A toggle without a control: the others turn it off.
    leftlike: true,
    ...criteria.order,
    ...criteria.off('nochuhuo', 'havestock', 'havestock_part', 'onlyself'),
    ...criteria.off('noxstuihuo', 'isxstuihuo', 'chuhuo', 'chuhuo_part'),
    ...criteria.more,
  },
  drawer: {
    sqliteName: 'KaiDanState',
    blocks: [
      { kind: 'toggles', chips: orderToggles },
      FilterTypeCustomer,
      FilterBrand('KaiDan'),
      ...FilterUsual,
      FilterDepartment,
    ],
  },
  layout: { prefix: 'KaiDanBILL', ...orderLayout },
  tabs: ['明细', '单据', '附件', '图片', '进度'],
});
