import {
  alone,
  atOnce,
  columns,
  criteria,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
  FilterTypeCustomer,
  folded,
  matchModes,
  opposites,
  salesLines,
} from '../engine';

// Quotations and orders for samples. What only one of them gets stands in its own file.

export const quotationCriteria = {
  ...criteria.beginning,
  ...criteria.brandAndPackage,
  ...criteria.billDates,
  RuKu_PENO: '报价单',
  ...criteria.numberAndRemark,
  ...criteria.ownerAndCompany(),
  ...criteria.matchModes,
  ...criteria.off('onlyself'),
  ...criteria.more,
};

export const quotationFilter = [
  { kind: 'toggles', chips: [...matchModes, alone('仅自己', 'onlyself')] },
  FilterTypeCustomer,
  FilterDateSelect,
  FilterNumber,
  FilterOwner,
] as const;

export const quotationLayout = {
  prefix: 'BaoJiaDanBILL',
  columns: columns(
    'ProductID',
    'MaterialNO',
    'MaterialType',
    'CusPartNo',
    'CusBrand',
    'Type',
    'PartNo',
    'Brand',
    'Pack',
    'DC',
    ['Qty', '数量'],
    'HuiFuQty',
    'realStockQty',
    'UPNoTax',
    'UPIncludeTax',
    'Amount',
    'SPQ',
    'MOQ',
    'LT',
    'DeliveryDate',
    'YongJinFenTanPrice',
    'YongJinAmount',
    'SiYin',
    'TechniqueData',
    'NewOld',
    'PartNoState',
    'InPurchaserID',
    'RMBYuJiPurPriceNoTax',
    'Descr',
    'InVendorID',
    'InCurrencyID',
    'InPrice',
    'InExchangeRate',
    'InTax',
    'EnquiryNO',
    'COO',
  ),
  head: [
    ...atOnce(
      'CompanyName',
      ['PENO', '报价单号'],
      ['PEDate', '报价日期'],
      'OwnerID_text',
      'PingTaiID_text',
      'Tax_text',
    ),
    ...folded(
      'PayMethod',
      'ContactID',
      'UserId_text',
      'CurrencyID',
      'ExchangeRate',
      ['LT_Bill', '货期', 'select'],
      'Descr',
      'TaiTouID_text',
    ),
  ],
};

// Sales orders and virtual ones, in the same way.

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
