/*
 * Turns the company's documents into rows of figures for the home/mofang and home/dapan requests.
 * The handlers mostly take one page's bills through company.of for the calling user, cut them to a
 * span of time, then sum or group what is left. perMonth does the cutting for twelve months and
 * leaves the rows to a callback, while pair spreads two figures of one point in time over two
 * rows. The stock figures go another way: they start from today's stock and walk back through
 * receipts and shipments, so there the order of the months matters.
 */
import { money } from '../company/money';
import { gross, profit } from '../engine/amounts';
import { latest, newParties, partiesIn, ranked, span, within, worth } from '../engine/figures';
import type { Span } from '../engine/periods';
import { piecesIn, purchases, sales, sum } from '../engine/trade';
import type { Call, Handler, Handlers } from '../engine/server';
import type { Bill, Fields } from '../engine/types';

/** In units of ten thousand. */
const wan = (amount: number) => money(amount / 10_000);

/**
 * Indexed by getUTCDay, which gives 0 for Sunday, so Sunday has to stay in front.
 */
const weekdays = ['星期日', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'];

const thisMonth = ({ server, user }: Call, page: string) =>
  server.company.of(page, user).filter(within(span('Month')));

/** Amount, profit and customers, under names that begin so. */
const category = (name: string, bills: Bill[]): Fields => ({
  [`${name}RMBAmount`]: money(sum(bills, gross)),
  [`${name}RMBTotalProfit`]: money(sum(bills, profit)),
  [`${name}Cus`]: partiesIn(bills),
});

/** Each point in time has a row for each of its two series, both with their value under the first one's name. */
function pair(name: string, series: [string, string | number][], more: Fields): Fields[] {
  // The first entry's label becomes the value's key in both rows: [['A', 5], ['B', 2]] gives {
  // type: 'A', A: 5 } and { type: 'B', A: 2 }. An empty series would throw here.
  const [[first]] = series;
  return series.map(([type, value]) => ({ name, type, [first]: value, ...more }));
}

const perMonth =
  (page: string, rowsOf: (name: string, bills: Bill[], call: Call, month: Span) => Fields[]): Handler =>
  (call) => {
    // Fetched once per request and then filtered for each of the twelve months.
    const bills = call.server.company.of(page, call.user);
    return latest(12, 'Month').flatMap((month) =>
      rowsOf(month.from.slice(0, 7), bills.filter(within(month)), call, month),
    );
  };

/** What lay in the stock at the end of each month, at today's prices: today's, without what has come and gone since. */
function stockByMonth({ server: { company } }: Call) {
  // Read from company.bills and not through company.of, so the figures don't depend on who asks.
  // The names on the left follow the order of the page types on the right.
  const [stock, receipts, shipments] = ['Stock', 'RuKu', 'ChuHuoDan'].map((type) =>
    company.bills.filter(({ page }) => page === type),
  );
  const value = stock.reduce((sum, { head }) => sum + Number(head.Amount), 0);
  let pieces = stock.reduce((sum, { head }) => sum + Number(head.StockQty), 0);
  // One average price serves all twelve months, so the amounts move only with the number of
  // pieces.
  const price = value / pieces;
  // The count starts from today's stock, so the newest month has to come first. The second reverse
  // puts the rows back in the order that latest gave. The callbacks share pieces and depend on
  // running in this order.
  return latest(12, 'Month')
    .reverse()
    .map((month) => {
      // Built before pieces is changed below, since at this point it still holds the stock at this
      // month's end. Only the displayed figure is held at zero; pieces itself may go below it and
      // is carried on as it is.
      const rows = pair(
        month.from.slice(0, 7),
        [
          ['库存金额(万元)', wan(Math.max(0, pieces) * price)],
          ['库存量(万)', wan(Math.max(0, pieces))],
        ],
        {},
      );
      const [came, went] = [receipts, shipments].map((bills) => bills.filter(within(month)));
      // Undoes the month to reach the end of the one before. With 500 pieces now, 120 received and
      // 200 shipped, it is 500 - (120 - 200) = 580.
      pieces -= sum(came, piecesIn(purchases)) - sum(went, piecesIn(sales));
      return rows;
    })
    .reverse()
    .flat();
}

export const handlers: Handlers = {
  /** The app adds the customers up: whoever has ordered both counts once, with the samples. */
  'home/mofang/mofang.ashx?action=DingDan'(call) {
    const [samples, batches] = ['YangPin', 'XiaoShou'].map((page) => thisMonth(call, page));
    const testers = new Set(samples.map(({ party }) => party.id));
    // With samples for customers 1 and 2 and batches for 2 and 3, YangPinCus is 2 and PiLiangCus
    // is 1, which add up to 3.
    const PiLiangCus = partiesIn(batches.filter(({ party }) => !testers.has(party.id)));
    // PiLiangCus comes after the spread so that it replaces the count that category made from all
    // batches.
    return { rows: [category('YangPin', samples), { ...category('PiLiang', batches), PiLiangCus }] };
  },
  'home/mofang/mofang.ashx?action=NewOrOld'(call) {
    // Despite its name, known holds the month's new customers: whoever is in it goes to New, the
    // rest to Old.
    const known = newParties(call.server.company, 'ChuHuoDan', span('Month'));
    const bills = thisMonth(call, 'ChuHuoDan');
    return {
      rows: [
        category(
          'New',
          bills.filter(({ party }) => known.has(party.id)),
        ),
        category(
          'Old',
          bills.filter(({ party }) => !known.has(party.id)),
        ),
      ],
    };
  },
  'home/mofang/mofang.ashx?action=OwnerID'(call) {
    // Count is about orders, while the ranking and the sums are about shipments. An owner with
    // orders but no shipment this month therefore gets no row.
    const orders = thisMonth(call, 'XiaoShou');
    return {
      rows: ranked(thisMonth(call, 'ChuHuoDan'), ({ owner }) => owner.id, gross).map((bills) => ({
        Name: bills[0].owner.name,
        ...worth(bills),
        Count: orders.filter(({ owner }) => owner.id === bills[0].owner.id).length,
      })),
    };
  },
  'home/mofang/mofang.ashx?action=Company': (call) => ({
    rows: ranked(thisMonth(call, 'ChuHuoDan'), ({ party }) => party.id, gross).map((bills) => ({
      CompanyName: bills[0].party.CompanyName,
      ...worth(bills),
    })),
  }),
  'home/mofang/mofang.ashx?action=Days'({ server, user }) {
    const shipments = server.company.of('ChuHuoDan', user);
    return latest(28, 'Day').flatMap((day) => {
      const bills = shipments.filter(within(day));
      return pair(
        day.from.slice(5),
        [
          ['销售额(万元)', wan(sum(bills, gross))],
          ['销售利润(万元)', wan(sum(bills, profit))],
        ],
        { weekday: weekdays[new Date(day.from).getUTCDay()], 客户数: partiesIn(bills) },
      );
    });
  },

  'home/dapan/sale.ashx?action=Month': perMonth('ChuHuoDan', (name, bills) =>
    pair(
      name,
      [
        ['销售额(万元)', wan(sum(bills, gross))],
        ['销售利润(万元)', wan(sum(bills, profit))],
      ],
      { 客户数: partiesIn(bills) },
    ),
  ),
  'home/dapan/buy.ashx?action=Month': perMonth('RuKu', (name, bills) => [
    { name, '采购额(万元)': wan(sum(bills, gross)), 供应商数: partiesIn(bills) },
  ]),
  'home/dapan/pay.ashx?action=Month': perMonth('ShouKuan', (name, bills) =>
    pair(
      name,
      [
        ['收款金额(万元)', wan(sum(bills, gross))],
        ['收款利润(万元)', wan(sum(bills, profit))],
      ],
      {},
    ),
  ),
  'home/dapan/stock.ashx?action=Month': stockByMonth,
  'home/dapan/cus.ashx?action=Month': perMonth('ChuHuoDan', (name, bills, { server }, month) => {
    const known = newParties(server.company, 'ChuHuoDan', month);
    // Taken apart because the sales amount belongs to the first row alone; in both rows it would
    // appear twice for the month.
    const [first, second] = pair(
      name,
      [
        ['成交客户数', partiesIn(bills)],
        ['成交新客户数', partiesIn(bills.filter(({ party }) => known.has(party.id)))],
      ],
      {},
    );
    return [{ ...first, '销售金额(万元)': wan(sum(bills, gross)) }, second];
  }),
  'home/dapan/sup.ashx?action=Month': perMonth('RuKu', (name, bills, { server, user }, month) => {
    // perMonth has filtered only the receipts, so the orders are fetched and cut to the same month
    // here.
    const [first, second] = pair(
      name,
      [
        ['成交供应商数', partiesIn(bills)],
        ['订单数', server.company.of('CaiGouDD', user).filter(within(month)).length],
      ],
      {},
    );
    return [{ ...first, '采购金额(万元)': wan(sum(bills, gross)) }, second];
  }),
};
