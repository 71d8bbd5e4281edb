import dayjs from 'dayjs';
import type { FilteredListProps } from '@/components/list/FilteredList';
import { FilterDateSelect } from '@/components/list/filters/presets';
import { daysInStock, periods, type Choice } from './periods';

export interface Tile {
  /** Of today, this week, this month and days of one's own choice, or one for all. */
  titles: readonly string[];
  /** Field of the totals. */
  key: string;
}

/** People, partners or parts by what they have brought, in the order of the reply. */
export interface Ranking {
  path: string;
  /** Title of a column → field of the reply. The first one names the row, an amount and a profit follow. */
  columns: Readonly<Record<string, string>>;
  /** The largest profit comes first. */
  byProfit?: boolean;
  /** A column for managers only. */
  managersOnly?: string;
  /** It comes page by page. */
  paged?: boolean;
  /** Over its bars, where these stand in a card of their own. */
  title?: string;
  /** The first so many rows, with an amount over its profit each, or one bar. */
  bars?: { kind: 'two' | 'one'; first?: number; widthKey?: string; color?: string };
  /** Columns that are charted, for each row side by side, and one as a line over them. */
  chart?: { bars: readonly string[]; line?: string; lineColor?: string; height: number };
  /** With a title it stands in a card of its own and can be taken along. */
  table?: { title?: string; fileName?: string; sortKey?: string[] };
}

type Filter = Pick<FilteredListProps, 'criteria' | 'drawer'>;

export interface AnalysisView {
  title: string;
  /** Of the totals, where it isn't the page's. */
  heading?: string;
  tabs: readonly Choice[];
  /** Days of one's own choice can take the place of a period. */
  takesDates?: boolean;
  /** Its own drawer. */
  filter?: Filter;
  totals: string;
  tiles: readonly Tile[];
  /** The first one stands under the tabs. */
  rankings: readonly Ranking[];
}

/** The drawer of views that have none of their own: nothing reads its dates. */
export const anyDates: Filter = {
  criteria: { StartBillDate: '', EndBillDate: '' },
  drawer: { blocks: [FilterDateSelect] },
};

const newCustomers: Filter = {
  criteria: () => {
    const today = dayjs().startOf('day').valueOf();
    return { StartBillDate: today, EndBillDate: today };
  },
  drawer: { blocks: [{ ...FilterDateSelect, title: '客户新建日期' }] },
};

const tile = (key: string, ...titles: string[]): Tile => ({ key, titles });

const amounts = (key: string) => [
  tile(key, '今日金额', '本周金额', '本月金额', '金额'),
  tile(`${key}_Pre`, '昨日金额', '上周金额', '上月金额', '上期金额'),
  tile(`${key}_Change`, '环比前日', '环比上周', '环比上月', '环比上期'),
];
const profits = tile('RMBTotalProfit', '今日利润', '本周利润', '本月利润', '利润');

const sales: Pick<AnalysisView, 'tabs' | 'totals' | 'tiles'> = {
  tabs: periods,
  totals: 'sale/Total.ashx?action=Total',
  tiles: [...amounts('RMBAmount'), profits, tile('SaleProfitPercent', '利润比'), tile('Cus', '客户数')],
};
const purchases: typeof sales = {
  tabs: periods,
  totals: 'buy/Total.ashx?action=Total',
  tiles: [
    ...amounts('RMBAmount'),
    tile('ReceiveQty', '入库数量'),
    tile('StockQty', '出货率'),
    tile('Count', '单数'),
  ],
};

const top = 'Top30';
const soldGoods = { 金额: 'RMBAmount', 利润: 'RMBProfit', 出货数量: 'HasSentQty' };
const traded = { 金额: 'RMBAmount', 利润: 'RMBTotalProfit' };

/** Enquiries of customers and quotations of suppliers are counted alike. */
function counts(word: string, area: string, who: string, partner: string, partners: Tile): AnalysisView {
  const [count, quantity] = [`${word}条数`, `${word}数量`];
  const figures = { [count]: 'Count', [quantity]: 'Qty' };
  const partnerTitle = `${partner}${word}${top}`;
  const partTitle = `型号${top}`;
  return {
    title: `${word}分析`,
    tabs: periods,
    totals: `${area}/Total.ashx?action=Total`,
    tiles: [
      tile('Count', count),
      tile('Count_Pre', `上期${count}`),
      tile('Count_Change', '环比前日', '环比上周', '环比上月'),
      tile('Qty', quantity),
      partners,
    ],
    rankings: [
      {
        path: `${area}/OwnerID.ashx?action=TOP`,
        columns: { [who]: 'Name', ...figures },
        chart: { bars: [count], line: quantity, lineColor: '#FACC14', height: 280 },
        table: {},
      },
      {
        path: `${area}/VendorID.ashx?action=TOP`,
        columns: { [`${partner}名称`]: 'Name', ...figures },
        table: { title: partnerTitle, fileName: partnerTitle },
      },
      {
        path: `${area}/PartNo.ashx?action=TOP`,
        columns: { 型号: 'PartNo', ...figures },
        table: { title: partTitle, fileName: partTitle },
      },
    ],
  };
}

const named = <Name extends string>(all: Record<Name, AnalysisView>) => all;

/** By the names under which the phone keeps their tabs. */
export const views = named({
  TypeCount: {
    title: '型号分析',
    ...sales,
    takesDates: true,
    rankings: [
      {
        path: 'productid/top.ashx?action=TOP30',
        columns: { 型号: 'PartNo', ...soldGoods },
        bars: { kind: 'two', first: 10 },
        table: { title: top, fileName: '型号Top30', sortKey: ['金额'] },
      },
    ],
  },
  BrandCount: {
    title: '品牌分析',
    ...sales,
    rankings: [
      {
        path: 'brand/top.ashx?action=TOP30',
        columns: { 品牌: 'Brand', ...soldGoods },
        byProfit: true,
        bars: { kind: 'two', first: 10 },
        table: { title: top, fileName: '品牌Top30' },
      },
    ],
  },
  BusinessRepresentativeAnalysis: {
    title: '业务员分析',
    ...sales,
    rankings: [
      {
        path: 'sale/OwnerID.ashx?action=TOP',
        columns: { 业务员: 'Name', ...traded },
        chart: { bars: ['金额', '利润'], height: 280 },
        table: { title: '全部排名', fileName: '业务员分析全部排名' },
      },
    ],
  },
  PurchaserAnalysis: {
    title: '采购员分析',
    ...purchases,
    rankings: [
      {
        path: 'buy/OwnerID.ashx?action=TOP',
        columns: { 采购员: 'Name', 采购金额: 'RMBAmount', 采购利润: 'RMBTotalProfit' },
        managersOnly: '采购利润',
        chart: { bars: ['采购金额', '采购利润'], height: 240 },
        table: {},
      },
    ],
  },
  CustomerAnalysis: {
    title: '客户分析',
    ...sales,
    filter: newCustomers,
    rankings: [
      {
        path: 'cus/VendorID.ashx?action=TOP',
        columns: { 客户: 'Name', ...traded },
        byProfit: true,
        bars: { kind: 'two', first: 10 },
        table: { title: top, fileName: '客户Top30' },
      },
    ],
  },
  SupplierAnalysis: {
    title: '供应商分析',
    ...purchases,
    rankings: [
      {
        path: 'sup/VendorID.ashx?action=TOP',
        columns: { 供应商: 'Name', ...traded },
        byProfit: true,
        bars: { kind: 'two' },
        table: { title: top, fileName: '供应商Top30' },
      },
    ],
  },
  CollectionAnalysis: {
    title: '收款分析',
    tabs: periods,
    totals: 'shoukuan/Total.ashx?action=Total',
    tiles: [...amounts('RMBPayAmount'), profits, tile('Count', '单数'), tile('Cus', '客户数')],
    rankings: [
      {
        path: 'shoukuan/OwnerID.ashx?action=TOP',
        columns: {
          业务员: 'Name',
          收款金额: 'RMBPayAmount',
          收款利润: 'RMBTotalProfit',
          收款笔数: 'Count',
        },
        chart: { bars: ['收款金额', '收款利润'], line: '收款笔数', height: 280 },
        table: {},
      },
      {
        path: 'shoukuan/VendorID.ashx?action=TOP',
        columns: { 客户: 'Name', 金额: 'RMBPayAmount', 利润: 'RMBTotalProfit' },
        title: '客户分析',
        bars: { kind: 'two' },
      },
    ],
  },
  PaymentAnalysis: {
    title: '付款分析',
    tabs: periods,
    totals: 'fukuan/Total.ashx?action=Total',
    tiles: [...amounts('RMBPayAmount'), tile('Count', '单数'), tile('Sup', '供应商数')],
    rankings: [
      {
        path: 'fukuan/OwnerID.ashx?action=TOP',
        columns: { 采购员: 'Name', 付款金额: 'RMBPayAmount', 付款笔数: 'Count' },
        chart: { bars: ['付款金额'], line: '付款笔数', height: 280 },
        table: {},
      },
      {
        path: 'fukuan/VendorID.ashx?action=TOP',
        columns: { 供应商: 'Name', 金额: 'RMBPayAmount' },
        title: '供应商列表',
        bars: { kind: 'one' },
      },
    ],
  },
  InquiryAnalysis: counts('询价', 'enquiry', '业务员', '客户', tile('Cus', '客户数')),
  QuotationAnalysis: counts('报价', 'VenQuote', '采购员', '供应商', tile('Sup', '供应商数')),
  BacklogStatistics: {
    title: '积压库存统计',
    heading: '积压库存分析',
    tabs: daysInStock,
    totals: 'stock/jiya.ashx?action=Total',
    tiles: [tile('RMBAmount', '积压金额'), tile('StockQty', '库存数'), tile('Count', '条数')],
    rankings: [
      {
        path: 'stock/jiya.ashx?action=List',
        columns: { 型号: 'PartNo', 库存量: 'StockQty', 积压天数: 'JiYaDays' },
        paged: true,
        bars: { kind: 'one', first: 10, widthKey: 'XiShu', color: '#FACC14' },
        table: { title: top, fileName: '积压库存统计Top30' },
      },
    ],
  },
});
