import { alone, criteria, defineDocument, opposites } from '../engine';
import { documentFilter, houseFilter, lately, processingCriteria } from './filter';
import { processingLayout } from './layout';

export default defineDocument({
  BillPage: 'JGChuKu',
  handler: 'factory/jgchuku.ashx',
  list: {
    name: '加工出库',
    drawerName: 'JGChuKuBottomDrawer',
    word: '加工出库',
    page: 'JGChuKuBillCh',
    owner: '采购员',
  },
  criteria: {
    DetailField: 'NewPartNo',
    DetailField_text: '型号',
    DetailFieldValue: '',
    BillDateType: '30days',
    BillDateType_text: '',
    ...criteria.off('noruku', 'ruku'),
    ...criteria.party,
    RuKu_PENO: '加工出库',
    PENO: '',
    ...criteria.billDates,
    ...criteria.partyKind,
    ...processingCriteria('CompanyID'),
  },
  drawer: {
    sqliteName: 'JGChuKuState',
    blocks: [
      {
        kind: 'toggles',
        title: '出库状态',
        perRow: 3,
        chips: [...opposites(['未完成', 'noruku'], ['已完成', 'ruku']), alone('共享订单', 'gongxiang')],
      },
      ...documentFilter('加工出库单号', lately),
      ...houseFilter,
    ],
  },
  layout: processingLayout({
    BillPage: 'JGChuKu',
    number: '加工出库单号',
    date: '出库日期',
    quantity: '出库数量',
    warehouse: '出货仓',
  }),
  tabs: ['明细', '单据', '附件', '图片', '进度'],
});
