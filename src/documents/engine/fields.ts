import type { DslColumn, DslField, FieldComponent } from '@/components/layout/layout';
import { currencies, owners, taxTypes } from '@/services/options';

/** What the fields of a document's lines are called. A type names only those that it calls otherwise. */
export const lineFields = {
  ProductID: '编码/型号',
  KuWei: '库位',
  MaterialNO: '客户料号',
  SiYin: '丝印',
  Type: '品名',
  PartNo: '型号',
  Brand: '品牌',
  Pack: '封装',
  DC: '批号',
  Qty: '订单量',
  ReceiveQty: '已入库量',
  StockQty: '库存量',
  UPNoTax: '未税单价',
  UPNoShowTax: '发票单价',
  UPIncludeTax: '含税单价',
  Amount: '总金额',
  RMBProfit: 'RMB利润',
  RMBProfitPercent: '利润率',
  DeliveryDate: '交期',
  RealUPNoTax: '实际未税价',
  RealUPIncludeTax: '实际含税价',
  YongJinFenTanPrice: '佣金单价',
  YongJinAmount: '佣金小计',
  YunFeiFenTanPrice: '运费分摊单价',
  OtherFenTanPrice: '其他分摊单价',
  SalesOwnerID: '业务员',
  ReplacePartNo: '代替型号',
  ReplaceBrand: '代替品牌',
  COO: '产地',
  Descr: '备注',
  FenRun: '分润比例',
  ReceiveQtyed: '已入库',
  TuiHuoQty: '退货数量',
  HeHuo: '合伙名',
  SPQ: '标准包装',
  SPQLow: '最小包装',
  TechniqueData: '技术参数',
  NewOld: '新旧程度',
  PartNoState: '型号状态',
  S1: '库存备注1',
  S3: '库存备注3',
  S2: '库存备注2',
  S4: '库存备注4',
  S5: '库存备注5',
  PartMemo2: '生产日期',
  LowSalePrice: '最低售价',
  SuggestSalePrice: '标准售价',
  VenPONO: '供方订单号',
  Unit: '单位',
  HasSentQty: '已出货量',
  realStockQty: '实时库存',
  NeedQty: '需采购量',
  InPrice: '进价',
  RMBYuJiProfit: 'RMB利润',
  RMBYuJiProfitPercent: '利润率',
  LT: '货期',
  InPurchaserID: '采购员',
  CusPONO: '客户订单号',
  InCurrencyID: '进价币种',
  InExchangeRate: '进价汇率',
  InTax: '进价税点',
  WareHouse: '仓库',
  HasSentQtyed: '已出货',
  IfYongJinFromMaterial: '料号佣金',
  XiaoShouNO: '销售订单号',
  XiaoShouItem: '销售订单号序号',
  Stock_OwnerID_ShowText: '采购员',
  Stock_VendorID_ShowText: '供应商',
} as const;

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
