import type { StoredFile } from '../archive';
import { calendar, now } from '../company/calendar';
import type { Staff } from '../company/staff';
import { documentTypes } from './catalogue';
import { Office } from './office';
import { paperworkOf } from './paperwork';
import type { Call } from './server';
import type { Bill } from './types';

interface Year {
  date: string;
  bills: Bill[];
  files: StoredFile[];
}

let year: Year | undefined;

/** Told once a day; every company begins with it. */
function yearOf(date: string): Year {
  if (year?.date === date) return year;
  const office = new Office(calendar());
  office.work();
  const bills = office.bills.reverse();
  return (year = { date, bills, files: paperworkOf(bills) });
}

/** Shares what never changes with the told document. The rest is copied when somebody looks at it: resets are quick. */
function copyOf(told: Bill, others: (bill: Bill) => Bill): Bill {
  const { page, id, written, party, owner, sender, house } = told;
  const own: Partial<Bill> = {};
  return {
    ...{ page, id, written, party, owner, sender, house },
    get head() {
      return (own.head ??= { ...told.head });
    },
    get lines() {
      return (own.lines ??= told.lines.map((line) => ({ ...line })));
    },
    get states() {
      return (own.states ??= new Set(told.states));
    },
    get audits() {
      return (own.audits ??= [...told.audits]);
    },
    get deal() {
      return (own.deal ??= told.deal.map(others));
    },
  };
}

/** The documents and records of the seeded company, newest first. */
export class Company {
  readonly bills: Bill[];
  /** What begins in the archive. */
  readonly files: StoredFile[];
  private byId: Map<number, Bill>;

  constructor() {
    const { bills, files } = yearOf(now().slice(0, 10));
    this.files = [...files];
    this.bills = bills.map((bill) => copyOf(bill, ({ id }) => this.byId.get(id)!));
    this.byId = new Map(this.bills.map((bill) => [bill.id, bill]));
  }

  /** The documents of one type that somebody may see. */
  of(page: string, reader: Staff): Bill[] {
    return this.bills.filter((bill) => bill.page === page && mayView(bill, reader));
  }

  get = (id: string) => this.byId.get(Number(id));

  find(page: string, id: string): Bill | undefined {
    const bill = this.get(id);
    return bill && [bill.page, ...(documentTypes[bill.page].opensAs ?? [])].includes(page) ? bill : undefined;
  }

  newest = (page: string) => this.bills.find((bill) => bill.page === page)!;

  add(bill: Bill) {
    this.bills.unshift(bill);
    this.byId.set(bill.id, bill);
  }
}

/** Salesmen see their own sales, buyers their own purchases; what the other side writes is open to them. */
export function mayView({ page, owner }: Bill, reader: Staff): boolean {
  const restricted = { bus: 'sale', pur: 'buy' }[reader.role as string];
  return restricted !== documentTypes[page].side || owner.id === reader.id;
}

/** The document that a request names, if the user may see it. */
export function billOf({ query, fields, server, user }: Call): Bill | undefined {
  const { BillPage, id, BillID = id } = { ...fields, ...query };
  const bill = server.company.find(BillPage, BillID);
  return bill && mayView(bill, user) ? bill : undefined;
}
