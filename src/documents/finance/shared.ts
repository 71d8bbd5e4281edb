import type { DslColumn } from '@/components/layout/layout';
import type { Row } from '@/components/list/cards/card';
import { filterMxDate } from '@/services/rows';
import { atOnce, columns, criteria, folded, opposites } from '../engine';

/** The criteria of every type about money: one base, with what the type adds after the dates and at the end. */
export const moneyCriteria = <Last extends object, AfterDates extends object = object>(
  last: Last,
  afterDates?: AfterDates,
) => ({
  ...criteria.matchedLeft,
  ...criteria.billDates,
  ...(afterDates as AfterDates),
  ...criteria.numberAndRemark,
  ...criteria.ownerAndCompany('OwnerID', 'CompanyID'),
  ...last,
});

export const handled = opposites(['仅未处理', 'nostate'], ['仅已处理', 'state']);
export const paidOut = opposites(['仅未付款', 'nopay'], ['仅已付款', 'pay']);
export const locked = opposites(['锁定', 'islock'], ['未锁定', 'isnolock']);
export const received = opposites(['仅未收款', 'nopay'], ['仅已收款', 'pay']);
/** The server goes by the names of its reconciliation here, and means the check of the accountants. */
export const checked = opposites(['未审核', 'noduizhang'], ['已审核', 'duizhang']);

/** What cards say of a document, where it isn't its number and its owner alone. */
export const ownerAndCurrency = [
  { name: '单号:', key: 'PENO' },
  { name: '拥有人:', key: 'OwnerID' },
  { name: '币种:', key: 'CurrencyID' },
];

/** Lines begin, under `NO`, with the first of these that they have. */
export const startingWith =
  (...keys: string[]) =>
  (rows: Row[]) =>
    filterMxDate(rows.map((row) => ({ ...row, NO: keys.map((key) => row[key]).find(Boolean) })));

/** The goods that a payment or reconciliation settles. */
export const settledGoods = (quantity: 'ReceiveQty' | 'HasSentQty') =>
  columns('PartNo', 'Brand', 'Pack', ['UPNoTax', '单价'], [quantity, '数量'], ['Amount', '金额']);

export const paymentHead = atOnce(
  ['CompanyName', '供应商名称'],
  ['PENO', '单据单号'],
  ['PEDate', '订单日期'],
  ['OwnerID_text', '采购员'],
  'UserId_text',
  ['CurrencyID', '付款币种'],
  'BankID_text',
);

export const receiptHead = atOnce(
  'CompanyName',
  ['PENO', '单据单号'],
  ['PEDate', '订单日期'],
  'OwnerID_text',
  'UserId_text',
  ['CurrencyID', '收款币种'],
  ['BankID_text', '收款银行'],
);

/** Wide columns, of which the first one alone stays in place. */
export const evenly = (all: DslColumn[]) =>
  all.map((column, place) => ({ ...column, width: 150, fixed: place === 0 }));

const wide = { width: 150 };

export const expenseColumns = columns(
  ['SZType', '类别', { fixed: true }],
  'Amount',
  ['PEDate', '订单日期'],
  ['ChuHuoDanNO', '订单号'],
  'CurrencyID',
  'ExchangeRate',
  'DeliveryCharge',
  ['HasPaidDeliveryFee', '本次付运费金额', wide],
  'OtherCharge',
  ['HasPaidOtherFee', '本次付其他费用', wide],
  'BankCharge',
  ['HasPaidBankFee', '本次付银行费用', wide],
  'BGFei',
  ['HasPaidBGFei', '本次付服务费', wide],
  'Descr',
);

const hidden = { show: false };

/** What an invoice to a customer is about, whether it was applied for or written by hand. */
export const salesInvoiceLayout = {
  columns: evenly(
    columns(
      ['Type_FaPiao', '发票产品名称', hidden],
      'PartNo_FaPiao',
      'XiaoShouNO',
      'ChuHuoDanNO',
      'ChuHuoDanItem',
      'PEDate',
      ['ProductID', '产品编码'],
      ['MaterialNO', '客户料号', hidden],
      ['CusPartNo', '客户型号', hidden],
      'Type',
      'PartNo',
      'Brand',
      ['Pack', '封装', hidden],
      ['DC', '批号', hidden],
      'UPNoTax',
      'UPIncludeTax',
      ['UPNoShowTax', '发票单价', hidden],
      'Tax',
      ['Qty', '出货量'],
      'HasInvoice',
      ['realStockQty', '发票库存', hidden],
      'InvoiceQty',
      ['InvoiceQty_Real', '实际开票数量', hidden],
      'InvoiceAmount',
      ['Amount', '金额小计'],
      'CusPONO',
      ['Descr', '备注', hidden],
      ['S1', 'S1', hidden],
      ['S2', 'S2', hidden],
      ['S3', '库存备注3', hidden],
    ),
  ),
  head: [
    ...atOnce('CompanyName', ['PENO', '开票单号'], ['PEDate', '开票日期'], 'OwnerID_text', 'PingTaiID_text'),
    ...folded(
      'ChineseInvoiceNO',
      ['PayAmount', '开票税额'],
      'KuaiDiBillNO',
      'UserId_text',
      'Descr',
      'KuaiDiCompanyID',
      'Together',
      'TaiTouID_text',
    ),
  ],
};

/** The same of a supplier's invoice. */
export const purchaseInvoiceLayout = {
  columns: columns(
    'PartNo_FaPiao',
    'CaiGouDDNO',
    'RuKuNO',
    'RuKuItem',
    ['PEDate', '入库日期'],
    ['ProductID', '产品编码'],
    'Type',
    'PartNo',
    'Brand',
    'UPNoTax',
    'UPIncludeTax',
    'Tax',
    ['Qty', '入库量'],
    ['HasInvoice', '已开票数量', wide],
    'InvoiceQty',
    'InvoiceQty_Real',
    ['InvoiceAmount', '开票税额【只读】', wide],
    ['Amount', '金额小计'],
  ),
  head: [
    ...atOnce(
      ['CompanyName', '供应商名称'],
      ['PENO', '开票单号'],
      ['PEDate', '开票日期'],
      ['OwnerID_text', '采购员'],
      'PingTaiID_text',
      'ChineseInvoiceNO',
    ),
    ...folded(
      ['PayAmount', '开票税额'],
      'KuaiDiBillNO',
      'UserId_text',
      'Descr',
      'KuaiDiCompanyID',
      'Together',
      'TaiTouID_text',
    ),
  ],
};
