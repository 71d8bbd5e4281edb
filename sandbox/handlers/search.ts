import { criteriaOf } from '../engine/criteria';
import { found, page, type ListOptions } from '../engine/lists';
import type { Call, Handlers } from '../engine/server';
import { purchases, sales, type Side } from '../engine/trade';
import type { Fields } from '../engine/types';
import { partners } from './parties';
import { stockRows } from './stock';

/** Handler of the global search → the type that it looks through. */
const searched = {
  stock: 'Stock',
  xiaoshou: 'XiaoShou',
  chuhuodan: 'ChuHuoDan',
  enquiry: 'Enquiry',
  caigoudd: 'CaiGouDD',
  ruku: 'RuKu',
  venquote: 'VenQuote',
  cus: 'CusList',
  sup: 'SupList',
  stock_config: 'Stock_Config',
  stock_gyskc: 'Stock_Gys',
};

const sides: Record<string, Side> = { CusList: sales, SupList: purchases };

/** What the app's own lists find by the text, so that counts and lists agree. */
const criteria = (type: string, keys: string): Record<string, string> =>
  type.startsWith('Stock') ? { SearchTextID: keys } : { DetailField: 'PartNo', DetailFieldValue: keys };

const optionsOf = (type: string, call: Call): ListOptions | undefined =>
  type === 'Stock' ? stockRows : type in sides ? partners(sides[type], call) : undefined;

function matches(type: string, call: Call) {
  const asked = type in sides ? {} : criteria(type, call.query.keys ?? '');
  const fields = Object.fromEntries(Object.entries(asked).map(([key, text]) => [`searchData[${key}]`, text]));
  const options = optionsOf(type, call) ?? {};
  return found(type, options, { ...call, fields }).flatMap(({ bill, lines }) =>
    (lines.length ? lines : [{}]).map((line): Fields => ({
      ...bill.head,
      ...line,
      ...options.row?.(bill),
      id: bill.id,
    })),
  );
}

/** How often each part has been asked for in these days, the most wanted first. */
function hotParts({ server, fields }: Call): { PartNo: string; Count: string }[] {
  const { StartBillDate = '', EndBillDate = '9999' } = criteriaOf(fields);
  const counts = new Map<string, number>();
  for (const { page: type, head, lines } of server.company.bills) {
    if (type !== 'Enquiry' || head.PEDate < StartBillDate || head.PEDate > EndBillDate) continue;
    for (const { PartNo } of lines) counts.set(String(PartNo), (counts.get(String(PartNo)) ?? 0) + 1);
  }
  return [...counts]
    .sort(([, a], [, b]) => b - a)
    .map(([PartNo, count]) => ({ PartNo, Count: String(count) }));
}

/** A preview shows the leading rows; these two have no other list, and come page by page. */
const paged = ['stock_config', 'stock_gyskc'];

export const handlers: Handlers = {
  ...Object.fromEntries(
    Object.entries(searched).flatMap(([name, type]) => [
      [`search/${name}.ashx?action=Count`, (call: Call) => ({ Count: String(matches(type, call).length) })],
      [
        `search/${name}.ashx?action=Main`,
        (call: Call) =>
          page(matches(type, call), { pagesize: paged.includes(name) ? '' : '5', ...call.query }),
      ],
    ]),
  ),
  'search/home.ashx?action=Hot': (call) => ({ rows: hotParts(call).slice(0, 10) }),
  'data/search/paihang.ashx?action=List': (call) => page(hotParts(call), call.query),
};
