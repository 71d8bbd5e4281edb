import { pathOf } from '../archive';
import { knownBill } from '../engine/company';
import { criteriaOf, holds } from '../engine/criteria';
import { gross, isOff, profit } from '../engine/amounts';
import { documentList, found, lineList, page, type ListOptions } from '../engine/lists';
import type { Call, Handler, Handlers, Server } from '../engine/server';
import {
  byParty,
  figuresOf,
  inDays,
  levelAfter,
  lineInRMB,
  months,
  ofMonth,
  piecesIn,
  purchases,
  sales,
  sum,
  today,
  tradeLevels,
  type Side,
} from '../engine/trade';
import type { Bill, Fields } from '../engine/types';

/** Records with the figures of their trade. */
function figures(side: Side, company: Server['company'], since?: string) {
  const goods = byParty(company, side.goods);
  const orders = byParty(company, side.orders);
  return ({ id, head }: Bill): Fields => ({
    ...head,
    ...figuresOf(side, goods.get(id), orders.get(id), since),
  });
}

/** The global search looks for a name or for a part that has been traded. */
function keyword(side: Side, { server, query: { keys } }: Call) {
  if (!keys) return () => true;
  const goods = byParty(server.company, side.goods);
  return ({ id, head }: Bill) =>
    holds(head.CompanyName, keys) ||
    (goods.get(id) ?? []).some(({ lines }) => lines.some(({ PartNo }) => holds(PartNo, keys)));
}

/** The partners that a list or the global search shows. */
export const partners = (side: Side, call: Call): ListOptions => ({
  of: keyword(side, call),
  row: figures(side, call.server.company),
});

const list =
  (side: Side): Handler =>
  (call) =>
    documentList(side.record, partners(side, call))(call);

/** Twelve monthly amounts of each partner whose id is given. */
const curves =
  (side: Side): Handler =>
  ({ server, query }) => {
    const goods = byParty(server.company, side.goods);
    return Object.fromEntries(
      query.BillID.split(',').flatMap((id) => {
        const bills = goods.get(Number(id));
        return bills ? [[id, months().map((month) => Math.round(sum(ofMonth(bills, month), gross)))]] : [];
      }),
    );
  };

const neighbour =
  (side: Side, step: number): Handler =>
  (call) => {
    const records = call.server.company.of(side.record, call.user);
    const place = records.findIndex(({ id }) => String(id) === call.query.id);
    return records[place + step]?.head ?? {};
  };

// Documents of a partner

interface Related {
  type: string;
  /** Number under which the documents are counted. */
  tab: number;
  of?: (bill: Bill) => boolean;
}

const related: Record<string, Record<string, Related>> = {
  Cus: {
    XiaoShou: { type: 'XiaoShou', tab: 31 },
    XiaoShou_NoChuHuoDan: {
      type: 'XiaoShou',
      tab: 54,
      of: (bill) => !bill.states.has('shipped') && !isOff(bill),
    },
    ChuHuoDan: { type: 'ChuHuoDan', tab: 32 },
    Enquiry: { type: 'Enquiry', tab: 19 },
    BaoJiaDan: { type: 'BaoJiaDan', tab: 29 },
    YangPin: { type: 'YangPin', tab: 30 },
    XSTuiHuo: { type: 'XSTuiHuo', tab: 33 },
    ShouKuan: { type: 'ShouKuan', tab: 38 },
    XSFaPiao: { type: 'XSFaPiao', tab: 62 },
  },
  Sup: {
    CaiGouDD_NoRuKu: {
      type: 'CaiGouDD',
      tab: 53,
      of: (bill) => !bill.states.has('received') && !isOff(bill),
    },
    CaiGouDD: { type: 'CaiGouDD', tab: 35 },
    // What has been asked for, and nobody has approved yet.
    XunJia: { type: 'CaiGouDD', tab: 34, of: ({ states }) => !states.has('approved') },
    RuKu: { type: 'RuKu', tab: 36 },
    VenQuote: { type: 'VenQuote', tab: 69 },
    TuiHuo: { type: 'TuiHuo', tab: 37 },
    FuKuan: { type: 'FuKuan', tab: 39 },
  },
};

const ofPartner =
  ({ of = () => true }: Related, id: string) =>
  (bill: Bill) =>
    String(bill.party.id) === id && of(bill);

const relatedLists: Handlers = Object.fromEntries(
  Object.entries(related).flatMap(([side, tabs]) =>
    Object.entries(tabs).map(([key, tab]): [string, Handler] => [
      `stock/select.ashx?action=Stock_${key}_${side}`,
      (call) =>
        (key === 'Enquiry' ? lineList : documentList)(tab.type, {
          of: ofPartner(tab, call.query.para),
          row: (bill) => ({ RMBAmount: gross(bill).toFixed(2) }),
        })(call),
    ]),
  ),
);

const count: Handler = (call) => {
  const { tabs, id } = call.query;
  const tab = Object.values(related)
    .flatMap((side) => Object.values(side))
    .find((one) => String(one.tab) === tabs);
  if (!tab) return {};
  const bills = found(tab.type, { of: ofPartner(tab, id) }, { ...call, fields: {} });
  return {
    [tabs]: bills.reduce((total, { lines }) => total + (tab.type === 'Enquiry' ? lines.length : 1), 0),
  };
};

// Statistics

const top = (bills: Bill[], field: string) => {
  const amounts = new Map<string | number, number>();
  for (const bill of bills) {
    for (const line of bill.lines) {
      amounts.set(line[field], (amounts.get(line[field]) ?? 0) + lineInRMB(line, bill));
    }
  }
  return [...amounts]
    .sort((one, other) => other[1] - one[1])
    .slice(0, 20)
    .map(([label, amount]) => [label, amount.toFixed(2)]);
};

function tradeWith(side: Side, call: Call) {
  const { id } = knownBill(call, side.record);
  const [goods, orders] = [side.goods, side.orders].map((type) => byParty(call.server.company, type).get(id));
  return { goods: goods ?? [], orders: orders ?? [] };
}

const charts =
  (side: Side): Handler =>
  (call) => {
    const { goods, orders } = tradeWith(side, call);
    const monthly = (bills: Bill[], value: (bills: Bill[]) => number) =>
      months().map((month) => [`${Number(month.slice(5))}月`, value(ofMonth(bills, month))]);
    const rounded = (amount: (bill: Bill) => number) => (bills: Bill[]) =>
      Number(sum(bills, amount).toFixed(2));
    return {
      Amount: monthly(goods, rounded(gross)),
      RMBTotalProfit: monthly(goods, rounded(profit)),
      [side.quantity]: monthly(goods, rounded(piecesIn(side))),
      Orders: monthly(orders, (bills) => bills.length),
      TopPartNo: top(goods, 'PartNo'),
      TopBrand: top(goods, 'Brand'),
    };
  };

const written = (figure: number, decimals = 2) =>
  figure.toLocaleString('en-US', { minimumFractionDigits: decimals, maximumFractionDigits: decimals });

/** Each figure with what has changed since the time before, which the company's one year tells for months only. */
const keyFigures =
  (side: Side): Handler =>
  (call) => {
    const { goods } = tradeWith(side, call);
    const parts = new Set(goods.flatMap(({ lines }) => lines.map(({ PartNo }) => PartNo)));
    const within = (from: number, to: number) =>
      sum(
        goods.filter(({ written }) => written >= inDays(-from) && written < inDays(1 - to)),
        gross,
      );
    const year = sum(goods, gross);
    const amounts = [
      [within(30, 0), within(30, 0) - within(60, 30)],
      [within(90, 0), within(90, 0) - within(180, 90)],
      [year, year],
      ...(side === sales ? [[sum(goods, profit), sum(goods, profit)]] : []),
      [year, 0],
    ];
    return {
      xiaoshou_partno: parts.size,
      xiaoshou_partno_pre: parts.size,
      xiaoshou_qty: written(sum(goods, piecesIn(side)), 0),
      xiaoshou_qty_pre: sum(goods, piecesIn(side)),
      ...Object.fromEntries(
        amounts.flatMap(([amount, change], place) => {
          const key = `xiaoshou${place ? place + 1 : ''}`;
          return [
            [key, written(amount)],
            [`${key}_pre`, change.toFixed(2)],
          ];
        }),
      ),
    };
  };

// Boards

interface Board {
  side: Side;
  handler: string;
  /** Carries the option that a list is asked for. */
  level: string;
  /** The options, where they aren't all that occur. */
  options?: string[];
  /** The option under which a partner stands; none leaves it out. */
  optionOf: (row: Fields) => string | number;
}

/** The first step that a number doesn't pass. */
const step = (key: string, steps: Record<string, number>) => ({
  options: Object.keys(steps),
  optionOf: (row: Fields) =>
    row[key] === '' ? '' : (Object.keys(steps).find((name) => Number(row[key]) <= steps[name]) ?? ''),
});
const field = (key: string) => ({ optionOf: (row: Fields) => row[key] });
const due = {
  options: ['已超期', '7天内到期', '30天内到期'],
  optionOf({ JiaoQiPEDate: date }: Fields) {
    if (!date) return '';
    const place = [today(), inDays(7), inDays(30)].findIndex((end) => date < end);
    return due.options[place] ?? '';
  },
};
const trading = {
  options: tradeLevels,
  optionOf: ({ ChuHuoDay: days }: Fields) => levelAfter(days === '' ? undefined : Number(days)),
};
const idle = step('ChuHuoDay', { '7天内': 7, '8至15天': 15, '16至30天': 30, '30天以上': Infinity });
const amounts = step('RMBAmount_PartNo', { '10万以下': 1e5, '10万至50万': 5e5, '50万以上': Infinity });
const profits = step('RMBProfit_PartNo', { '1万以下': 1e4, '1万至5万': 5e4, '5万以上': Infinity });
const owing = {
  options: ['超期10万以下', '超期10万以上'],
  optionOf: ({ RMBYingFu_ChaoQi: owed }: Fields) =>
    Number(owed) ? owing.options[Number(owed) > 1e5 ? 1 : 0] : '',
};

const categories: [name: string, level: string][] = [
  ['LeiBie_ZhuYing', 'MainDeal'],
  ['LeiBie_LeiXing', 'CompanyType'],
  ['LeiBie_LaiYuan', 'CusVenSource'],
  ['LeiBie_Province', 'Province'],
  ['LeiBie_QuYu', 'CountryArea'],
  ['JiBie_PingJi', 'LevelCode'],
];

const boards: Board[] = [
  ...categories.flatMap(([name, level]): Board[] => [
    { side: sales, handler: `cus/${name}`, level, ...field(level) },
    { side: purchases, handler: `sup/Sup_${name}`, level, ...field(level) },
  ]),
  { side: sales, handler: 'cus/JiBie_XingJi', level: 'Star', ...field('Star') },
  { side: sales, handler: 'cus/JiBie_JiBie', level: 'JiBie', ...trading },
  { side: purchases, handler: 'sup/Sup_JiBie_JiBie', level: 'JiBie', ...trading },
  { side: sales, handler: 'cus/XSYuJing_JiaoQi', level: 'JiaoQi', ...due },
  { side: purchases, handler: 'sup/CGYuJing_JiaoQi', level: 'JiaoQi', ...due },
  { side: sales, handler: 'cus/XSYuJing_ChuHuo', level: 'ChuHuo', ...idle },
  { side: purchases, handler: 'sup/CGYuJing_RuKu', level: 'ChuHuo', ...idle },
  { side: purchases, handler: 'sup/CGYuJing_ChaoQi', level: 'ChaoQi', ...owing },
  { side: sales, handler: 'cus/StockYuJing_Amount', level: 'AmountType', ...amounts },
  { side: purchases, handler: 'sup/Sup_StockYuJing_Amount', level: 'AmountType', ...amounts },
  { side: sales, handler: 'cus/StockYuJing_LiRun', level: 'LiRunType', ...profits },
  { side: purchases, handler: 'sup/Sup_StockYuJing_LiRun', level: 'LiRunType', ...profits },
];

const rowsOf = (side: Side, { server, user }: Call, since?: string) =>
  server.company.of(side.record, user).map(figures(side, server.company, since));

function optionsOf({ options, optionOf }: Board, rows: Fields[]) {
  const names = options ?? [...new Set(rows.map((row) => String(optionOf(row))))].filter(Boolean).sort();
  return names.map((Name, place) => ({
    Name,
    index: place + 1,
    Count: rows.filter((row) => String(optionOf(row)) === Name).length,
  }));
}

const boardHandlers: Handlers = Object.fromEntries(
  boards.flatMap((board): [string, Handler][] => [
    [`${board.handler}.ashx?action=Count`, (call) => optionsOf(board, rowsOf(board.side, call))],
    [
      `${board.handler}.ashx?action=List`,
      (call) => {
        const rows = rowsOf(board.side, call);
        // Some cards send an option's number, others its name.
        const wanted = call.query[board.level];
        const option = optionsOf(board, rows).find(
          ({ Name, index }) => Name === wanted || String(index) === wanted,
        );
        return page(
          rows.filter((row) => option && String(board.optionOf(row)) === option.Name),
          call.query,
        );
      },
    ],
  ]),
);

type Trend = 'RMBAmount_Up' | 'RMBAmount_Down';

/** Partners by one of their figures, as the criteria's days bound it: all of them, or those whose trade grows or shrinks. */
const ranking =
  (side: Side, trend?: Trend): Handler =>
  (call) => {
    const { sort } = call.query;
    const rows = rowsOf(side, call, criteriaOf(call.fields).StartBillDate);
    const figure = (row: Fields) => parseFloat(String(row[sort])) || 0;
    return page(
      rows
        .filter((row) => figure(row) > 0 && (!trend || Number(row[trend]) > 0))
        .sort((one, other) => figure(other) - figure(one)),
      call.query,
    );
  };

const rankings: Handlers = Object.fromEntries([
  ['cus/BangDan_ShengBang.ashx?action=List', ranking(sales, 'RMBAmount_Up')],
  ['cus/BangDan_JiangBang.ashx?action=List', ranking(sales, 'RMBAmount_Down')],
  ['sup/Sup_TongJi_RuKu.ashx?action=List', ranking(purchases)],
  ...['PaiHang', 'Sale'].flatMap((name) => [
    [`sup/Sup_TongJi_${name}Up.ashx?action=List`, ranking(purchases, 'RMBAmount_Up')],
    [`sup/Sup_TongJi_${name}Down.ashx?action=List`, ranking(purchases, 'RMBAmount_Down')],
  ]),
]);

// Complaints

/** Goods that came back have been complained about. */
function complaints(type: string, handler: string, { server, user }: Call) {
  const told = server.company.of(type, user).map(({ id, party, head }) => ({
    BillID: String(id),
    CompanyName: party.CompanyName,
    CreateTime: head.CreateTime,
    Content: `退货单 ${head.PENO}：${head.ReturnReason || head.Descr}`,
    Type: '质量问题',
    Files: '',
  }));
  const written = server.feedback
    .filter((one) => one.handler === handler)
    .map(({ BillID, CreateTime, fields, pictures }) => ({
      BillID: `new${BillID}`,
      CompanyName: server.company.get(fields.VendorID)?.party.CompanyName ?? '',
      CreateTime,
      Content: fields.Content,
      Type: fields.Type,
      // The app finds them below the folder of all uploads.
      Files: pictures.map((picture) => pathOf(picture).replace(/^\w+\//, '')).join(','),
    }));
  return [...written.reverse(), ...told];
}

const partyHandlers = (folder: 'cus' | 'sup', side: Side, returns: string): Handlers => {
  const file = `${folder}/${folder}`;
  return {
    [`${file}.ashx?action=List`]: list(side),
    [`${file}.ashx?action=View_Comm`]: (call) => knownBill(call, side.record).head,
    [`${file}.ashx?action=ViewUp`]: neighbour(side, -1),
    [`${file}.ashx?action=ViewDown`]: neighbour(side, 1),
    [`${file}_data.ashx?action=Line_RMBAmount`]: curves(side),
    [`${folder}/fenxi.ashx?action=Charts`]: charts(side),
    [`${folder}/fenxi.ashx?action=Count`]: keyFigures(side),
    [`${file}.ashx?action=List_FeedBack`]: (call) =>
      page(complaints(returns, `${file}.ashx`, call), call.query),
    [`${file}.ashx?action=View_FeedBack`]: (call) =>
      complaints(returns, `${file}.ashx`, call).find(({ BillID }) => BillID === call.query.BillID) ?? {},
  };
};

export const handlers: Handlers = {
  ...partyHandlers('cus', sales, 'XSTuiHuo'),
  ...partyHandlers('sup', purchases, 'TuiHuo'),
  'stock/select.ashx?action=Count': count,
  ...relatedLists,
  ...boardHandlers,
  ...rankings,
};
