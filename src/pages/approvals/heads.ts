/*
 * Builds the head fields and table columns that the approval definitions refer to. Each list
 * begins as a plain object from key to label; `head` or `wide` turns its entries into fields or
 * columns and adds the settings they share. Kinds that are worded alike go through a small builder
 * that takes just the differing labels. Everything is built once, when the module loads.
 */
import type { DslColumn, DslField } from '@/components/layout/layout';
import { moneyOf } from '@/documents/engine/fields';

/**
 * From the key of a field to its label. The order of writing is the order of the result, since
 * `Object.entries` keeps it for keys that don't look like whole numbers.
 */
type Entries = Record<string, string>;

/** Fields by their keys: those that show at once, and those that wait behind "更多". */
const head = (atOnce: Entries, folded: Entries = {}): DslField[] =>
  [
    [atOnce, true],
    [folded, false],
  ].flatMap(([entries, fixed]) =>
    Object.entries(entries as Entries).map(([key, name]) => ({
      key,
      name,
      component: 'text' as const,
      show: true,
      fixed: fixed as boolean,
      money: moneyOf(key),
    })),
  );

/**
 * The parameters double as field keys through the shorthand, so renaming CompanyName or
 * OwnerID_text here would rename the field itself. `amount` replaces the default as a whole: with
 * `{ PayAmount: '收款金额' }` the head has no SubTotalAddTax. No second object is passed to `head`, so
 * nothing is folded.
 */
const document = (
  CompanyName: string,
  OwnerID_text: string,
  amount: Entries = { SubTotalAddTax: '总金额' },
) =>
  head({
    CompanyName,
    ...amount,
    PENO: '单据单号',
    PEDate: '订单日期',
    OwnerID_text,
    UserId_text: '制单人',
    Tax_text: '开票类型',
    PayMethod: '付款方式',
    CurrencyID: '币种',
  });
export const HeadDSLViewXs = document('客户名称', '业务员');
export const HeadDSLViewCg = document('供应商名称', '采购员');
export const receiptHead = document('客户名称', '业务员', { PayAmount: '收款金额' });
export const paymentHead = document('供应商名称', '采购员', { PayAmount: '付款金额' });

/**
 * As in `document`, the parameter names are the field keys. All twelve fields show at once.
 */
const commission = (CompanyName: string, OwnerID_text: string) =>
  head({
    CompanyName,
    PENO: '付款单号',
    PEDate: '付款日期',
    OwnerID_text,
    PingTaiID_text: '平台',
    DiscountAmt: '折让',
    CurrencyID: '付款币种',
    ExchangeRate: '汇率',
    PayAmount: '付款金额',
    UserId_text: '制单人',
    Descr: '备注',
    TaiTouID_text: '抬头',
  });
export const HeadDSLViewXsyjfksq = commission('客户名称', '业务员');
export const HeadDSLViewCgyongjinfksq = commission('供应商名称', '采购员');

/** Of invoice applications, and of customs payments, which the server words alike. */
export const HeadDSLViewXsfapiaosq = head(
  {
    CompanyName: '客户名称',
    PENO: '开票单号',
    PEDate: '开票日期',
    OwnerID_text: '业务员',
    PingTaiID_text: '平台',
  },
  {
    ChineseInvoiceNO: '税务发票号',
    PayAmount: '开票税额',
    KuaiDiBillNO: '快递单号',
    UserId_text: '制单人',
    Descr: '备注',
    KuaiDiCompanyID: '快递公司',
    Together: '随货快递',
    TaiTouID_text: '抬头',
  },
);

/**
 * Relabels one field of the finished list. The spread makes a new object, so the invoice head
 * keeps 客户名称, while any field added there appears here too.
 */
export const HeadDSLViewBgfukuansq = HeadDSLViewXsfapiaosq.map((field) =>
  field.key === 'CompanyName' ? { ...field, name: '供应商名称' } : field,
);
export const HeadDSLViewQitazcsq = head(
  {
    PENO: '申请单号',
    PEDate: '申请日期',
    OwnerID_text: '拥有人',
    PingTaiID_text: '平台',
    CompanyName: '供应商名称',
  },
  {
    CurrencyID: '支出币种',
    ExchangeRate: '税率',
    PayAmount: '支出金额',
    UserId_text: '制单人',
    BankID_text: '支出银行',
    Descr: '备注',
    TaiTouID_text: '抬头',
  },
);

/**
 * `last` closes the folded part, which lets each side choose both its fields and their order:
 * customers have Descr at the very end, suppliers have it before the period.
 */
const reconciliation = (company: string, owner: string, due: string, last: Entries) =>
  head(
    {
      CompanyName: company,
      PENO: '对账单号',
      PEDate: '对账日期',
      OwnerID_text: owner,
      PingTaiID_text: '平台',
    },
    {
      Tax_text: '开票类型',
      CurrencyID: '币种',
      ExchangeRate: '汇率',
      PayMoneyDate: due,
      UserId_text: '制单人',
      DiscountAmt: '折让',
      PayAmount: '金额',
      ...last,
    },
  );
/**
 * Has to stand above the two calls that spread it, because they run while the module loads.
 */
const period = { TaiTouID_text: '抬头', StartDate: '起始日期', EndDate: '结束日期' };
export const HeadDSLViewDuizhangxs = reconciliation('客户名称', '业务员', '应收日期', {
  DeliveryCharge_YF: '客付费用',
  ...period,
  PayMethod: '付款方式',
  Descr: '备注',
});
export const HeadDSLViewDuizhangcg = reconciliation('供应商名称', '采购员', '应付日期', {
  Descr: '备注',
  ...period,
});

/**
 * The inspecting body has its own key, CompanyName2; a second CompanyName among the folded fields
 * would give two fields with one key.
 */
export const HeadDSLViewZhijian = head(
  {
    CompanyName: '供应商名称',
    PENO: '质检单号',
    PEDate: '质检日期',
    OwnerID_text: '采购员',
    PingTaiID_text: '平台',
  },
  {
    Tax_text: '开票类型',
    DeliveryFeeBy_text: '运费承担',
    KuaiDiCompanyID: '快递公司',
    ReceiveDate: '接收日期',
    UserId_text: '制单人',
    CurrencyID: '币种',
    ExchangeRate: '汇率',
    DeliveryAddress: '配送方式',
    PayMoneyDate: '应付日期',
    TaiTouID_text: '抬头',
    PayMethod: '付款方式',
    CompanyName2: '质检机构',
    Descr: '备注',
    WareHouse: '入库仓',
  },
);

/**
 * Labels belong to a head, not to a key: ReceiveDate is 完工日期 here but 接收日期 for an inspection.
 */
export const HeadDSLViewJg = head(
  {
    CompanyName: '加工单位',
    PENO: '加工单号',
    PEDate: '加工日期',
    UserId_text: '制单人',
    KuaiDiCompanyID: '快递公司',
    KuaiDiBillNO: '快递单号',
    CurrencyID: '币种',
  },
  {
    ReceiveDate: '完工日期',
    TaiTouID_text: '抬头',
    DeliveryAddress: '配送方式',
    ContactID: '联系人',
    WareHouse: '出货仓',
    Descr: '备注',
    Tax_text: '开票类型',
  },
);

const party = (CompanyName: string) =>
  head({
    CompanyName,
    Contact: '主联系人',
    Tel: '电话',
    Mobile: '手机',
    MainDeal: '主营业务',
    CreateTime: '创建日期',
    ShipTo_Address: '公司地址',
  });
export const HeadDSLViewCus = party('客户名称');
export const HeadDSLViewSup = party('供应商名称');

/**
 * Opens both lists of terms. After it they read different keys under the same label: 付款方式 is
 * NotYueJiePayment in one and YueJiePayment in the other.
 */
const terms = { CurrencyID: '币种', Tax_text: '发票类型', CusCreditBalance: '额度RMB' };
/** Payment terms of who doesn't pay by the month, and of who does. */
export const HeadDSLPayIfNotYueJieView = head({
  ...terms,
  NotYueJiePayment: '付款方式',
  NotYueJiePayDays: '付款天数',
});
export const HeadDSLPayYueJieView = head({
  ...terms,
  YueJiePayment: '付款方式',
  DuiZhangDate: '对帐日',
  PayMonthCnt: '付款月数',
  PayDate: '付款日',
});

/**
 * Fixes the column PartNo and no other, so paymentColumns has one fixed column and expenseColumns
 * has none.
 */
const wide = (entries: Entries): DslColumn[] =>
  Object.entries(entries).map(([key, name]) => ({
    key,
    name,
    show: true,
    fixed: key === 'PartNo',
    width: 150,
  }));

/**
 * Most charges are followed by the part paid this time. The keys of such a pair follow no single
 * pattern, as OtherCharge and HasPaidOtherFee show, so one can't be derived from the other.
 */
export const expenseColumns = wide({
  SZType: '类别',
  Amount: '总金额',
  PEDate: '订单日期',
  ChuHuoDanNO: '订单号',
  CurrencyID: '币种',
  ExchangeRate: '汇率',
  DeliveryCharge: '运费金额',
  HasPaidDeliveryFee: '本次付运费金额',
  OtherCharge: '其他费用',
  HasPaidOtherFee: '本次付其他费用',
  BankCharge: '银行费用',
  HasPaidBankFee: '本次付银行费用',
  BGFei: '服务费',
  HasPaidBGFei: '本次付服务费',
  Descr: '备注',
});

/**
 * PEDate is the date of receipt into stock here, while expenseColumns labels the same key 订单日期.
 */
export const paymentColumns = wide({
  RuKuNO: '入库单号',
  RuKuItem: '序号',
  PEDate: '入库日期',
  ProductID: '产品编码',
  Type: '品名',
  PartNo: '型号',
  Brand: '品牌',
  Pack: '封装',
  DC: '批号',
  CurrencyID: '币种',
  ExchangeRate: '汇率',
  Tax: '税点',
  UPIncludeTax: '含税价',
  Amount: '总金额',
  HasPaid: '本次冲帐',
  ReceiveQty: '入库数量',
});
