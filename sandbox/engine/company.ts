import type { StoredFile } from '../archive';
import { calendar, now } from '../company/calendar';
import type { Staff } from '../company/staff';
import { documentTypes, firstId } from './catalogue';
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
class Copy implements Bill {
  page;
  id;
  written;
  party;
  owner;
  sender;
  house;
  private own: Partial<Bill> = {};

  constructor(
    private told: Bill,
    private others: Map<number, Bill>,
  ) {
    this.page = told.page;
    this.id = told.id;
    this.written = told.written;
    this.party = told.party;
    this.owner = told.owner;
    this.sender = told.sender;
    this.house = told.house;
  }

  get head() {
    return (this.own.head ??= { ...this.told.head });
  }

  get lines() {
    return (this.own.lines ??= this.told.lines.map((line) => ({ ...line })));
  }

  get states() {
    return (this.own.states ??= new Set(this.told.states));
  }

  get audits() {
    return (this.own.audits ??= [...this.told.audits]);
  }

  get deal() {
    return (this.own.deal ??= this.told.deal.map(({ id }) => this.others.get(id)!));
  }
}

/** The documents and records of the seeded company, newest first. */
export class Company {
  readonly bills: Bill[];
  /** What begins in the archive. */
  readonly files: StoredFile[];
  private byId = new Map<number, Bill>();
  /** Their ids aren't given again: their files are still in the archive. */
  private removed: Bill[] = [];

  constructor() {
    const { bills, files } = yearOf(now().slice(0, 10));
    this.files = [...files];
    this.bills = bills.map((bill) => new Copy(bill, this.byId));
    for (const bill of this.bills) this.byId.set(bill.id, bill);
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

  /** Writes a new record down. */
  add(page: string, about: Pick<Bill, 'party' | 'owner' | 'head'> & Partial<Bill>): Bill {
    const others = [...this.bills, ...this.removed].filter((bill) => bill.page === page);
    const id = Math.max(firstId(page), ...others.map((bill) => bill.id)) + 1;
    const written = now();
    const bill: Bill = {
      page,
      id,
      written,
      house: { CompanyID: about.owner.company, TaiTouID: 0, PingTaiID: 0 },
      lines: [],
      states: new Set(),
      audits: [],
      deal: [],
      ...about,
      head: { id, BillID: id, PEDate: written.slice(0, 10), CreateTime: written, ...about.head },
    };
    this.bills.unshift(bill);
    this.byId.set(id, bill);
    return bill;
  }

  remove(bill: Bill) {
    this.bills.splice(this.bills.indexOf(bill), 1);
    this.byId.delete(bill.id);
    this.removed.push(bill);
  }
}

/** Salesmen see their own sales, buyers their own purchases; what the other side writes is open to them. */
export function mayView({ page, owner }: Bill, reader: Staff): boolean {
  const restricted = { bus: 'sale', pur: 'buy' }[reader.role as string];
  return !restricted || restricted !== documentTypes[page].side || owner.id === reader.id;
}

/** The document that a request names, if the user may see it. */
export function billOf({ query, fields, server, user }: Call, page?: string): Bill | undefined {
  const { BillPage, id, BillID = id } = { ...fields, ...query };
  const bill = server.company.find(page ?? BillPage, BillID);
  return bill && mayView(bill, user) ? bill : undefined;
}

/** The same for whoever can't go on without it. */
export function knownBill(call: Call, page?: string): Bill {
  const bill = billOf(call, page);
  if (!bill) throw new Error('记录不存在，或无权查看');
  return bill;
}
