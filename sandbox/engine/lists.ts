import { documentTypes } from './catalogue';
import { criteriaOf, select } from './criteria';
import type { Call, Handler } from './server';
import type { Bill, Fields } from './types';

const PAGE = 20;

/** One page of what a list has found. */
export function page<Found, Row = Found>(
  all: Found[],
  { pageindex, pagesize }: Record<string, string>,
  rowOf: (found: Found) => Row = (found) => found as unknown as Row,
) {
  const size = Number(pagesize) || PAGE;
  const start = (Math.max(1, Math.trunc(Number(pageindex)) || 1) - 1) * size;
  return { total: all.length, rows: all.slice(start, start + size).map(rowOf) };
}

export interface ListOptions {
  /** Only these documents of the type. */
  of?: (bill: Bill, call: Call) => boolean;
  /** Only these of their lines. */
  line?: (line: Fields, call: Call) => boolean;
  /** What a row has besides the document's fields. */
  row?: (bill: Bill, line?: Fields) => Fields;
}

/** The documents that a request asks for, each with its fitting lines. */
export const found = (type: string, { of = () => true }: ListOptions, call: Call) => {
  const bills = call.server.company.of(type, call.user).filter((bill) => of(bill, call));
  return select(documentTypes[type], bills, criteriaOf(call.fields), call.user);
};

/** Answers with the documents of a type that the criteria ask for. */
export const documentList =
  (type: string, options: ListOptions = {}): Handler =>
  (call) =>
    page(found(type, options, call), call.query, ({ bill }) => ({ ...bill.head, ...options.row?.(bill) }));

/** Answers with their lines. */
export const lineList =
  (type: string, options: ListOptions = {}): Handler =>
  (call) =>
    page(
      found(type, options, call).flatMap(({ bill, lines }) =>
        lines.filter((line) => options.line?.(line, call) ?? true).map((line) => ({ bill, line })),
      ),
      call.query,
      ({ bill, line }) => ({ ...bill.head, ...line, ...options.row?.(bill, line) }),
    );

/** Answers with sums over them, label by label. */
export const totals =
  (type: string, options: ListOptions & { amounts?: Record<string, (bill: Bill) => number> } = {}): Handler =>
  (call) => {
    const { amounts = documentTypes[type].totals ?? {} } = options;
    const bills = found(type, options, call);
    const sum = (amount: (bill: Bill) => number) =>
      bills.reduce((total, { bill }) => total + amount(bill), 0).toFixed(2);
    return Object.fromEntries(Object.entries(amounts).map(([label, amount]) => [label, sum(amount)]));
  };
