import { documentTypes } from '../documents/catalogue';
import { criteriaOf, select } from '../documents/filter';
import type { Handlers } from './types';

const PAGE = 20;

function page<Row>(all: Row[], index = '1') {
  const start = (Math.max(1, Math.trunc(Number(index)) || 1) - 1) * PAGE;
  return { total: all.length, rows: all.slice(start, start + PAGE) };
}

/** List, lines and totals of every document type. */
export const listHandlers: Handlers = Object.fromEntries(
  Object.entries(documentTypes).flatMap(([billPage, type]) => {
    const { handler, totals } = type;
    const found: (call: Parameters<Handlers[string]>[0]) => ReturnType<typeof select> = ({
      server,
      user,
      fields,
    }) => select(type, server.company.of(billPage, user), criteriaOf(fields), user);
    const entries: [string, Handlers[string]][] = [
      [
        `${handler}?action=List`,
        (call) =>
          page(
            found(call).map(({ bill }) => bill.head),
            call.query.pageindex,
          ),
      ],
      [
        `${handler}?action=List_Detail`,
        (call) =>
          page(
            found(call).flatMap(({ bill, lines }) => lines.map((line) => ({ ...bill.head, ...line }))),
            call.query.pageindex,
          ),
      ],
      [
        `${handler}?action=Total`,
        (call) => {
          const bills = found(call).map(({ bill }) => bill);
          return Object.fromEntries(
            Object.entries(totals).map(([label, amount]) => [
              label,
              bills.reduce((sum, bill) => sum + amount(bill), 0).toFixed(2),
            ]),
          );
        },
      ],
    ];
    return entries;
  }),
);
