/*
 * Describes as one ordered table what the search can look through: for each category the roles it
 * is for, how hits are counted and previewed, how its full list is paged and drawn, and where a
 * row or the whole list opens. A searched text goes first to search, for a count or a few leading
 * rows, and then to list.load, which binds the text and gives back a loader of pages. The helpers
 * above the table build these functions and the card layouts, so that an entry mostly names a
 * path, an amount field and its labels. Nothing here keeps state; each call starts from the text
 * that it is given.
 */
import type { CardLayout, LabelledKey } from '@/components/list/cards/card';
import type { Criteria } from '@/components/list/criteria';
import { getParams } from '@/components/list/listRequest';
import { listRequests, type ListHandler } from '@/documents/engine/requests';
import { ask } from '@/services/ask';
import { ApiNext, stockEdits, type Fields } from '@/services/endpoints';
import { openPage, type StackPage } from '@/services/navigation';
import { office, purchasing, sales } from '@/services/roleGroups';
import type { Role } from '@/services/state/login';

/**
 * The text is bound before, so only the page number is left to give. The reply is unknown because
 * it comes from several kinds of request.
 */
type Load = (pageindex: number) => Promise<unknown>;

/** What the search looks through. */
export interface SearchCategory {
  name: string;
  roles: readonly Role[];
  /** Asks for the number of hits, or for the leading rows. */
  search: (action: 'Count' | 'Main', keys: string) => Promise<{ Count?: unknown; rows?: unknown }>;
  /** Changes of its rows go to paths that begin so. */
  changes?: readonly string[];
  /** Stands over the leading rows, where it isn't the name. */
  heading?: string;
  /**
   * The card of a leading row: a CardLayout with a few slots that only the preview knows. The card
   * of the full list stands apart in list.card and may show other fields.
   */
  preview: CardLayout & {
    /** The title is a tag in the colour of the row's stock state. */
    tagged?: true;
    /** In place of the amount, quietly, and the amount at the row's foot. */
    right?: string;
    foot?: string;
    /** Stands where a row has no amount. */
    noAmount?: string;
  };
  /**
   * Loading goes in two steps: load(text) fixes the text, and the function it returns is called
   * for each page. Another text needs another Load.
   */
  list: {
    load: (text: string) => Load;
    card: CardLayout;
    /** Titles mark the text. */
    marked?: true;
  };
  /** The page of a row, its title there, and what it is known by. */
  row?: { page: StackPage['name']; title?: string; id?: 'id' };
  /** Opens the list with all that the text is found in. */
  openAll?: (text: string) => void;
}

/**
 * The place fields are spread after action and before keys, so they can't displace the searched
 * text. For example, searchIn(path, { pageindex: 1 })('Count', 'abc') asks with action=Count,
 * pageindex=1 and keys=abc.
 */
const searchIn =
  (path: string, place?: Fields): SearchCategory['search'] =>
  (action, keys) =>
    ask(path, { query: { action, ...place, keys } });

/**
 * Turns { Brand: '品牌:' } into [{ key: 'Brand', name: '品牌:' }]. The fields keep the order in which
 * the object was written, so moving a line in the object moves it in the list.
 */
const labelled = (fields: Record<string, string>): LabelledKey[] =>
  Object.entries(fields).map(([key, name]) => ({ key, name }));

/**
 * The common base of inLines, inShipments and several openAll calls, which spread it and add their
 * own matching and dates.
 */
const byPartNumber = (text: string): Criteria => ({
  DetailField_text: '型号',
  DetailField: 'PartNo',
  DetailFieldValue: text,
});
/**
 * Goes into inLines only. inShipments and parties write the same two values themselves and have to
 * be changed along with it.
 */
const allDates = { BillDateType: 'all', BillDateType_text: '所有日期' };
/**
 * The default criteria of lines. Some openAll calls hand the same object to the page they open, so
 * a field added here reaches both the list in the search and that page.
 */
const inLines = (text: string): Criteria => ({
  ...byPartNumber(text),
  searchData_More: '',
  ...allDates,
  leftlike: true,
});
/**
 * Used for 出货单 in place of inLines: it leaves searchData_More out and sends the two RuKu_ fields
 * besides.
 */
const inShipments = (text: string): Criteria => ({
  ...byPartNumber(text),
  leftlike: true,
  BillDateType_text: '所有日期',
  BillDateType: 'all',
  RuKu_PENO: '出货单',
  RuKu_PEDate: '出货单',
});

/** The lines of documents that hold the text. */
const lines =
  (handler: ListHandler, criteria = inLines) =>
  (text: string): Load =>
  (page) =>
    listRequests(handler).lines(criteria(text), page);

/** Customers or suppliers: the text goes with the address. */
const parties =
  (path: string) =>
  (keys: string): Load =>
  (pageindex) =>
    ask(path, {
      query: { pageindex, keys },
      body: getParams({ leftlike: true, BillDateType_text: '所有日期', BillDateType: 'all' }),
    });

/** Stock of others: its pages don't say how many rows there are. */
const counted =
  (path: string) =>
  (keys: string): Load =>
  async (pageindex) => {
    // Asked again for each page, and with pageindex 1 whichever page is wanted. Page 3 therefore
    // sends Count with pageindex 1 and then Main with pageindex 3.
    const { Count } = await searchIn(path, { pageindex: 1 })('Count', keys);
    // Waits for the count, so a count that fails rejects the whole load before any rows are asked
    // for.
    const { rows } = await searchIn(path, { pageindex })('Main', keys);
    // Number() lets 0 and '0' both mean that there are no hits, and the list is then empty
    // whatever the rows reply held. The total is passed on as it came, not converted.
    return { total: Count, rows: Number(Count) === 0 ? [] : rows };
  };

/**
 * Leaves the middle slot empty: title('InPriceTax', 'Supplier') gives top ['Supplier', '',
 * 'InPriceTax']. Without a second argument the first slot is CompanyName.
 */
const title = (amount: string, name = 'CompanyName') => ({
  top: [name, '', amount],
  titleElse: 'PartNo',
});
/**
 * Shared by 客户 and 供应商, so a change here shows in both previews.
 */
const partyPreview: SearchCategory['preview'] = {
  top: ['CompanyName', 'CreateTime', 'RMBAmount'],
  noAmount: '-',
  fields: ['OwnerID', 'Address'],
};
/**
 * The owner is only the label before OwnerID, which is 业务员 for customers and 采购员 for suppliers.
 */
const partyCard = (owner: string): CardLayout => ({
  ...title('RMBAmount'),
  fields: labelled({ OwnerID: owner, CreateTime: '日期:' }),
});
/**
 * Spread into other label sets, where its two fields take the place of the spread: first in
 * offers, after PENO in the sales cards.
 */
const goods = { PartNo: '型号:', Brand: '品牌:' };
const offers = labelled({ ...goods, DC: '批号:', Pack: '封装:', StockQty: '数量:' });
/**
 * The quantity is the name of the field, used as a computed key, since documents differ in it:
 * receipts('ReceiveQty') ends with { key: 'ReceiveQty', name: '数量:' }.
 */
const receipts = (quantity: string) =>
  labelled({ ...goods, PENO: '单号:', Pack: '封装:', [quantity]: '数量:' });

/** In the order of their tabs. */
export const categories: readonly SearchCategory[] = [
  {
    name: '库存',
    heading: '库存查询',
    roles: office,
    search: searchIn('search/stock.ashx?'),
    changes: [stockEdits],
    preview: {
      tagged: true,
      top: ['PartNo', '', 'SuggestSalePrice'],
      fields: ['PartNo', 'Brand', 'DC', 'Pack', 'StockQty'],
    },
    list: {
      // Stock is asked through list and not through lines, with the text in SearchTextID, the same
      // field that openAll fills below.
      load: (text) => (page) =>
        listRequests('stock/stock.ashx').list({ SearchTextID: text, SType3: true }, page),
      card: {
        ...title('SuggestSalePrice', 'PENO'),
        fields: labelled({ Brand: '品牌:', DC: '批号:', Pack: '封装:', StockQty: '库存量:' }),
      },
      marked: true,
    },
    row: { page: 'StockQueryViewBill', id: 'id' },
    openAll: (text) => openPage('StockQuery', { SearchTextID: text }),
  },
  {
    name: '销售订单',
    roles: sales,
    search: searchIn('search/xiaoshou.ashx?'),
    preview: { top: ['PartNo', 'PEDate', 'UPIncludeTax'], fields: ['CompanyName', 'OwnerID'] },
    list: {
      load: lines('sale/xiaoshou.ashx'),
      card: {
        ...title('UPIncludeTax'),
        fields: labelled({ PENO: '单号:', ...goods, Qty: '数量:' }),
      },
    },
    row: { page: 'XiaoShouBillCh', title: '销售订单' },
    // Hands over the part number and leftlike but no date criteria, unlike the categories whose
    // openAll passes inLines(text).
    openAll: (text) => openPage('XiaoShou', { ...byPartNumber(text), leftlike: true }),
  },
  {
    name: '出货单',
    roles: sales,
    search: searchIn('search/chuhuodan.ashx?'),
    preview: { top: ['PartNo', '', 'UPIncludeTax'], fields: ['CompanyName', 'OwnerID'] },
    list: {
      load: lines('sale/chuhuodan.ashx', inShipments),
      card: {
        ...title('UPIncludeTax'),
        fields: labelled({ PENO: '单号:', ...goods, HasSentQty: '出货数量:', DC: '批号:' }),
      },
    },
    row: { page: 'ChuHuoDanBillCh', title: '出货单' },
    openAll: (text) => openPage('ChuHuoDan', { ...byPartNumber(text), leftlike: true }),
  },
  {
    name: '业务询价',
    roles: sales,
    search: searchIn('search/enquiry.ashx?'),
    preview: { top: ['PartNo', '', 'UPIncludeTax'], fields: ['Supplier', 'Brand', 'Pack', 'Qty'] },
    list: {
      load: lines('sale/enquiry.ashx'),
      card: { ...title('UPIncludeTax'), fields: receipts('Qty') },
    },
    row: { page: 'EnquiryBillCh', title: '业务询价' },
    // Passes the criteria that lines uses by default, so the page is opened with the same ones as
    // the list above.
    openAll: (text) => openPage('Enquiry', inLines(text)),
  },
  {
    name: '采购订单',
    roles: purchasing,
    search: searchIn('search/caigoudd.ashx?'),
    preview: { top: ['PartNo', 'PEDate', 'UPIncludeTax'], fields: ['CompanyName', 'OwnerID'] },
    list: {
      load: lines('buy/caigoudd.ashx'),
      card: { ...title('UPIncludeTax'), fields: receipts('Qty') },
    },
    row: { page: 'CaiGouDDBillCh', title: '采购订单' },
    openAll: (text) => openPage('CaiGouDD', { ...byPartNumber(text), leftlike: true }),
  },
  {
    name: '入库单',
    roles: purchasing,
    search: searchIn('search/ruku.ashx?'),
    preview: { top: ['PartNo', 'PEDate', 'UPIncludeTax'], fields: ['CompanyName', 'OwnerID'] },
    list: {
      load: lines('buy/ruku.ashx'),
      card: { ...title('UPIncludeTax'), fields: receipts('ReceiveQty') },
    },
    row: { page: 'RuKuBillCh', title: '入库单' },
    openAll: (text) => openPage('RuKu', inLines(text)),
  },
  {
    name: '采购询价',
    roles: purchasing,
    search: searchIn('search/venquote.ashx?'),
    preview: { top: ['PartNo', '', 'InPriceTax'], fields: ['Supplier', 'Brand', 'Pack', 'Qty'] },
    list: {
      load: lines('buy/venquote.ashx'),
      card: { ...title('InPriceTax', 'Supplier'), fields: receipts('Qty') },
    },
    row: { page: 'VenQuoteBillCh', title: '采购询价' },
    openAll: (text) => openPage('VenQuote', inLines(text)),
  },
  {
    name: '客户',
    roles: sales,
    search: searchIn('search/cus.ashx?'),
    preview: partyPreview,
    list: { load: parties('cus/cus.ashx?action=List'), card: partyCard('业务员:') },
    row: { page: 'CusListBillCh', title: '客户' },
    openAll: () => openPage('CusList'),
  },
  {
    name: '供应商',
    roles: purchasing,
    search: searchIn('search/sup.ashx?'),
    preview: partyPreview,
    list: { load: parties('sup/sup.ashx?action=List'), card: partyCard('采购员:') },
    row: { page: 'SupListBillCh', title: '供应商' },
    openAll: () => openPage('SupList'),
  },
  {
    name: '自定义库存',
    roles: ['admin'],
    search: searchIn(ApiNext.ConfigSearchTop, { pageindex: 1 }),
    preview: {
      top: ['PartNo'],
      fields: ['Supplier', 'Brand', 'Pack', 'Qty'],
      right: 'QuotePrice',
      foot: 'InPrice',
    },
    list: {
      load: counted(ApiNext.ConfigSearchTop),
      card: { ...title('QuotePrice'), fields: offers },
    },
    row: { page: 'ConfigBillCh', title: '自定义库存', id: 'id' },
  },
  {
    name: '供应商库存',
    roles: sales,
    search: searchIn(ApiNext.GyskcSearchTop, { pageindex: 1 }),
    preview: { top: ['PartNo', '', 'InPrice'], fields: ['Supplier', 'Brand', 'Pack', 'StockQty'] },
    list: {
      load: counted(ApiNext.GyskcSearchTop),
      card: { ...title('InPrice', 'Supplier'), fields: offers },
    },
  },
];
