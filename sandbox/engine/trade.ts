import { later, now } from '../company/calendar';
import { money, rates, type Currency } from '../company/money';
import { gross, overdue, profit } from './amounts';
import type { Company } from './company';
import type { Bill, Fields } from './types';

/** What the house does with its partners, in the words of each side. */
export interface Side {
  record: 'CusList' | 'SupList';
  /** The documents with which goods change hands, and those that promise them. */
  goods: 'ChuHuoDan' | 'RuKu';
  orders: 'XiaoShou' | 'CaiGouDD';
  /** State of an order whose goods have all come. */
  done: 'shipped' | 'received';
  quantity: 'HasSentQty' | 'ReceiveQty';
  paid: string;
  owed: string;
}

export const sales: Side = {
  record: 'CusList',
  goods: 'ChuHuoDan',
  orders: 'XiaoShou',
  done: 'shipped',
  quantity: 'HasSentQty',
  paid: 'ShouKuan_RMBAmount',
  owed: 'YingShou_RMBAmount',
};
export const purchases: Side = {
  record: 'SupList',
  goods: 'RuKu',
  orders: 'CaiGouDD',
  done: 'received',
  quantity: 'ReceiveQty',
  paid: 'FuKuan_RMBAmount',
  owed: 'YingFu_RMBAmount',
};

export const sum = (bills: Bill[], amount: (bill: Bill) => number) =>
  bills.reduce((total, bill) => total + amount(bill), 0);

export const piecesIn =
  ({ quantity }: Side) =>
  ({ lines }: Bill) =>
    lines.reduce((total, line) => total + Number(line[quantity]), 0);

export const today = () => now().slice(0, 10);

/** The documents of a type by their party, newest first. */
export function byParty(company: Company, page: string): Map<number, Bill[]> {
  const parties = new Map<number, Bill[]>();
  for (const bill of company.bills) {
    if (bill.page !== page) continue;
    const bills = parties.get(bill.party.id);
    if (bills) bills.push(bill);
    else parties.set(bill.party.id, [bill]);
  }
  return parties;
}

/** The last twelve months, "YYYY-MM", this one last. */
export function months(): string[] {
  const [year, month] = today().split('-').map(Number);
  return Array.from({ length: 12 }, (_, place) =>
    new Date(Date.UTC(year, month - 12 + place, 1)).toISOString().slice(0, 7),
  );
}

export const ofMonth = (bills: Bill[], month: string) =>
  bills.filter(({ written }) => written.startsWith(month));

const percent = (part: number, whole: number) => (whole ? `${((part / whole) * 100).toFixed(2)}%` : '0%');

/** What a line comes to in RMB. */
export const lineInRMB = (line: Fields, { head }: Bill) =>
  Number(line.Amount) * rates[head.CurrencyID as Currency];

/** Amount or profit of the part number that it is highest for. */
function best(bills: Bill[], amount: (line: Fields, bill: Bill) => number) {
  const parts = new Map<string | number, number>();
  for (const bill of bills) {
    for (const line of bill.lines) {
      parts.set(line.PartNo, (parts.get(line.PartNo) ?? 0) + amount(line, bill));
    }
  }
  return Math.max(0, ...parts.values());
}

/** How lively the trade with a partner is, by the days since the last goods. */
const levels = { 活跃: 7, 一般: 20, 沉睡: 60, 流失: Infinity };
export const tradeLevels = [...Object.keys(levels), '未成交'];
export type TradeLevel = keyof typeof levels | '未成交';

const daysSince = (date: string) => (Date.parse(today()) - Date.parse(date.slice(0, 10))) / 86_400_000;

export const levelAfter = (days?: number): TradeLevel =>
  (Object.keys(levels) as (keyof typeof levels)[]).find((level) => Number(days) <= levels[level]) ?? '未成交';

export const levelOf = ([last]: Bill[] = []) => levelAfter(last && daysSince(last.written));

/** The earliest day for which goods are promised that have yet to come. */
const nextDelivery = ({ done, quantity }: Side, orders: Bill[]) =>
  orders
    .filter(({ states }) => !states.has(done) && !states.has('refused'))
    .flatMap(({ lines }) => lines.filter((line) => Number(line[quantity]) < Number(line.Qty)))
    .map(({ DeliveryDate }) => String(DeliveryDate))
    .sort()[0] ?? '';

/** The figures of one partner that lists and boards show, from what has changed hands since a day. */
export function figuresOf(side: Side, goods: Bill[] = [], orders: Bill[] = [], since = ''): Fields {
  const counted = goods.filter(({ written }) => written >= since);
  const amount = sum(counted, gross);
  const gain = sum(counted, profit);
  const unpaid = sum(counted, (bill) => (bill.states.has('paid') ? 0 : gross(bill)));
  const [before, current] = months()
    .slice(-2)
    .map((month) => sum(ofMonth(goods, month), gross));
  const [last] = goods;
  const days = last ? daysSince(last.written) : '';
  return {
    CurrencyID: 'RMB',
    RMBAmount: amount ? money(amount) : '',
    RMBTotalProfit: money(gain),
    RMBTotalCost: money(amount - gain),
    SaleProfitPercent: percent(gain, amount),
    CostProfitPercent: percent(gain, amount - gain),
    Orders: orders.filter(({ written }) => written >= since).length,
    [side.quantity]: sum(counted, piecesIn(side)),
    [side.paid]: money(amount - unpaid),
    [side.owed]: money(unpaid),
    [`RMB${side.owed.split('_')[0]}_ChaoQi`]: money(sum(goods, (bill) => (overdue(bill) ? gross(bill) : 0))),
    ChuHuoDanPEDate: last?.written.slice(0, 10) ?? '',
    ChuHuoDay: days,
    JiaoQiPEDate: nextDelivery(side, orders),
    RMBAmount_PartNo: money(best(counted, lineInRMB)),
    RMBProfit_PartNo: money(best(counted, (line) => Number(line.RMBProfit))),
    HuanBi: `环比${percent(current - before, before)}`,
    RMBAmount_Down: money(Math.max(0, before - current)),
    RMBAmount_Up: money(Math.max(0, current - before)),
    Percent_Down: percent(Math.max(0, before - current), before),
    Percent_Up: percent(Math.max(0, current - before), before),
  };
}

export const inDays = (days: number) => later(today(), days);
