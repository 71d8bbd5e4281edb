import {
  FilterBrand,
  FilterDateSelect,
  FilterOwner,
  FilterPENO,
  FilterTypeSuper,
} from '@/components/list/filters/presets';
import { alone, matchModes, opposites } from '@/components/list/filters/toggles';
import * as criteria from '@/documents/engine/criteria';
import { defineDocument } from '@/documents/engine/defineDocument';
import { atOnce, columns, folded, newNumber } from '@/documents/engine/fields';

export const purchaseOrders = defineDocument({
  billPage: 'CaiGouDD',
  endpoint: 'CaiGouDan',
  list: {
    name: '采购订单',
    drawerName: 'CaiGouDDBottomDrawer',
    word: '采购',
    page: 'CaiGouDDBillCh',
    create: 'CaiGouDDBillForm',
    takesCriteria: true,
    lineCard: { fields: ['PartNo', 'Brand', 'Qty', 'Amount'] },
  },
  criteria: {
    store: 'CaiGouDDFilter',
    defaults: {
      ...criteria.otherParties,
      leftlike: 'on',
      ...criteria.common,
      ...criteria.brandAndPackage,
      ...criteria.billDates,
      RuKu_PENO: '出货单',
      RuKu_PEDate: '出货单',
      ...criteria.numberAndRemark,
      ...criteria.ownerAndCompany(),
      ...criteria.off('noruku', 'ruku', 'nofksq', 'fksq', 'onlyself', 'chaoqi', 'yufukuan', 'notyufukuan'),
      ...criteria.more,
    },
  },
  drawer: {
    sqliteName: 'CaiGouDDState',
    blocks: [
      {
        kind: 'toggles',
        chips: [
          ...opposites(['未入库', 'noruku'], ['已入库', 'ruku']),
          ...opposites(['未申款', 'nofksq'], ['已申款', 'fksq']),
          alone('仅自己', 'onlyself'),
          alone('已超期', 'chaoqi'),
          ...opposites(['已付定金', 'yufukuan'], ['未付定金', 'notyufukuan']),
        ],
        boxes: matchModes,
      },
      FilterTypeSuper,
      FilterBrand('CaiGouDD'),
      FilterDateSelect,
      FilterPENO,
      FilterOwner,
    ],
  },
  layout: {
    prefix: 'CaiGouDD',
    columns: columns(
      'ProductID',
      'KuWei',
      'MaterialNO',
      'SiYin',
      'Type',
      'PartNo',
      'Brand',
      'Pack',
      'DC',
      'Qty',
      'ReceiveQty',
      'StockQty',
      'UPNoTax',
      'UPNoShowTax',
      'UPIncludeTax',
      'Amount',
      'RMBProfit',
      'RMBProfitPercent',
      'DeliveryDate',
      'RealUPNoTax',
      'RealUPIncludeTax',
      'YongJinFenTanPrice',
      'YongJinAmount',
      'YunFeiFenTanPrice',
      'OtherFenTanPrice',
      'SalesOwnerID',
      'ReplacePartNo',
      'ReplaceBrand',
      'COO',
      'Descr',
      'FenRun',
    ),
    head: [
      ...atOnce(
        ['CompanyName', '供应商名称', 'jump'],
        newNumber('订单单号'),
        ['PEDate', '订单日期', 'date'],
        ['OwnerID_text', '采购员', 'select'],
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
        ['VenPONO', '供方订单号', 'input'],
        'WareHouse',
      ),
    ],
  },
  detail: { tabs: ['明细', '单据', '附件', '图片', '进度'] },
});

export const {
  list: GetCaiGouDanListTypeDan,
  lines: GetCaiGouDanListTypeMx,
  totals: GetCaiGouDan_Total,
  view: GetCaiGouDanView,
} = purchaseOrders.requests;

export const { Detail } = purchaseOrders;
export default purchaseOrders.List;
