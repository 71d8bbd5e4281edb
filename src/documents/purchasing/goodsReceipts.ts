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

export const goodsReceipts = defineDocument({
  billPage: 'RuKu',
  endpoint: 'RuKuDan',
  list: {
    name: '入库单',
    drawerName: 'RuKuBillBottomDrawer',
    word: '入库',
    page: 'RuKuBillCh',
    create: 'RuKuBillForm',
    takesCriteria: true,
    lineCard: { fields: ['PartNo', 'Brand', 'ReceiveQty', 'Amount'] },
  },
  criteria: {
    store: 'RuKuFilter',
    defaults: {
      ...criteria.otherParties,
      ...criteria.common,
      ...criteria.brandAndPackage,
      ...criteria.billDates,
      RuKu_PENO: '出货单',
      RuKu_PEDate: '出货单',
      ...criteria.numberAndRemark,
      ...criteria.ownerAndCompany('OwnerID', 'CompanyID'),
      ...criteria.off('noduizhang', 'duizhang', 'nofukuan', 'fukuan', 'notuihuo', 'istuihuo'),
      ...criteria.off('onlyself', 'nochuhuodan', 'chuhuodan'),
      leftlike: true,
      nolike: false,
      ...criteria.more,
    },
  },
  drawer: {
    sqliteName: 'RuKuState',
    blocks: [
      {
        kind: 'toggles',
        chips: [
          ...opposites(['未对帐', 'noduizhang'], ['已对帐', 'duizhang']),
          ...opposites(['未付款', 'nofukuan'], ['已付款', 'fukuan']),
          ...opposites(['未退货', 'notuihuo'], ['已退货', 'istuihuo']),
          alone('仅自己', 'onlyself'),
          ...opposites(['未出货', 'nochuhuodan'], ['已出货', 'chuhuodan']),
        ],
        boxes: matchModes,
      },
      FilterTypeSuper,
      FilterBrand('RuKu'),
      FilterDateSelect,
      FilterPENO,
      FilterOwner,
    ],
  },
  layout: {
    prefix: 'RuKu',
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
      'ReceiveQtyed',
      ['ReceiveQty', '入库数量'],
      'TuiHuoQty',
      'UPNoTax',
      'UPNoShowTax',
      'UPIncludeTax',
      'Amount',
      'HeHuo',
      'SPQ',
      'SPQLow',
      'YongJinFenTanPrice',
      'YongJinAmount',
      'SiYin',
      'TechniqueData',
      'NewOld',
      'PartNoState',
      'COO',
      'Descr',
      'FenRun',
      'S1',
      'S3',
      'S2',
      'S4',
      'S5',
      'PartMemo2',
      'LowSalePrice',
      'SuggestSalePrice',
      'VenPONO',
      'SalesOwnerID',
      'Unit',
    ),
    head: [
      ...atOnce(
        ['CompanyName', '供应商名称', 'jump'],
        newNumber('入库单号'),
        ['PEDate', '入库日期', 'date'],
        ['OwnerID_text', '采购员', 'select'],
        'Tax_text',
        'DeliveryFeeBy_text',
      ),
      ...folded(
        'KuaiDiCompanyID',
        'ReceiveDate',
        'UserId_text',
        'CurrencyID',
        'ExchangeRate',
        'DeliveryAddress',
        'PayMoneyDate',
        'TaiTouID_text',
        'PayMethod',
        'KuaiDiBillNO',
        'Descr',
        'WareHouse',
      ),
    ],
  },
  detail: { tabs: ['明细', '单据', '附件', '图片', '进度'] },
});

export const {
  list: GetRuKuDanListTypeDan,
  lines: GetRuKuDanListTypeMx,
  totals: GetRuKuDan_Total,
  view: GetRuKuDanView,
} = goodsReceipts.requests;

export const RuKuBill = goodsReceipts.List;
export const { Detail } = goodsReceipts;
export default RuKuBill;
