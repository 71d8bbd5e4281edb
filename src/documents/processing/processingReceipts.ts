import { alone, criteria, defineDocument } from '../engine';
import { documentFilter, houseFilter, lately, processingCriteria } from './filter';
import { processingLayout } from './layout';

export default defineDocument({
  BillPage: 'JGRuKu',
  handler: 'factory/jgruku.ashx',
  list: {
    name: '加工入库',
    drawerName: 'JGRuKuBottomDrawer',
    word: '加工入库',
    page: 'JGRuKuBillCh',
    owner: '采购员',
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
      ...documentFilter('单据单号', lately),
      ...houseFilter,
    ],
  },
  layout: processingLayout({
    BillPage: 'JGRuKu',
    number: '加工入库单号',
    date: '入库日期',
    quantity: '入库数量',
    warehouse: '入库仓',
  }),
  tabs: ['明细', '单据', '附件', '图片', '进度'],
});
