import { reckon } from '../documents/stock/stock';
import { knownBill } from '../engine/company';
import { criteriaOf } from '../engine/criteria';
import { edit } from '../engine/edits';
import { documentList, found, page, type ListOptions } from '../engine/lists';
import type { Call, Handler, Handlers } from '../engine/server';
import type { Bill, Fields } from '../engine/types';

/** Free to be sold, promised to customers, or gone. */
function colourOf({ head }: Bill) {
  if (!Number(head.StockQty)) return 'rgb(120,124,132)';
  return Number(head.CanUseQty) ? 'rgb(7,138,72)' : 'rgb(196,92,0)';
}

/** Rows that have run out show on request, and a buyer's or a company's own ones alone. */
export const stockRows: ListOptions = {
  of({ head, owner, house }, { fields, query, user }) {
    const { zstock, selfOwnerID, selfcompany } = criteriaOf(fields);
    return (
      (Number(head.StockQty) > 0 || Boolean(zstock)) &&
      (!query.ProductID || head.ProductID === query.ProductID) &&
      (!selfOwnerID || owner.id === user.id) &&
      (!selfcompany || house.CompanyID === user.company)
    );
  },
  row: (row) => ({ StockStateColor: colourOf(row) }),
};

/** One row for each product code, with the pieces of all its rows. */
function summary(call: Call) {
  const products = new Map<string | number, Fields>();
  for (const { bill } of found('Stock', stockRows, call)) {
    const { ProductID, StockQty } = bill.head;
    const sum = products.get(ProductID) ?? { ...bill.head, StockQty: 0 };
    products.set(ProductID, { ...sum, CompanyName: '', StockQty: Number(sum.StockQty) + Number(StockQty) });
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

/** Everybody with a post may see stock and pictures. */
const right = ({ user }: Call) => (user.role ? 1 : 0);

export const handlers: Handlers = {
  'stock/stock.ashx?action=List': documentList('Stock', stockRows),
  'stock/stock.ashx?action=List_Detail': summary,
  'stock/stock.ashx?action=isView': (call) => ({ isView: right(call) }),
  'stock/stock.ashx?action=Edit_LowSalePrice': edit('Stock', 'LowSalePrice', reckon),
  'stock/stock.ashx?action=Edit_SuggestSalePrice': edit('Stock', 'SuggestSalePrice', reckon),
  'stock/stock.ashx?action=Edit_StockQty': edit('Stock', 'StockQty', reckon),
  'stock/stock.ashx?action=Edit_KuWei': edit('Stock', 'KuWei'),
  'comm/form.ashx?action=View_Comm': (call) => knownBill(call).head,

  'stock/productid.ashx?action=List': (call) =>
    documentList('ProductID', {
      row: ({ head }: Bill) => ({ StockQty: inStock(call, head.ProductID) }),
    })(call),
  'stock/productid.ashx?action=View_StockInfo': product,
  'sale/liaohao.ashx?action=View': product,

  'stock/stock_config.ashx?action=View': (call) => knownBill(call, 'Stock_Config').head,
  'search/stock_image_ori.ashx?action=isImage': (call) => ({ isImage: right(call) }),
};
