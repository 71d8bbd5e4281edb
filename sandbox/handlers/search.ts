import { documentTypes } from '../engine/catalogue';
import { found, page } from '../engine/lists';
import type { Call, Handlers } from '../engine/server';

/** Handler of the global search → the type that it looks through. */
const searched = { stock_config: 'Stock_Config', stock_gyskc: 'Stock_Gys' };

/** Lines and records whose part number holds the text. */
function matches(type: string, call: Call) {
  const fields = { 'searchData[SearchTextID]': call.query.keys ?? '' };
  return found(type, {}, { ...call, fields }).flatMap(({ bill, lines }) =>
    lines.map((line) => ({ ...bill.head, ...line })),
  );
}

export const handlers: Handlers = Object.fromEntries(
  Object.entries(searched).flatMap(([name, type]) => {
    if (!documentTypes[type]) throw new Error(`The search looks for ${type}, which no file describes`);
    return [
      [`search/${name}.ashx?action=Count`, (call: Call) => ({ Count: String(matches(type, call).length) })],
      [`search/${name}.ashx?action=Main`, (call: Call) => page(matches(type, call), call.query)],
    ];
  }),
);
