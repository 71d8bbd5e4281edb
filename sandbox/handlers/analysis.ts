/*
 * Answers requests for business figures: totals with their change against the period before,
 * rankings of people, parts and brands, and lists about the stock. An area tells which documents
 * count and how they are weighed, and ofPeriod turns the areas into one set of handlers each for
 * days, weeks and months. A request first gets its days from spans, then its bills from documents,
 * and totals, partners or goods sum these up. The stock handlers at the end build on inStock,
 * which looks at what is there now.
 */
import { later } from '../company/calendar';
import { money } from '../company/money';
import { gross, profit } from '../engine/amounts';
import { criteriaOf } from '../engine/criteria';
import { partiesIn, ranked, span, within, worth } from '../engine/figures';
import { page } from '../engine/lists';
import type { Period, Span } from '../engine/periods';
import type { Call, Handler, Handlers } from '../engine/server';
import { inDays, lineInRMB, sum, today } from '../engine/trade';
import type { Bill, Fields } from '../engine/types';

/**
 * The keys are the endings of the action names, so '_Week' leads to 'Total_Week' and the empty one
 * to plain 'Total'.
 */
const periods: Record<string, Period> = { '': 'Day', _Week: 'Week', _Month: 'Month' };

/** The period and the one before it, or the days that the request names and as many before them. */
function spans(period: Period, { fields: { StartDate, EndDate } }: Call): [Span, Span] {
  // Both dates are needed; with only one of them the request falls back to the handler's own
  // period.
  if (!StartDate || !EndDate) return [span(period), span(period, 1)];
  // Both ends count, hence the 1: May 11 to May 20 is 9 + 1 = 10 days. The first span then runs
  // from May 11 until May 21, and the one before it from May 1 until May 11, so that they meet
  // without a gap.
  const days = (Date.parse(EndDate) - Date.parse(StartDate)) / 86_400_000 + 1;
  return [
    { from: StartDate, until: later(EndDate, 1) },
    { from: later(StartDate, -days), until: StartDate },
  ];
}

interface Line {
  bill: Bill;
  line: Fields;
}

/**
 * Each line keeps its bill at hand, because grouping by person and converting to RMB need data
 * that only the bill has.
 */
const linesOf = (bills: Bill[]): Line[] =>
  bills.flatMap((bill) => bill.lines.map((line) => ({ bill, line })));
const total = (lines: Line[], figure: (line: Line) => number) =>
  lines.reduce((all, line) => all + figure(line), 0);
/**
 * The field must be present on every line that is summed: a missing one becomes NaN, and the whole
 * total with it.
 */
const field =
  (name: string) =>
  ({ line }: Line) =>
    Number(line[name]);
const inRMB = ({ bill, line }: Line) => lineInRMB(line, bill);

/** How much of what came in has left the stock since, in percent. */
function shipped(bills: Bill[], { server: { company } }: Call) {
  const lines = linesOf(bills);
  // Several receipt lines may point to the same stock record; the set makes its remaining quantity
  // count once.
  const rows = new Set(lines.map(({ line }) => line.StockID));
  // A stock record that no longer exists adds 0, which means that all of it has left.
  const left = [...rows].reduce<number>(
    (all, id) => all + Number(company.get(String(id))?.head.StockQty ?? 0),
    0,
  );
  // If 200 pieces came in and 50 are left, this is 100 * (1 - 50 / 200) = 75. The 1 stands in for
  // a received total of 0, which can't be divided by.
  return money(100 * (1 - left / (total(lines, field('ReceiveQty')) || 1)));
}

interface Area {
  type: string;
  /** The figure that is compared with the period before. */
  figure: string;
  /**
   * Gives the number to compare. It runs for both periods, whereas the totals below it are worked
   * out for the current one only.
   */
  of: (bills: Bill[]) => number;
  totals: (bills: Bill[], call: Call) => Fields;
  /** What a group of its lines comes to; without it, groups of documents are weighed by their amounts. */
  perLine?: (lines: Line[]) => Fields;
}

/**
 * Shared by the areas that weigh by number instead of money. Its perLine also switches partners to
 * ranking by lines and keeps totals from formatting the count as an amount.
 */
const counted: Pick<Area, 'figure' | 'of' | 'perLine'> = {
  figure: 'Count',
  // Lines are counted here, not documents: two enquiries with three lines each make 6.
  of: (bills) => linesOf(bills).length,
  perLine: (lines) => ({ Count: lines.length, Qty: total(lines, field('Qty')) }),
};
const quantity = (bills: Bill[]) => total(linesOf(bills), field('Qty'));

const areas: Record<string, Area> = {
  sale: {
    type: 'ChuHuoDan',
    figure: 'RMBAmount',
    of: (bills) => sum(bills, gross),
    totals: (bills) => ({
      RMBTotalProfit: money(sum(bills, profit)),
      SaleProfitPercent: money((100 * sum(bills, profit)) / (sum(bills, gross) || 1)),
      Cus: partiesIn(bills),
    }),
  },
  buy: {
    type: 'RuKu',
    figure: 'RMBAmount',
    of: (bills) => sum(bills, gross),
    totals: (bills, call) => ({
      ReceiveQty: total(linesOf(bills), field('ReceiveQty')),
      StockQty: shipped(bills, call),
      Count: bills.length,
    }),
  },
  shoukuan: {
    type: 'ShouKuan',
    figure: 'RMBPayAmount',
    of: (bills) => sum(bills, gross),
    totals: (bills) => ({
      RMBTotalProfit: money(sum(bills, profit)),
      Count: bills.length,
      Cus: partiesIn(bills),
    }),
  },
  fukuan: {
    type: 'FuKuan',
    figure: 'RMBPayAmount',
    of: (bills) => sum(bills, gross),
    totals: (bills) => ({ Count: bills.length, Sup: partiesIn(bills) }),
  },
  enquiry: {
    type: 'Enquiry',
    ...counted,
    totals: (bills) => ({ Qty: quantity(bills), Cus: partiesIn(bills) }),
  },
  VenQuote: {
    type: 'VenQuote',
    ...counted,
    totals: (bills) => ({ Qty: quantity(bills), Sup: partiesIn(bills) }),
  },
};

/** Criteria narrow them down to those of partners who were entered on these days. */
function documents({ type }: Area, { server: { company }, user, fields }: Call, days: Span) {
  const bills = company.of(type, user).filter(within(days));
  const criteria = criteriaOf(fields);
  // Without criteria no partner is looked up at all, so bills whose partner has no record are
  // kept.
  if (!Object.keys(criteria).length) return bills;
  const { StartBillDate: from = '', EndBillDate: until = '9999' } = criteria;
  // The dates are compared as text. A partner without a record or a date becomes 'undefined',
  // which sorts after '9999', so his bills drop out as soon as there is some criterion and no
  // later limit.
  const entered = ({ party }: Bill) => String(company.get(String(party.id))?.head.PEDate);
  return bills.filter((bill) => entered(bill) >= from && entered(bill) <= until);
}

/** The first thirty of a ranking. */
const top =
  (rowsOf: (call: Call) => Fields[]): Handler =>
  (call) => ({ rows: rowsOf(call).slice(0, 30) });

const totals =
  (area: Area, period: Period): Handler =>
  (call) => {
    // The order follows spans: the current period first, then the one before it. Both are narrowed
    // by the same criteria, which keeps them comparable.
    const [bills, before] = spans(period, call).map((days) => documents(area, call, days));
    const now = area.of(bills);
    const last = area.of(before);
    const written = (figure: number) => (area.perLine ? figure : money(figure));
    // The keys are built from the area's figure, as in RMBAmount, RMBAmount_Pre and
    // RMBAmount_Change. A rise from 120 to 150 gives 100 * 30 / 120 = 25. When the period before
    // came to 0 there is nothing to divide by, so the change is 100 if there is something now and
    // 0 if not.
    return {
      [area.figure]: written(now),
      [`${area.figure}_Pre`]: written(last),
      [`${area.figure}_Change`]: money(last ? (100 * (now - last)) / last : now ? 100 : 0),
      ...area.totals(bills, call),
    };
  };

/**
 * Grouping goes by the id found here and the name is only read for display, so two partners of the
 * same name stay apart.
 */
const people = { OwnerID: ({ owner }: Bill) => owner, VendorID: ({ party }: Bill) => party };

const names = {
  OwnerID: ({ owner }: Bill) => owner.name,
  VendorID: ({ party }: Bill) => party.CompanyName,
};

/** Salesmen, buyers or partners, by what they have brought. */
const partners = (area: Area, period: Period, of: keyof typeof people) =>
  top((call) => {
    // A ranking needs the current period only, so the second span is dropped.
    const bills = documents(area, call, spans(period, call)[0]);
    const { perLine } = area;
    if (!perLine)
      return ranked(bills, (bill) => people[of](bill).id, gross).map((group) => ({
        Name: names[of](group[0]),
        ...worth(group, area.figure),
      }));
    // Each line weighs 1, which ranks the groups by their number of lines, and perLine then works
    // out the figures to show.
    return ranked(
      linesOf(bills),
      ({ bill }) => people[of](bill).id,
      () => 1,
    ).map((group) => ({ Name: names[of](group[0].bill), ...perLine(group) }));
  });

/** Part numbers or brands. */
const goods = (
  area: Area,
  period: Period,
  key: 'PartNo' | 'Brand',
  weight: (line: Line) => number,
  figures: (lines: Line[]) => Fields,
) =>
  top((call) =>
    ranked(linesOf(documents(area, call, spans(period, call)[0])), ({ line }) => line[key], weight).map(
      (group) => ({ [key]: group[0].line[key], ...figures(group) }),
    ),
  );

/**
 * The amount is worked out by lineInRMB with the help of the bill, while RMBProfit is taken from
 * the line as it stands.
 */
const sold = (lines: Line[]): Fields => ({
  RMBAmount: money(total(lines, inRMB)),
  RMBProfit: money(total(lines, field('RMBProfit'))),
  HasSentQty: total(lines, field('HasSentQty')),
});

/**
 * Customers and suppliers have no area of their own: 'cus' ranks the partners of sales and 'sup'
 * those of purchases. A handler set is built per period, so a new area in the table gets its Total
 * actions by itself, but its rankings have to be listed here.
 */
const ofPeriod = ([suffix, period]: [string, Period]): Handlers => ({
  ...Object.fromEntries(
    Object.entries(areas).map(([name, area]) => [
      `data/${name}/Total.ashx?action=Total${suffix}`,
      totals(area, period),
    ]),
  ),
  [`data/productid/top.ashx?action=TOP30${suffix}`]: goods(areas.sale, period, 'PartNo', inRMB, sold),
  [`data/brand/top.ashx?action=TOP30${suffix}`]: goods(areas.sale, period, 'Brand', inRMB, sold),
  [`data/sale/OwnerID.ashx?action=TOP${suffix}`]: partners(areas.sale, period, 'OwnerID'),
  [`data/buy/OwnerID.ashx?action=TOP${suffix}`]: partners(areas.buy, period, 'OwnerID'),
  [`data/cus/VendorID.ashx?action=TOP${suffix}`]: partners(areas.sale, period, 'VendorID'),
  [`data/sup/VendorID.ashx?action=TOP${suffix}`]: partners(areas.buy, period, 'VendorID'),
  ...Object.assign(
    {},
    ...['shoukuan', 'fukuan', 'enquiry', 'VenQuote'].map((name): Handlers => ({
      [`data/${name}/OwnerID.ashx?action=TOP${suffix}`]: partners(areas[name], period, 'OwnerID'),
      [`data/${name}/VendorID.ashx?action=TOP${suffix}`]: partners(areas[name], period, 'VendorID'),
    })),
    ...['enquiry', 'VenQuote'].map((name): Handlers => ({
      [`data/${name}/PartNo.ashx?action=TOP${suffix}`]: goods(
        areas[name],
        period,
        'PartNo',
        () => 1,
        counted.perLine!,
      ),
    })),
  ),
});

const inStock = ({ server, user }: Call) =>
  server.company.of('Stock', user).filter(({ head }) => Number(head.StockQty) > 0);
const stockSum = (rows: Bill[], key: string) => rows.reduce((all, { head }) => all + Number(head[key]), 0);

/** What has lain in the stock for more than so many days, most pieces first. */
function backlog(call: Call): Bill[] {
  // An absent or empty JiYaDays means 30 days. The text '0' is truthy and therefore remains 0.
  const since = inDays(-Number(call.query.JiYaDays || 30));
  // Sorting happens in place, but on the new array that filter returns. The List handler relies on
  // this order for its percentages.
  return inStock(call)
    .filter(({ head }) => String(head.InStockDate) < since)
    .sort((one, other) => Number(other.head.StockQty) - Number(one.head.StockQty));
}

/** Parts of which there is more or less than their record allows, the farthest beyond the limit first. */
const warnings =
  (limit: 'StockQtyMax' | 'StockQtyLow'): Handler =>
  (call) => {
    const stock = inStock(call);
    const rows = call.server.company.of('ProductID', call.user).map(({ head }) => {
      // A part may lie in several stock records, so their usable quantities are added up. A part
      // that isn't in stock comes to 0.
      const usable = stockSum(
        stock.filter((row) => row.head.ProductID === head.ProductID),
        'CanUseQty',
      );
      // The sign turns both limits into "how far beyond". With a maximum of 200 and 250 usable it
      // is 50, which makes XiShu 25; with a minimum of 100 and 40 usable it is 60, which makes
      // XiShu 60.
      const beyond = (usable - Number(head[limit])) * (limit === 'StockQtyMax' ? 1 : -1);
      return {
        PartNo: head.PartNo,
        Brand: head.Brand,
        XiShu: Math.round((100 * beyond) / Number(head[limit])),
        CanUseQty: usable,
        [limit]: head[limit],
      };
    });
    // XiShu is rounded before this test, so a part that is beyond its limit by less than half a
    // percent isn't listed.
    return page(
      rows.filter(({ XiShu }) => XiShu > 0).sort((one, other) => other.XiShu - one.XiShu),
      call.query,
    );
  };

export const handlers: Handlers = {
  ...Object.assign({}, ...Object.entries(periods).map(ofPeriod)),

  'data/stock/jiya.ashx?action=Total'(call) {
    const rows = backlog(call);
    return {
      RMBAmount: money(stockSum(rows, 'Amount')),
      StockQty: stockSum(rows, 'StockQty'),
      Count: rows.length,
    };
  },
  'data/stock/jiya.ashx?action=List'(call) {
    const rows = backlog(call);
    // The backlog begins with the largest quantity, which becomes 100 percent; 30 pieces against
    // 120 give 25. For an empty backlog this is NaN, but then there is no row to use it.
    const most = Number(rows[0]?.head.StockQty);
    return page(rows, call.query, ({ head: { PartNo, StockQty, InStockDate } }) => ({
      PartNo,
      StockQty,
      JiYaDays: (Date.parse(today()) - Date.parse(String(InStockDate))) / 86_400_000,
      XiShu: Math.round((100 * Number(StockQty)) / most),
    }));
  },
  'data/productid/GaoYuJing.ashx?action=List': warnings('StockQtyMax'),
  'data/productid/DiYuJing.ashx?action=List': warnings('StockQtyLow'),

  /** What is left of the parts that were shipped on these days. */
  'data/stock/chuhuodan.ashx?action=WareHouse'(call) {
    // The defaults leave a side open, since dates compared as text lie between '' and '9999'.
    const { StartBillDate: from = '', EndBillDate: to = '9999', WareHouse } = criteriaOf(call.fields);
    const shipments = call.server.company
      .of('ChuHuoDan', call.user)
      .filter(({ head }) => String(head.PEDate) >= from && String(head.PEDate) <= to);
    // Parts are matched by ProductID, so the answer covers all stock of a shipped part and not
    // just the record that it was taken from.
    const parts = new Set(linesOf(shipments).map(({ line }) => line.ProductID));
    return page(
      inStock(call).filter(
        ({ head }) => parts.has(head.ProductID) && (!WareHouse || head.WareHouse === WareHouse),
      ),
      call.query,
      ({ head: { PartNo, KuWei, StockQty, DC } }) => ({ PartNo, KuWei, StockQty, DC }),
    );
  },
};
