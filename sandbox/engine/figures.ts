import { later, now } from '../company/calendar';
import { money } from '../company/money';
import { gross, profit } from './amounts';
import type { Company } from './company';
import type { Bill, Fields } from './types';

export type Period = 'Day' | 'Week' | 'Month';

/** A date, and the first one that no longer belongs to it. */
type Span = [from: string, before: string];

const monthOf = (date: string, months = 0) => {
  const [year, month] = date.split('-').map(Number);
  return new Date(Date.UTC(year, month - 1 + months, 1)).toISOString().slice(0, 10);
};

/** The period that holds today, and the one before it. */
export function spansOf(period: Period): { current: Span; last: Span } {
  const today = now().slice(0, 10);
  if (period === 'Month') {
    const [last, current, next] = [-1, 0, 1].map((months) => monthOf(today, months));
    return { current: [current, next], last: [last, current] };
  }
  const days = period === 'Day' ? 1 : 7;
  const weekday = (new Date(today).getUTCDay() + 6) % 7;
  const start = period === 'Day' ? today : later(today, -weekday);
  return { current: [start, later(start, days)], last: [later(start, -days), start] };
}

export const within =
  ([from, before]: Span) =>
  ({ head }: Bill) =>
    String(head.PEDate) >= from && String(head.PEDate) < before;

/** The last so many days or months, this one last, each with its name. */
export const lastDays = (count: number): { name: string; span: Span }[] =>
  Array.from({ length: count }, (_, place) => {
    const name = later(now(), place - count + 1);
    return { name, span: [name, later(name, 1)] };
  });
export const lastMonths = (count: number): { name: string; span: Span }[] =>
  Array.from({ length: count }, (_, place) => {
    const months = place - count + 1;
    return {
      name: monthOf(now(), months).slice(0, 7),
      span: [monthOf(now(), months), monthOf(now(), months + 1)],
    };
  });

export const total = (bills: Bill[], amount: (bill: Bill) => number) =>
  bills.reduce((sum, bill) => sum + amount(bill), 0);
export const partiesIn = (bills: Bill[]) => new Set(bills.map(({ party }) => party.id)).size;

/** Partners whose first goods have changed hands in the last 300 days. */
export function newParties({ bills }: Company, page: string): Set<number> {
  const first = new Map<number, string>();
  // The newest come first.
  for (const bill of bills) if (bill.page === page) first.set(bill.party.id, bill.written);
  const since = later(now(), -300);
  return new Set([...first].flatMap(([id, date]) => (date >= since ? [id] : [])));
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
  const sum = (group: Entry[]) => group.reduce((all, entry) => all + amount(entry), 0);
  return [...groups.values()]
    .map((group) => ({ group, sum: sum(group) }))
    .sort((one, other) => other.sum - one.sum)
    .map(({ group }) => group);
}

/** What a group of documents comes to. */
export const worth = (bills: Bill[], amount = 'RMBAmount'): Fields => ({
  [amount]: money(total(bills, gross)),
  RMBTotalProfit: money(total(bills, profit)),
  Count: bills.length,
});
