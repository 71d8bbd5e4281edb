<<<<<<< HEAD
import { reckon } from '../documents/stock/stock';
import { billOf } from '../engine/company';
import { criteriaOf } from '../engine/criteria';
import { edit } from '../engine/edits';
import { documentList, found, page, type ListOptions } from '../engine/lists';
import type { Call, Handler, Handlers } from '../engine/server';
import type { Bill, Fields } from '../engine/types';

/** Rows that have run out show on request, and a buyer's or a company's own ones alone. */
const options: ListOptions = {
  of({ head, owner, house }, { fields, query, user }) {
    const { zstock, selfOwnerID, selfcompany } = criteriaOf(fields);
    return (
      (Number(head.StockQty) > 0 || Boolean(zstock)) &&
      (!query.ProductID || head.ProductID === query.ProductID) &&
      (!selfOwnerID || owner.id === user.id) &&
      (!selfcompany || house.CompanyID === user.company)
    );
  },
};

/** One row for each product code, with the pieces of all its rows. */
function summary(call: Call) {
  const products = new Map<string | number, Fields>();
  for (const { bill } of found('Stock', options, call)) {
    const { ProductID, StockQty } = bill.head;
    const sum = products.get(ProductID) ?? { ...bill.head, StockQty: 0 };
    products.set(ProductID, { ...sum, StockQty: Number(sum.StockQty) + Number(StockQty) });
  }
  return page([...products.values()], call.query);
}

const inStock = ({ server: { company } }: Call, ProductID: string | number) =>
  company.bills
    .filter((bill) => bill.page === 'Stock' && bill.head.ProductID === ProductID)
    .reduce((sum, { head }) => sum + Number(head.StockQty), 0);

/** The part record of a product code. */
const product: Handler = (call) => {
  const { ProductID } = { ...call.query, ...call.fields };
  const record = call.server.company.bills.find(
    (bill) => bill.page === 'ProductID' && bill.head.ProductID === ProductID,
  );
  if (!record) throw new Error('产品编码不存在');
  return { ...record.head, StockQty: inStock(call, ProductID) };
};

const record =
  (type: string): Handler =>
  (call) => {
    const found = billOf(call, type);
    if (!found) throw new Error('记录不存在，或无权查看');
    return found.head;
  };

/** Everybody with a post may see stock and pictures. */
const right = ({ user }: Call) => (user.role ? 1 : 0);

export const handlers: Handlers = {
  'stock/stock.ashx?action=List': documentList('Stock', options),
  'stock/stock.ashx?action=List_Detail': summary,
  'stock/stock.ashx?action=isView': (call) => ({ isView: right(call) }),
  'stock/stock.ashx?action=Edit_LowSalePrice': edit('Stock', 'LowSalePrice', reckon),
  'stock/stock.ashx?action=Edit_SuggestSalePrice': edit('Stock', 'SuggestSalePrice', reckon),
  'stock/stock.ashx?action=Edit_StockQty': edit('Stock', 'StockQty', reckon),
  'stock/stock.ashx?action=Edit_KuWei': edit('Stock', 'KuWei'),
  'comm/form.ashx?action=View_Comm': (call) => record(call.query.BillPage)(call),

  'stock/productid.ashx?action=List': (call) =>
    documentList('ProductID', {
      row: ({ head }: Bill) => ({ StockQty: inStock(call, head.ProductID) }),
    })(call),
  'stock/productid.ashx?action=View_StockInfo': product,
  'sale/liaohao.ashx?action=View': product,

  'stock/stock_config.ashx?action=View': record('Stock_Config'),
  'search/stock_image_ori.ashx?action=isImage': (call) => ({ isImage: right(call) }),
=======
import { criteriaOf, type Criteria } from '../engine/criteria';
import { kept } from '../engine/kept';
import { page } from '../engine/lists';
import type { Call, Handlers } from '../engine/server';
import type { Bill, Fields } from '../engine/types';

interface Goods {
  row: Fields;
  receipt: Bill;
}

/** What has been received and hasn't left yet lies in the warehouse; the rest of the year's rows are empty. */
const goods = kept(() => new Map<string, Goods>());

function stockOf({ server }: Call): Goods[] {
  const all = goods(server);
  if (!all.size) {
    const receipts = server.company.bills.filter((bill) => bill.page === 'RuKu');
    for (const receipt of receipts) {
      for (const line of receipt.lines) all.set(String(line.id), { receipt, row: rowOf(receipt, line) });
    }
  }
  return [...all.values()];
}

function rowOf({ head, states }: Bill, line: Fields): Fields {
  const StockQty = states.has('shipped') ? 0 : Number(line.ReceiveQty);
  const HasLockQty = states.has('paid') ? 0 : Math.min(StockQty, Number(line.SPQ));
  const taxed = (price: string | number) => (Number(price) * 1.13).toFixed(4);
  return {
    ...line,
    StockQty,
    HasLockQty,
    CanUseQty: StockQty - HasLockQty,
    PENO: head.PENO,
    CompanyName: head.CompanyName,
    CurrencyID: 'RMB',
    InStockDate: head.PEDate,
    Tax: head.Tax,
    TaxSalePrice: taxed(line.SuggestSalePrice),
    TaxLowSalePrice: taxed(line.LowSalePrice),
    TaxInPrice: taxed(line.InPrice),
    Price1: line.SuggestSalePrice,
    Price2: line.LowSalePrice,
    Price3: line.InPrice,
  };
}

const same = (id: unknown, wanted: string | undefined) => !wanted || String(id) === wanted;

function fits({ row, receipt }: Goods, criteria: Criteria, { user }: Call): boolean {
  const { SType1, SType2, SType3 } = criteria;
  const matches = (field: string, text: string) => {
    const value = String(row[field] ?? '').toLowerCase();
    if (SType2 && !SType1) return value === text.toLowerCase();
    return SType3 ? value.startsWith(text.toLowerCase()) : value.includes(text.toLowerCase());
  };
  const searched = criteria.SearchTextID ?? '';
  return (
    ['PartNo', 'ProductID'].some((field) => matches(field, searched)) &&
    ['', '_2', '_3', '_4', '_5', '_6'].every((place) => {
      const text = criteria[`DetailFieldValue${place}`];
      return !text || matches(criteria[`DetailField${place}`], text);
    }) &&
    (Boolean(criteria.zstock) || Number(row.StockQty) > 0) &&
    (!criteria.StartBillDate || row.InStockDate >= criteria.StartBillDate) &&
    (!criteria.EndBillDate || row.InStockDate <= criteria.EndBillDate) &&
    (!criteria.selfOwnerID || receipt.owner.id === user.id) &&
    (!criteria.selfcompany || receipt.house.CompanyID === user.company) &&
    (!criteria.SalesOwnerID || row.SalesOwnerID === criteria.SalesOwnerID_text) &&
    same(receipt.owner.id, criteria.OwnerID) &&
    same(receipt.house.CompanyID, criteria.CompanyTypeValue) &&
    same(receipt.house.PingTaiID, criteria.PingTaiID)
  );
}

const found = (call: Call) => {
  const criteria = criteriaOf(call.fields);
  return stockOf(call).filter(
    (one) => fits(one, criteria, call) && same(one.row.ProductID, call.query.ProductID),
  );
};

/** Only buyers and managers see who has delivered the goods. */
const seen = ({ user: { role } }: Call) => {
  const seesSuppliers = role === 'admin' || role === 'pur' || role === 'puradmin';
  return ({ row }: Goods): Fields => (seesSuppliers ? row : { ...row, CompanyName: '' });
};

/** One row a product, with all that lies of it. */
function summed(rows: Fields[]): Fields[] {
  const products = new Map<unknown, Fields>();
  for (const row of rows) {
    const sum = products.get(row.ProductID);
    if (sum) sum.StockQty = Number(sum.StockQty) + Number(row.StockQty);
    else products.set(row.ProductID, { ...row, CompanyName: '' });
  }
  return [...products.values()];
}

interface CardField {
  id: number;
  DetailField: string;
  DetailField_text: string;
  isselect: string;
  Sort: string;
}

const cardFields = (fields: Record<string, string>, shown: number): CardField[] =>
  Object.entries(fields).map(([DetailField_text, DetailField], index) => ({
    id: index + 1,
    DetailField,
    DetailField_text,
    isselect: index < shown ? '1' : '',
    Sort: String(index + 1),
  }));

/** What the cards of a list show, by its `BillPage`. */
const cards = kept(
  () =>
    new Map([
      [
        'Stock',
        cardFields(
          {
            型号: 'PartNo',
            品牌: 'Brand',
            封装: 'Pack',
            批号: 'Dc',
            库存量: 'StockQty',
            仓库: 'WareHouse',
            库位: 'KuWei',
            可接单量: 'CanUseQty',
            含税报价: 'TaxSalePrice',
            标准包装: 'SPQ',
            产地: 'COO',
            备注: 'Descr',
          },
          6,
        ),
      ],
      [
        'ProductID',
        cardFields(
          { 产品编码: 'ProductID', 品牌: 'Brand', 封装: 'Pack', 库存量: 'StockQty', 品名: 'Type' },
          4,
        ),
      ],
    ]),
);

export const handlers: Handlers = {
  'stock/stock.ashx?action=List': (call) => page(found(call), call.query, seen(call)),
  'stock/stock.ashx?action=List_Detail': (call) =>
    page(summed(found(call).map(({ row }) => row)), call.query),
  /** Finance and sales staff of the company see it; whoever has no post doesn't. */
  'stock/stock.ashx?action=isView': ({ user }) => ({ isView: user.role ? 1 : 0 }),

  'sys/sys_config_app_stock.ashx?action=List': ({ server, fields }) => ({
    rows: cards(server).get(fields.BillPage) ?? [],
  }),
  'sys/sys_config_app_stock.ashx?action=Save': ({ server, fields }) => {
    const rows: unknown = JSON.parse(fields.DetailData);
    if (!Array.isArray(rows)) throw new Error('DetailData 格式错误');
    cards(server).set(fields.BillPage, rows as CardField[]);
    return { Msg: '保存成功' };
  },
>>>>>>> a125e0f (Look up the stock: both lists, their search and drawer, the right to see them, and cards whose fields the user chooses)
};
