import { alone, criteria, defineDocument, opposites } from '../engine';
import shipments from '../sales/shipments';
import { documentFilter, houseFilter, processingCriteria } from './filter';

export default defineDocument({
  BillPage: 'JGChuKu',
  handler: 'factory/jgchuku.ashx',
  list: {
    name: '加工出库',
    drawerName: 'JGChuKuBottomDrawer',
    word: '加工出库',
    page: 'JGChuKuBillCh',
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
      ...documentFilter('加工出库单号'),
      ...houseFilter,
    ],
  },
  layout: shipments.layout,
  tabs: shipments.tabs,
});
