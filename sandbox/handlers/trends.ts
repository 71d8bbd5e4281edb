import { now } from '../company/calendar';
import { gross, profit } from '../engine/amounts';
import { newParties, partiesIn, within } from '../engine/figures';
import { spanOf, type Period, type Span } from '../engine/periods';
import type { Call, Handlers } from '../engine/server';
import { sum } from '../engine/trade';
import type { Bill } from '../engine/types';

/** The documents of a type in a period, as its list shows them. */
type Find = (type: string) => Bill[];
interface Metric {
  name: string;
  /** `isNew` tells partners of whom the period has brought the first goods. */
  value: (find: Find, isNew: (bill: Bill) => boolean) => number;
}

const lines = (bills: Bill[]) => bills.flatMap((bill) => bill.lines);
const kinds = (bills: Bill[], field: string) => new Set(lines(bills).map((line) => line[field])).size;

const amountOf = (name: string, type: string, amount = gross): Metric => ({
  name,
  value: (find) => sum(find(type), amount),
});
const countOf = (name: string, type: string): Metric => ({ name, value: (find) => find(type).length });

const newIn = (name: string, type: string): Metric => ({
  name,
  value: (find, isNew) => partiesIn(find(type).filter(isNew)),
});

const metrics: Record<string, Record<string, Metric>> = {
  sale: {
    ChuHuoDan: amountOf('销售额', 'ChuHuoDan'),
    Orders: countOf('订单数', 'XiaoShou'),
    Cus: { name: '客户数', value: (find) => partiesIn(find('ChuHuoDan')) },
    RMBTotalProfit: amountOf('利润', 'ChuHuoDan', profit),
    SaleProfitPercent: {
      name: '利润率',
      value: (find) => (100 * sum(find('ChuHuoDan'), profit)) / (sum(find('ChuHuoDan'), gross) || 1),
    },
    ShouKuan: amountOf('收款金额', 'ShouKuan'),
    NewCus: newIn('新客户数', 'ChuHuoDan'),
    GenJin: countOf('客户跟进数', 'GenJin'),
    Enquiry: countOf('业务询价', 'Enquiry'),
  },
  buy: {
    RuKu: amountOf('采购额', 'RuKu'),
    Orders: countOf('订单数', 'CaiGouDD'),
    Sup: { name: '供应商数', value: (find) => partiesIn(find('RuKu')) },
    FuKuan: amountOf('付款金额', 'FuKuan'),
    PartNo: { name: '型号数', value: (find) => kinds(find('RuKu'), 'PartNo') },
    Brand: { name: '品牌数', value: (find) => kinds(find('RuKu'), 'Brand') },
    Qty: {
      name: '入库量',
      value: (find) => lines(find('RuKu')).reduce((total, line) => total + Number(line.ReceiveQty), 0),
    },
    NewSup: newIn('新供应商数', 'RuKu'),
    VenQuote: countOf('采购询价', 'VenQuote'),
  },
};

function measured({ server: { company }, user }: Call, { value }: Metric, days: Span) {
  const find: Find = (type) => company.of(type, user).filter(within(days));
  const isNew = ({ page, party }: Bill) => (won[page] ??= newParties(company, page, days)).has(party.id);
  const won: Record<string, Set<number>> = {};
  return Number(value(find, isNew).toFixed(2));
}

/** How many periods a chart goes back, and how it names one by its first day. */
const periods: [Period, length: number, name: (from: string) => string][] = [
  ['Week', 12, (from) => from.slice(5).replace('-', '/')],
  ['Month', 12, (from) => from.slice(0, 7).replace('-', '/')],
  ['Quarter', 4, (from) => `${from.slice(0, 4)}年${(Number(from.slice(5, 7)) + 2) / 3}季度`],
];

const figures = (period: Period, key: string, metric: Metric) => (call: Call) => {
  const date = call.query.Date || now();
  const [value, before] = [0, 1].map((back) => measured(call, metric, spanOf(period, date, back)));
  return { [key]: value, [`${key}_Pre`]: before, [`${key}_Change`]: Number((value - before).toFixed(2)) };
};

export const handlers: Handlers = Object.fromEntries(
  Object.entries(metrics).flatMap(([side, ofSide]) =>
    periods.flatMap(([period, length, name]) =>
      Object.entries(ofSide).flatMap(([key, metric]) => [
        [`home/qushi/${side}_${period}.ashx?action=Count_${key}`, figures(period, key, metric)],
        [
          `home/qushi/${side}_${period}.ashx?action=Chart_${key}`,
          (call: Call) =>
            Array.from({ length }, (_, place) => spanOf(period, now(), length - 1 - place)).map((span) => ({
              name: name(span.from),
              type: metric.name,
              value: measured(call, metric, span),
            })),
        ],
      ]),
    ),
  ),
);
