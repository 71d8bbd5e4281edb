import { criteria, defineDocument, FilterUsual, goodsColumns, opposites, partNumber, row } from '../engine';

import { broker, customsCard, customsHead } from './customs';

export default defineDocument({
  BillPage: 'BGDan',
  handler: 'baoguan/bgdan.ashx',
  list: {
    name: '报关单',
    drawerName: 'BGDanBillBottomDrawer',
    word: '报关',
    page: 'BGDanBillCh',
    create: 'BGDanBillForm',
    documentCard: customsCard,
    quantity: 'Qty',
  },
  criteria: {
    ...criteria.matchedLeft,
    ...criteria.notice,
    ...criteria.off('noruku', 'ruku'),
    ...criteria.more,
  },
  drawer: {
    sqliteName: 'BGDanState',
    blocks: [
      { kind: 'toggles', chips: opposites(['未入库', 'noruku'], ['已入库', 'ruku']) },
      row(partNumber, broker),
      ...FilterUsual,
    ],
  },
  layout: { prefix: 'BGDanBILL', columns: goodsColumns, head: customsHead('费率\t（‰）') },
  tabs: ['明细', '单据', '附件'],
});
