import {
  alone,
  atOnce,
  columns,
  criteria,
  defineDocument,
  FilterBrand,
  FilterDepartment,
  FilterTypeCustomer,
  FilterUsual,
  folded,
  matchModes,
  opposites,
  salesLines,
} from '../engine';

const [notShipped, shipped] = opposites(['未出货', 'nochuhuo'], ['已出货', 'chuhuo']);

export const orderToggles = [
  notShipped,
  alone('已到货', 'havestock'),
  alone('部分到', 'havestock_part'),
  alone('仅自己', 'onlyself'),
  alone('未退货', 'noxstuihuo'),
  alone('已退货', 'isxstuihuo'),
  shipped,
  alone('部分出', 'chuhuo_part'),
];

export const orderLayout = {
  columns: columns('ProductID', 'MaterialNO', ...salesLines),
  head: [
    ...atOnce(
      'CompanyName',
      ['PENO', '销售单号'],
      ['PEDate', '订单日期'],
      'OwnerID_text',
      'Tax_text',
      'SubTotalAddTax',
    ),
    ...folded(
      'DeliveryFeeBy_text',
      'KuaiDiCompanyID',
      'ContactID',
      ['UserId_text', '制单人', 'select'],
      'CurrencyID',
      'ExchangeRate',
      'KuaiDiBillNO',
      'DeliveryAddress',
      'TaiTouID_text',
      'PayMethod',
      'Descr',
      ['VenPONO', '客户订单号'],
      'Source',
      ['WareHouse', '出货仓'],
    ),
  ],
};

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
