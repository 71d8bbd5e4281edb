/** One figure of a report. */
export interface TrendMetric {
  name: string;
  /** The server's word for it. */
  key?: string;
  /** Metrics of different weights are measured apart in a chart, the heavier one at the left. */
  weight?: number;
}

/** In rows of three, as the tiles stand. */
export type MetricRows = readonly (readonly TrendMetric[])[];

export interface TrendReport {
  /** Whose figures they are; reports without it show none yet. */
  source?: 'sale' | 'buy';
  metrics: MetricRows;
}

/** What the chart shows at first. */
export const firstChoice = ([[one], [other]]: MetricRows) => [one, other];

type Entry = readonly [name: string, key?: string, weight?: number];
const rows = (...entries: readonly Entry[][]): MetricRows =>
  entries.map((row) => row.map(([name, key, weight]) => ({ name, key, weight })));

const ofSales = rows(
  [
    ['销售额', 'ChuHuoDan'],
    ['订单数', 'Orders'],
    ['客户数', 'Cus'],
  ],
  [
    ['利润', 'RMBTotalProfit'],
    ['收款金额', 'ShouKuan'],
    ['回款率', 'ShouKuanRate'],
  ],
  [
    ['新客户数', 'NewCus'],
    ['客户跟进数', 'GenJin'],
    ['业务询价', 'Enquiry'],
  ],
);

/** By the route of their page. */
export const reports: Readonly<Record<string, TrendReport>> = {
  Week_Sales_Manager: {
    source: 'sale',
    metrics: rows(
      [
        ['销售额', 'ChuHuoDan', 3],
        ['订单数', 'Orders', 2],
        ['客户数', 'Cus', 2],
      ],
      [
        ['利润', 'RMBTotalProfit', 3],
        ['利润率', 'SaleProfitPercent', 2],
        ['收款金额', 'ShouKuan', 3],
      ],
      [
        ['新客户数', 'NewCus', 2],
        ['客户跟进数', 'GenJin', 2],
        ['业务询价', 'Enquiry', 2],
      ],
    ),
  },
  Week_Buy_Manager: {
    source: 'buy',
    metrics: rows(
      [
        ['采购额', 'RuKu'],
        ['订单数', 'Orders'],
        ['供应商数', 'Sup'],
      ],
      [
        ['付款金额', 'FuKuan'],
        ['型号数', 'PartNo'],
        ['品牌数', 'Brand'],
      ],
      [
        ['入库量', 'Qty'],
        ['新供应商数', 'NewSup'],
        ['采购询价', 'VenQuote'],
      ],
    ),
  },
  Week_Pay_Manager: {
    metrics: rows(
      [['收款金额'], ['出货金额'], ['销售发票']],
      [['其他支出'], ['付款金额'], ['采购金额']],
      [['采购发票'], ['其他收入'], ['应收款']],
      [['应付款'], ['超期应收款'], ['超期应付款']],
    ),
  },
  Week_SalesDepartment_Manager: { metrics: ofSales },
  Week_BuyDepartment_Manager: {
    metrics: rows(
      [['采购额'], ['订单数'], ['供应商数']],
      [['采购未交'], ['付款金额'], ['付款率']],
      [['型号数'], ['品牌数'], ['到货量']],
      [['到货率'], ['采购询价'], ['回复率']],
    ),
  },
  Week_Platform_Manager: { metrics: ofSales },
  Week_Filiale_Manager: { metrics: ofSales },
};
