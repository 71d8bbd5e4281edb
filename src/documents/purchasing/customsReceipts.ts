import { criteria, defineDocument, FilterUsual, folded, goodsColumns, partNumber, row } from '../engine';

import { broker, customsCard, customsHead } from './customs';

export default defineDocument({
  BillPage: 'BGRuKu',
  handler: 'baoguan/bgruku.ashx',
  list: {
    name: '报关入库单',
    drawerName: 'BGRuKuBillBottomDrawer',
    word: '报关入库',
    page: 'BGRuKuBillCh',
    create: 'BGRuKuBillForm',
    documentCard: customsCard,
    quantity: 'Qty',
  },
  criteria: {
    ...criteria.matchedLeft,
    ...criteria.notice,
    RuCang: '',
    ...criteria.more,
  },
  drawer: {
    blocks: [
      row(partNumber),
      row({ kind: 'text', key: 'RuCang', placeholder: '请输入入仓号' }, broker),
      ...FilterUsual,
    ],
  },
  layout: {
    prefix: 'BGRuKuBILL',
    columns: goodsColumns,
    head: [...customsHead('费率（‰）'), ...folded('WareHouse')],
  },
  tabs: ['明细', '单据', '附件', '图片'],
});
