import { now } from '../company/calendar';
import { money } from '../company/money';
import { gross, profit } from './amounts';
import type { Company } from './company';
import { spanOf, type Period, type Span } from './periods';
import { sum } from './trade';
import type { Bill, Fields } from './types';

export const within =
  ({ from, until }: Span) =>
  ({ head }: Bill) =>
    String(head.PEDate) >= from && String(head.PEDate) < until;

/** The period that holds today, or the one so many before. */
export const span = (period: Period, back = 0) => spanOf(period, now().slice(0, 10), back);

/** The last so many periods, today's last. */
export const latest = (count: number, period: Period): Span[] =>
  Array.from({ length: count }, (_, place) => span(period, count - 1 - place));

export const partiesIn = (bills: Bill[]) => new Set(bills.map(({ party }) => party.id)).size;

/** Partners with whom goods have changed hands for the first time in a span. The books don't tell of older ones. */
export function newParties(company: Company, page: string, { from, until }: Span): Set<number> {
  const first = new Map<number, string>();
  // The newest come first.
  for (const bill of company.bills)
    if (bill.page === page) first.set(bill.party.id, String(bill.head.PEDate));
  return new Set(
    [...first].flatMap(([id, date]) => {
      const isWon = company.get(String(id))!.party.won > 0;
      return isWon && date >= from && date < until ? [id] : [];
    }),
  );
}

/** Documents or lines that belong together, the largest amount first. */
export function ranked<Entry>(
  entries: Entry[],
  keyOf: (entry: Entry) => string | number,
  amount: (entry: Entry) => number,
): Entry[][] {
  const groups = new Map<string | number, Entry[]>();
  for (const entry of entries) {
    const key = keyOf(entry);
    if (!groups.get(key)?.push(entry)) groups.set(key, [entry]);
  }
  const whole = (group: Entry[]) => group.reduce((all, entry) => all + amount(entry), 0);
  return [...groups.values()]
    .map((group) => ({ group, sum: whole(group) }))
    .sort((one, other) => other.sum - one.sum)
    .map(({ group }) => group);
}

/** What a group of documents comes to. */
export const worth = (bills: Bill[], amount = 'RMBAmount'): Fields => ({
  [amount]: money(sum(bills, gross)),
  RMBTotalProfit: money(sum(bills, profit)),
  Count: bills.length,
});
