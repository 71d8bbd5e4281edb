/*
 * Holds the requests behind the stock and product lists and the check of the right to see the
 * stock. The list requests share one shape: the page number goes in the query, the criteria in the
 * body by way of getParams.
 */
import { getParams, type ListRequest } from '@/components/list/listRequest';
import { ask } from '@/services/ask';
import { ApiNext } from '@/services/endpoints';

export const GetStockListTypeDan: ListRequest = (criteria, pageindex) =>
  ask(ApiNext.StockList, { query: { pageindex }, body: getParams(criteria) });

/** One row for each product. */
export const GetStockListDetail: ListRequest = (criteria, pageindex) =>
  ask('stock/stock.ashx?action=List_Detail', {
    query: { pageindex, BillPage: 'Stock' },
    body: getParams(criteria),
  });

/** Only the number 0 refuses. */
export const GetStock_Permission = async (): Promise<boolean> =>
  (await ask<{ isView?: unknown }>('stock/stock.ashx?action=isView')).isView !== 0;

export const GetStockProductId: ListRequest = (criteria, pageindex) =>
  ask('stock/productid.ashx?action=List', { query: { pageindex }, body: getParams(criteria) });

/**
 * The product is named in the query, and getParams is called without criteria, so no filter from
 * the drawer narrows the result.
 */
export const stockOfProduct = (ProductID: string, pageindex: number) =>
  ask(ApiNext.StockList, { query: { pageindex, ProductID }, body: getParams() });
