/*
 * Builds the dashboards' handlers from a table of measures and adds a few written by hand. For
 * each period and measure, count and typed produce handlers whose keys hold the measure's file
 * name and the period, and these are merged into the exported object at the end. At request time
 * documents fetches the bills of the current period and the one before; totals compare the two,
 * while rankings use the current one. The charts, the work boards and the two ready formatted
 * counts stand beside this scheme.
 */
import { formatAmount } from '@/services/format';
import { money } from '../company/money';
import { gross, overdue, profit } from '../engine/amounts';
import { approvalKinds, isWaiting } from '../engine/approvals';
import { latest, newParties, partiesIn, ranked, span, within, worth } from '../engine/figures';
import type { Period } from '../engine/periods';
import { byParty, levelOf, lineInRMB, sales, sum, type TradeLevel } from '../engine/trade';
import type { Call, Handler, Handlers } from '../engine/server';
import type { Bill, Fields } from '../engine/types';

/** What the dashboards measure, by the name of its handler. */
interface Measure {
  /**
   * The document type whose bills are measured. In partNumbers it also decides the name of the
   * profit field.
   */
  page: string;
  /** Its figure in the counts of a period. */
  count: string;
  /**
   * The name under which rankings by partner and owner give the amount.
   */
  amount: string;
  /**
   * The line field that is added up per part number, and also the name it is given back under;
   * 'Qty' where it is left out.
   */
  quantity?: string;
  /** Only what new partners have bought. */
  newOnly?: boolean;
  /** What its number of orders counts, where that aren't its documents. */
  orders?: string;
  /** Its totals, in their order. */
  totals: (keyof typeof sums)[];
}

/**
 * Keys serve as field names in the answer of Total, so renaming one changes what the app receives.
 */
const sums = {
  amount: (bills: Bill[]) => sum(bills, gross),
  profit: (bills: Bill[]) => sum(bills, profit),
  documents: (bills: Bill[]) => bills.length,
  parties: partiesIn,
};

const all: Measure['totals'] = ['amount', 'profit', 'documents', 'parties'];

const measures: Record<string, Measure> = {
  chuhuodan: {
    page: 'ChuHuoDan',
    count: 'ChuHuoDan',
    amount: 'RMBAmount',
    quantity: 'HasSentQty',
    totals: all,
  },
  ruku: {
    page: 'RuKu',
    count: 'RuKu',
    amount: 'RMBAmount',
    quantity: 'ReceiveQty',
    orders: 'CaiGouDD',
    totals: all,
  },
  shoukuan: { page: 'ShouKuan', count: 'ShouKuan', amount: 'RMBPayAmount', totals: all },
  fukuan: {
    page: 'FuKuan',
    count: 'FuKuan',
    amount: 'RMBPayAmount',
    totals: ['amount', 'documents', 'parties'],
  },
  cus: { page: 'ChuHuoDan', count: 'Cus', amount: 'RMBAmount', newOnly: true, totals: all },
};

/** The documents of a period, and those of the one before it. */
function documents({ page, newOnly }: Measure, period: Period, { server, user }: Call) {
  const bills = server.company.of(page, user);
  // Steps back by periods: 0 is the current one, 1 the one before.
  const [current, last] = [0, 1].map((back) => {
    const days = span(period, back);
    // Worked out for each period by itself, so the earlier figure counts those who were new then.
    // Without newOnly this is no set, and the filter below lets everyone pass.
    const won = newOnly && newParties(server.company, page, days);
    return bills.filter(within(days)).filter(({ party }) => !won || won.has(party.id));
  });
  return { current, last };
}

/** A figure, and how far it has moved. */
const figures = (name: string, current: number, last: number): Fields => ({
  [name]: money(current),
  [`${name}_Pre`]: money(current - last),
});

const count =
  (measure: Measure, period: Period, name: string, figureOf: (bills: Bill[]) => number): Handler =>
  (call) => {
    const { current, last } = documents(measure, period, call);
    // The figure is split from its change so that the earlier figure can stand between them. With
    // 500 now and 420 before, ChuHuoDan is 500, ChuHuoDan2 420 and ChuHuoDan_Pre 80: _Pre is the
    // difference, not the earlier figure.
    const { [name]: figure, ...change } = figures(name, figureOf(current), figureOf(last));
    return { [name]: figure, ...(name === 'ChuHuoDan' && { ChuHuoDan2: money(figureOf(last)) }), ...change };
  };

/** Rankings and totals of one measure and period; with profits, they are about those. */
function typed(file: string, measure: Measure, period: Period, profits: boolean): Handlers {
  // For ruku and Day, Total is 'home/dapan_ruku_Day.ashx?action=Total'. The ending for profits
  // keeps the second set of handlers from overwriting the first.
  const action = (name: string) =>
    `home/dapan_${file}_${period}.ashx?action=${name}${profits ? '_RMBProfit' : ''}`;
  const figure = profits ? profit : gross;
  const rows =
    (rowsOf: (bills: Bill[], call: Call) => Fields[]): Handler =>
    (call) => {
      const found = rowsOf(documents(measure, period, call).current, call);
      // Cut after ranking, so Top=5 leaves the first five. A missing Top becomes NaN and then
      // undefined, which keeps the whole list; 0 does the same.
      return { rows: found.slice(0, Number(call.query.Top) || undefined) };
    };
  const amounts = (bills: Bill[]) => {
    // The amount is taken out under the measure's own name, so that rankings by profit can leave
    // it away and keep the other figures.
    const { [measure.amount]: amount, ...others } = worth(bills, measure.amount);
    return profits ? others : { [measure.amount]: amount, ...others };
  };
  return {
    [action('Total')](call) {
      const { current, last } = documents(measure, period, call);
      const { orders } = measure;
      // Receipts name CaiGouDD here, so their number of documents counts purchase orders, while
      // amount, profit and parties still come from the receipts. Other measures reuse the bills
      // already found.
      const ordered = orders ? documents({ ...measure, page: orders }, period, call) : { current, last };
      const names = profits ? measure.totals.filter((name) => name !== 'amount') : measure.totals;
      // Merges the pairs into one object: amount, amount_Pre, profit, profit_Pre and so on.
      return Object.assign(
        {},
        ...names.map((name) => {
          const of = name === 'documents' ? ordered : { current, last };
          return figures(name, sums[name](of.current), sums[name](of.last));
        }),
      );
    },
    [action('Company')]: rows((bills) =>
      ranked(bills, ({ party }) => party.id, figure).map((group) => ({
        CompanyName: group[0].party.CompanyName,
        VendorID: group[0].party.id,
        ...amounts(group),
      })),
    ),
    [action('OwnerID')]: rows((bills) =>
      ranked(bills, ({ owner }) => owner.id, figure).map((group) => ({
        Name: group[0].owner.name,
        ...amounts(group),
      })),
    ),
    [action('PartNo')]: rows((bills) => partNumbers(bills, measure, profits)),
    [action('NewOrOld')]: rows((bills, { server }) => {
      // known holds the period's new partners. For New the test below wants membership to be true,
      // for Old to be false, so a bill falls into exactly one of the two sums.
      const known = newParties(server.company, measure.page, span(period));
      return ['New', 'Old'].map((name) => ({
        [`${name}RMBAmount`]: money(
          sum(
            bills.filter(({ party }) => known.has(party.id) === (name === 'New')),
            figure,
          ),
        ),
      }));
    }),
  };
}

function partNumbers(bills: Bill[], { quantity = 'Qty', page }: Measure, profits: boolean): Fields[] {
  // Each line keeps its document beside it, because lineInRMB needs both to work out the amount.
  const lines = bills.flatMap((bill) => bill.lines.map((line) => ({ bill, line })));
  const whole = (group: typeof lines, of: (entry: (typeof lines)[number]) => number) =>
    group.reduce((all, entry) => all + of(entry), 0);
  const amount = ({ bill, line }: (typeof lines)[number]) => lineInRMB(line, bill);
  const gain = ({ line }: (typeof lines)[number]) => Number(line.RMBProfit);
  // Grouped by part number alone, so lines of one number from different documents become one row.
  // The ranking follows the same figure that the request is about.
  return ranked(lines, ({ line }) => line.PartNo, profits ? gain : amount).map((group) => ({
    PartNo: group[0].line.PartNo,
    RMBAmount: money(whole(group, amount)),
    [page === 'RuKu' ? 'RMBTotalProfit' : 'RMBProfit']: money(whole(group, gain)),
    [quantity]: whole(group, ({ line }) => Number(line[quantity])),
  }));
}

const periods: Period[] = ['Day', 'Week', 'Month'];

/**
 * Three periods by five measures give fifteen objects of handlers. Only chuhuodan adds the ones
 * for profit and for a single customer.
 */
const perPeriod = periods.flatMap((period) =>
  Object.entries(measures).map(([file, measure]): Handlers => {
    // For cus the headline is a number of partners, not an amount of money.
    const figureOf = file === 'cus' ? sums.parties : sums.amount;
    return {
      [`home/dapan_${file}.ashx?action=Count_${period}`]: count(measure, period, measure.count, figureOf),
      ...typed(file, measure, period, false),
      ...(file === 'chuhuodan' && {
        [`home/dapan_${file}.ashx?action=Count_${period}_RMBProfit`]: count(
          measure,
          period,
          'RMBTotalProfit',
          sums.profit,
        ),
        ...typed(file, measure, period, true),
        /** What one customer has got. */
        [`home/dapan_${file}_${period}.ashx?action=Company_Detail`]: (call) => ({
          rows: partNumbers(
            documents(measure, period, call).current.filter(
              ({ party }) => String(party.id) === call.query.VendorID,
            ),
            measure,
            false,
          ),
        }),
      }),
    };
  }),
);

/** Amounts and partners of the last days. */
const chart =
  (page: string, parties: string): Handler =>
  ({ server, user }) => {
    const bills = server.company.of(page, user);
    // Every one of the fourteen days gets a row, including days without documents, so the chart
    // has no gaps.
    return {
      rows: latest(14, 'Day').map((day) => {
        const written = bills.filter(within(day));
        return { 日期: day.from.slice(5), 金额: money(sum(written, gross)), [parties]: partiesIn(written) };
      }),
    };
  };

/** Customers at a level of trade, as their board counts them. */
function customersAt({ server: { company }, user }: Call, level: TradeLevel) {
  // Trade is gathered from the whole company, but the customers counted are those the user gets. A
  // customer without an entry reaches levelOf as undefined.
  const goods = byParty(company, sales.goods);
  return company.of('CusList', user).filter(({ id }) => levelOf(goods.get(id)) === level).length;
}

const overdueIn = ({ server, user }: Call, page: string) =>
  server.company.of(page, user).filter(overdue).length;

/** What the approval's list shows to this user. */
const waitingFor = ({ server, user }: Call, key: string) => {
  // The key has to be one of approvalKinds; with an unknown one the next line would throw.
  const kind = approvalKinds.find((one) => one.key === key)!;
  return server.company.of(kind.page, user).filter((bill) => isWaiting(bill, kind)).length;
};

/**
 * The generated objects are merged first, so a handler written below would replace a generated one
 * with the same key.
 */
export const handlers: Handlers = {
  ...Object.assign({}, ...perPeriod),
  'home/chart_chuhuodan.ashx?action=Charts': chart('ChuHuoDan', '客户数'),
  'home/chart_ruku.ashx?action=Charts': chart('RuKu', '供应商数'),
  'home/chart_shoukuan.ashx?action=Charts': chart('ShouKuan', '客户数'),
  'home/chart_fukuan.ashx?action=Charts': chart('FuKuan', '供应商数'),

  // These amounts come ready to be read.
  'home/sale/dapan_chuhuodan.ashx?action=Count_Day'(call) {
    const { current, last } = documents(measures.chuhuodan, 'Day', call);
    return { ChuHuoDan: formatAmount(sum(current, gross)), ChuHuoDan2: formatAmount(sum(last, gross)) };
  },
  /** Here the second figure is yesterday's, whatever its name says. */
  'home/buy/dapan_ruku.ashx?action=Count_Day'(call) {
    const { current, last } = documents(measures.ruku, 'Day', call);
    return { RuKu: formatAmount(sum(current, gross)), RuKu_Pre: formatAmount(sum(last, gross)) };
  },
  'home/sale/dapan_work.ashx?action=Total': (call) => ({
    state_liushi: customersAt(call, '流失'),
    state_chenshui: customersAt(call, '沉睡'),
    yingshou_chaoqi: overdueIn(call, 'ChuHuoDan'),
  }),
  'home/buy/dapan_work.ashx?action=Total': (call) => ({
    caigoudd: waitingFor(call, 'caigoudd'),
    cgfukuansq: waitingFor(call, 'cgfukuansq'),
    yingfu_chaoqi: overdueIn(call, 'RuKu'),
  }),
};
