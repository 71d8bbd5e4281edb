import type { DslColumn } from '@/components/layout/layout';
import { lineFields } from './lineFields';

type LineField = keyof typeof lineFields;

/** A column that stays in place while the others scroll sideways, and one that doesn't although it is the part number. */
export const frozen = { fixed: true, width: 150 };
export const loose = { fixed: false, width: 100 };

/** Columns of the line table. The part number is frozen unless its entry says otherwise. */
export const columns = (
  ...entries: (LineField | [key: LineField, name: string, otherwise?: Partial<DslColumn>])[]
): DslColumn[] =>
  entries.map((entry) => {
    const [key, name, otherwise] = typeof entry === 'string' ? [entry, lineFields[entry]] : entry;
    return { name, key, show: true, ...(key === 'PartNo' ? frozen : loose), ...otherwise };
  });

/** What goods are where nothing else matters. */
export const goodsColumns = columns(
  'PartNo',
  'Brand',
  'Pack',
  ['UPNoTax', '单价'],
  ['Qty', '数量'],
  ['Amount', '金额'],
);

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

/** What is ordered from a supplier, checked, or sent back. */
export const orderColumns = columns(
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
);

/** Received goods as their supplier has billed them. */
export const billedReceiptColumns = columns(
  ['Type_FaPiao', '发票产品名称', frozen],
  'PartNo_FaPiao',
  'CaiGouDDNO',
  'RuKuNO',
  'RuKuItem',
  ['PEDate', '入库日期'],
  ['ProductID', '产品编码'],
  'Type',
  ['PartNo', '型号', loose],
  'Brand',
  'UPNoTax',
  'UPIncludeTax',
  'Tax',
  ['Qty', '入库量'],
  'HasInvoice',
);
