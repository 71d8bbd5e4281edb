/*
 * Turns the short entries of a layout's head into full fields. An entry gives a key and, where it
 * differs from the usual, its own name, component or value. The gaps are filled from the table of
 * usual names and components, and then from what the key needs in whatever type it stands. Both
 * exported builders are the same function with `fixed` already chosen, and they keep the order of
 * their entries.
 */
import type { DslField, FieldComponent } from '@/components/layout/layout';
import { currencies, owners, taxTypes } from '@/services/options';

/** Name of a head field, and how a form edits it. */
const headFields = {
  CompanyName: ['客户名称', 'jump'],
  CompanyName2: ['报关公司', 'select'],
  PENO: ['单号', 'text'],
  PEDate: ['日期', 'date'],
  OwnerID_text: ['业务员', 'select'],
  Address: ['地址', 'input'],
  PayMoneyDate: ['应付日期', 'date'],
  Tax_text: ['开票类型', 'select'],
  DeliveryFeeBy_text: ['运费承担', 'select'],
  KuaiDiCompanyID: ['快递公司', 'select'],
  ContactID: ['联系人', 'select'],
  UserId_text: ['制单人', 'text'],
  CurrencyID: ['币种', 'select'],
  ExchangeRate: ['汇率', 'input'],
  KuaiDiBillNO: ['快递单号', 'input'],
  DeliveryAddress: ['配送方式', 'select'],
  TaiTouID_text: ['抬头', 'select'],
  PayMethod: ['付款方式', 'select'],
  Descr: ['备注', 'input'],
  VenPONO: ['客单号', 'input'],
  WareHouse: ['入库仓', 'select'],
  ReceiveDate: ['接收日期', 'date'],
  SubTotalAddTax: ['总金额', 'jump'],
  Source: ['来源', 'select'],
  PingTaiID_text: ['平台', 'select'],
  ShipTo_Address: ['地址', 'address'],
  GenDanID_text: ['跟单人', 'select'],
  ChineseInvoiceNO: ['税务发票号', 'input'],
  Code: ['发票代码', 'input'],
  Together: ['随货快递', 'input'],
  PayAmount: ['付款金额', 'input'],
  BankID_text: ['付款银行', 'select'],
  DiscountAmt: ['折让', 'input'],
  Balance: ['余额取用', 'input'],
  ReturnReason: ['退货原因', 'input'],
  DeliveryCharge_YF: ['客付费用', 'input'],
  Types0: ['支出类型', 'select'],
  Types1: ['支出类型', 'select'],
  SendUser_text: ['付款人', 'select'],
} as const;

const amount = { money: true };

/** What some fields need, whatever a type calls them. */
const needs: Partial<Record<string, Partial<DslField>>> = {
  OwnerID_text: { options: owners },
  CurrencyID: { options: currencies, fills: { ExchangeRate: 'value' } },
  Tax_text: { options: taxTypes, fills: { Tax: 'value' } },
  /** The server gives a new document its number. */
  PENO: { value: '自动生成单号' },
  Amount: amount,
  SubTotalAddTax: amount,
  PayAmount: amount,
  DiscountAmt: amount,
  Balance: amount,
  DeliveryCharge_YF: amount,
  InPrice: amount,
  InPrice2: amount,
  TaxInPrice: amount,
  LowSalePrice: amount,
  TaxLowSalePrice: amount,
  SuggestSalePrice: amount,
  TaxSalePrice: amount,
  /** What a customer or supplier may owe. */
  CusCreditBalance: { money: 'RMB' },
};

/**
 * Gives true for a plain amount such as `PayAmount`, 'RMB' for `CusCreditBalance`, and undefined
 * for a key that has no entry or whose entry says nothing of money, such as `OwnerID_text`.
 */
export const moneyOf = (key: string) => needs[key]?.money;

/**
 * Keys of the table alone may stand without a component. A key from outside must bring both its
 * name and its component, as the last form of `HeadEntry` demands.
 */
type HeadField = keyof typeof headFields;
type HeadEntry =
  | HeadField
  | [key: HeadField, name: string]
  | [key: string, name: string, component: FieldComponent, value?: string];

const fields =
  (fixed: boolean) =>
  (...entries: HeadEntry[]): DslField[] =>
    entries.map((entry) => {
      // 'PENO' alone leaves `own` empty, and ['PENO', '预付单号'] leaves one name in it. A bare string
      // has to be wrapped first, since destructuring it would split it into characters.
      const [key, ...own] = typeof entry === 'string' ? [entry] : entry;
      // The cast doesn't make the key a known one: `OwnerID`, for example, isn't in the table. The
      // empty array then leaves both usual values undefined, where destructuring undefined would
      // throw.
      const [usualName, usualComponent] = headFields[key as HeadField] ?? [];
      // Defaults step in place by place, so ['PENO', '预付单号'] changes the name and keeps the usual
      // component 'text'.
      const [name = usualName, component = usualComponent, value] = own;
      // Later spreads win: a value in the entry replaces one from `needs`, such as the '自动生成单号' of
      // `PENO`. A missing or empty value spreads nothing and leaves that one standing.
      return { name, key, show: true, fixed, component, ...needs[key], ...(value && { value }) };
    });

/** Head fields that show at once. */
export const atOnce = fields(true);
/** Head fields that wait behind "更多". */
export const folded = fields(false);
