import {
  alone,
  atOnce,
  criteria,
  defineDocument,
  FilterBrand,
  FilterTypeSuper,
  FilterUsual,
  folded,
  matchModes,
  opposites,
  orderColumns,
} from '../engine';

export const orderCriteria = {
  ...criteria.matchedLeft,
  ...criteria.order,
  ...criteria.off('noruku', 'ruku', 'nofksq', 'fksq', 'onlyself', 'chaoqi', 'yufukuan', 'notyufukuan'),
  ...criteria.more,
};

export const orderToggles = [
  ...opposites(['未入库', 'noruku'], ['已入库', 'ruku']),
  ...opposites(['未申款', 'nofksq'], ['已申款', 'fksq']),
  alone('仅自己', 'onlyself'),
  alone('已超期', 'chaoqi'),
  ...opposites(['已付定金', 'yufukuan'], ['未付定金', 'notyufukuan']),
];

export const orderFilter = [FilterTypeSuper, FilterBrand('CaiGouDD'), ...FilterUsual];

export default defineDocument({
  BillPage: 'CaiGouDD',
  handler: 'buy/caigoudd.ashx',
  list: {
    name: '采购订单',
    drawerName: 'CaiGouDDBottomDrawer',
    word: '采购',
    page: 'CaiGouDDBillCh',
    owner: '采购员',
    create: 'CaiGouDDBillForm',
    takesCriteria: true,
    quantity: 'Qty',
  },
  criteria: orderCriteria,
  drawer: {
    sqliteName: 'CaiGouDDState',
    blocks: [{ kind: 'toggles', chips: orderToggles, boxes: matchModes }, ...orderFilter],
  },
  layout: {
    prefix: 'CaiGouDD',
    columns: orderColumns,
    head: [
      ...atOnce(
        ['CompanyName', '供应商名称'],
        ['PENO', '订单单号'],
        ['PEDate', '订单日期'],
        ['OwnerID_text', '采购员'],
        'Address',
        'PayMoneyDate',
        'Tax_text',
      ),
      ...folded(
        'DeliveryFeeBy_text',
        'KuaiDiCompanyID',
        'ContactID',
        'UserId_text',
        'CurrencyID',
        'ExchangeRate',
        'KuaiDiBillNO',
        'DeliveryAddress',
        'TaiTouID_text',
        'PayMethod',
        'Descr',
        ['VenPONO', '供方订单号'],
        'WareHouse',
      ),
    ],
  },
  tabs: ['明细', '单据', '附件', '图片', '进度'],
  summed: true,
});
