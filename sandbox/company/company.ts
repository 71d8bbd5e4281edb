import { documentTypes } from '../documents/catalogue';
import type { Bill } from '../documents/types';
import { calendar } from './calendar';
import type { Staff } from './staff';
import { tradeOfTheYear } from './trade';

/** The documents of the seeded company, newest first. */
export class Company {
  readonly bills = tradeOfTheYear(calendar()).reverse();

  /** The documents of one type that somebody may see. */
  of(page: string, reader: Staff): Bill[] {
    return this.bills.filter((bill) => bill.page === page && mayView(bill, reader));
  }

  find(page: string, id: string): Bill | undefined {
    return this.bills.find((bill) => bill.page === page && String(bill.id) === id);
  }

  newest = (page: string) => this.bills.find((bill) => bill.page === page)!;

  /** Documents that nobody has approved yet. */
  waiting = () =>
    this.bills.filter(({ page, states }) => documentTypes[page].approval && !states.has('approved'));
}

/** Salesmen see their own sales, buyers their own purchases; what the other side writes is open to them. */
export function mayView({ page, owner }: Bill, reader: Staff): boolean {
  const restricted = { bus: 'sale', pur: 'buy' }[reader.role as string];
  return restricted !== documentTypes[page].side || owner.id === reader.id;
}
