import type { DslColumn, DslField, FieldComponent } from '@/components/layout/layout';
import { currencies, owners, taxTypes } from '@/services/options';
import { lineFields } from './lineFields';

/** Name of a head field, and how a form edits it. */
export const headFields = {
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
} as const;

const amount = { money: true };

/** What some fields need, whatever a type calls them. */
const needs: Partial<Record<string, Partial<DslField>>> = {
  OwnerID_text: { options: owners },
  CurrencyID: { options: currencies, fills: { ExchangeRate: 'value' } },
  Tax_text: { options: taxTypes, fills: { Tax: 'value' } },
  Amount: amount,
  InPrice: amount,
  InPrice2: amount,
  TaxInPrice: amount,
  LowSalePrice: amount,
  TaxLowSalePrice: amount,
  SuggestSalePrice: amount,
  TaxSalePrice: amount,
};

type LineField = keyof typeof lineFields;
type HeadField = keyof typeof headFields;

/** Columns of the line table. The part number is frozen and wider than the rest, unless an entry says otherwise. */
export const columns = (
  ...entries: (LineField | [key: string, name: string, otherwise?: Partial<DslColumn>])[]
): DslColumn[] =>
  entries.map((entry) => {
    const [key, name, otherwise] = typeof entry === 'string' ? [entry, lineFields[entry]] : entry;
    const frozen = key === 'PartNo';
    return { name, key, show: true, fixed: frozen, width: frozen ? 150 : 100, ...otherwise };
  });

/** Most columns of the sales documents, from the part to what it cost. */
export const salesLines = [
  'SiYin',
  'PartNo',
  'Brand',
  'Pack',
  'DC',
  'Qty',
  'HasSentQty',
  'realStockQty',
  'NeedQty',
  'UPNoTax',
  'UPNoShowTax',
  'UPIncludeTax',
  'Amount',
  'InPrice',
  'RMBYuJiProfit',
  'RMBYuJiProfitPercent',
  'SPQ',
  'LT',
  'DeliveryDate',
  'RealUPNoTax',
  'RealUPIncludeTax',
  'YongJinFenTanPrice',
  'YongJinAmount',
  'InPurchaserID',
  'COO',
  'CusPONO',
  'Descr',
  'InCurrencyID',
  'InExchangeRate',
  'InTax',
] as const;

type HeadEntry = HeadField | [key: string, name: string, component: FieldComponent, value?: string];

const fields =
  (fixed: boolean) =>
  (...entries: HeadEntry[]): DslField[] =>
    entries.map((entry) => {
      const [key, name, component, value] =
        typeof entry === 'string' ? [entry, ...headFields[entry], undefined] : entry;
      return { name, key, show: true, fixed, component, ...needs[key], ...(value && { value }) };
    });

/** Head fields that show at once. */
export const atOnce = fields(true);
/** Head fields that wait behind "更多". */
export const folded = fields(false);

/** A form leaves the number to the server. */
export const newNumber = (name: string): HeadEntry => ['PENO', name, 'text', '自动生成单号'];
