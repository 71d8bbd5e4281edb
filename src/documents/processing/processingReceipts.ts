import { alone, criteria, defineDocument } from '../engine';
import shipments from '../sales/shipments';
import { documentFilter, houseFilter, processingCriteria } from './filter';

export default defineDocument({
  BillPage: 'JGRuKu',
  handler: 'factory/jgruku.ashx',
  list: {
    name: '加工入库',
    drawerName: 'JGRuKuBottomDrawer',
    word: '加工入库',
    page: 'JGRuKuBillCh',
  },
  criteria: {
    DetailField: 'PartNo',
    DetailField_text: '型号',
    DetailFieldValue: '',
    BillDateType: '30days',
    BillDateType_text: '',
    ...criteria.party,
    PENO: '',
    ...criteria.billDates,
    ...criteria.partyKind,
    ...processingCriteria(''),
  },
  drawer: {
    sqliteName: 'JGRuKuState',
    blocks: [
      { kind: 'toggles', title: '入库选项', perRow: 3, chips: [alone('共享订单', 'gongxiang')] },
      ...documentFilter('单据单号'),
      ...houseFilter,
    ],
  },
  layout: shipments.layout,
  tabs: shipments.tabs,
});
