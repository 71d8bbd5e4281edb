import { alone, criteria, defineDocument, opposites } from '../engine';
import { dates, documentFilter, houseFilter, processingCriteria } from './filter';
import { processingLayout } from './layout';

export default defineDocument({
  BillPage: 'JGDingDan',
  handler: 'factory/jgdingdan.ashx',
  list: {
    name: '加工订单',
    drawerName: 'JGDingDanBottomDrawer',
    word: '加工订单',
    docTitle: '加工订单',
    page: 'JGDingDanBillCh',
    owner: '采购员',
  },
  criteria: {
    DetailField: 'NewPartNo',
    DetailField_text: '型号',
    DetailFieldValue: '',
    ...criteria.party,
    PENO: '',
    ...criteria.billDates,
    ...criteria.partyKind,
    DeliveryDate: 'all',
    DeliveryDate_text: '完工期',
    StartDeliveryDate: '',
    EndDeliveryDate: '',
    ...processingCriteria('CompanyID'),
    ...criteria.off('nochuhuodan', 'chuhuodan', 'ruku', 'noduizhang', 'duizhang', 'yesprint', 'notprint'),
  },
  drawer: {
    sqliteName: 'JGDingDanState',
    blocks: [
      {
        kind: 'toggles',
        title: '加工状态',
        perRow: 3,
        chips: [
          ...opposites(['仅未出库', 'nochuhuodan'], ['仅未完工', 'chuhuodan'], ['仅已完工', 'ruku']),
          ...opposites(['未对账', 'noduizhang'], ['已对账', 'duizhang']),
          alone('共享订单', 'gongxiang'),
          ...opposites(['已打印', 'yesprint'], ['未打印', 'notprint']),
        ],
      },
      ...documentFilter('单据单号'),
      dates('完工期', ['StartDeliveryDate', '开始完工期'], ['EndDeliveryDate', '结束完工期']),
      ...houseFilter,
    ],
  },
  layout: processingLayout({
    BillPage: 'JGDingDan',
    number: '加工单号',
    date: '加工日期',
    quantity: '加工数量',
    warehouse: '出货仓',
  }),
  tabs: ['明细', '单据', '附件', '图片', '进度'],
});
