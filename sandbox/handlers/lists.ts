import { documentTypes } from '../documents/catalogue';
import { criteriaOf, select } from '../documents/filter';
import type { Call, Handlers } from './types';

const PAGE = 20;

function page<Row>(all: Row[], index = '1') {
  const start = (Math.max(1, Math.trunc(Number(index)) || 1) - 1) * PAGE;
  return { total: all.length, rows: all.slice(start, start + PAGE) };
}

/** Documents, lines and totals of one type, for the criteria of the request. */
function listsOf(billPage: string): Handlers {
  const type = documentTypes[billPage];
  const found = ({ server, user, fields }: Call) =>
    select(type, server.company.of(billPage, user), criteriaOf(fields), user);
  return {
    [`${type.handler}?action=List`]: (call) =>
      page(
        found(call).map(({ bill }) => bill.head),
        call.query.pageindex,
      ),
    [`${type.handler}?action=List_Detail`]: (call) =>
      page(
        found(call).flatMap(({ bill, lines }) => lines.map((line) => ({ ...bill.head, ...line }))),
        call.query.pageindex,
      ),
    [`${type.handler}?action=Total`]: (call) => {
      const bills = found(call);
      const total = (amount: (typeof type.totals)[string]) =>
        bills.reduce((sum, { bill }) => sum + amount(bill), 0).toFixed(2);
      return Object.fromEntries(Object.entries(type.totals).map(([label, amount]) => [label, total(amount)]));
    },
  };
}

export const listHandlers: Handlers = Object.assign({}, ...Object.keys(documentTypes).map(listsOf));
