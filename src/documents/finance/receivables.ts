import {
  alone,
  criteria,
  defineList,
  FilterAmount,
  FilterDateSelect,
  FilterOwner,
  FilterPENO,
  FilterTypeCustomer,
  opposites,
} from '../engine';
import { moneyCriteria } from './shared';

/** Shipments, by what their customers still owe. */
export default defineList({
  handler: 'pay/yingshou.ashx',
  list: {
    name: '应收款',
    drawerName: 'YingShouBottomDrawer',
    word: '出货',
    page: 'ChuHuoDanBillCh',
    takesCriteria: true,
    amount: 'SubTotalNoTax',
  },
  criteria: moneyCriteria(
    {
      ...criteria.off(
        'shoukuan',
        'noshoukuan',
        'noshoukuantz',
        'shoukuantz',
        'noyushou',
        'yushou',
        'chaoqi',
        'noxsfapiao',
        'xsfapiao',
        'onlyself',
        'no0ysk',
        'noquankuan',
        'jinquankuan',
      ),
      ...criteria.more,
    },
    criteria.shipment,
  ),
  drawer: {
    sqliteName: 'YingShouState',
    blocks: [
      {
        kind: 'toggles',
        perRow: 3,
        chips: [
          ...opposites(['未收款', 'noshoukuan'], ['已收款', 'shoukuan']),
          ...opposites(['未通知', 'noshoukuantz'], ['已通知', 'shoukuantz']),
          ...opposites(['未预收', 'noyushou'], ['已预收', 'yushou']),
          ...opposites(['未开票', 'noxsfapiao'], ['已开票', 'xsfapiao']),
          alone('仅自己', 'onlyself'),
          alone('不含0实际应收', 'no0ysk'),
          ...opposites(['不含全款预收', 'noquankuan'], ['仅全款预收', 'jinquankuan']),
          alone('已超期', 'chaoqi'),
        ],
      },
      FilterTypeCustomer,
      FilterDateSelect,
      FilterAmount,
      FilterPENO,
      FilterOwner,
    ],
  },
});
