import { dateCode, TODAY, type Calendar } from '../company/calendar';
import { rates, unitPrice, type Currency } from '../company/money';
import type { Party } from '../company/parties';
import type { Part } from '../company/parts';
import { Random, seedOf } from '../company/random';
import { partners, staffOf, type Staff } from '../company/staff';
import { documentTypes, firstId, mornings, steps } from './catalogue';
import { headOf, houseOf, lineOf } from './forms';
import type { Fields, Item, ToldBill } from './types';

/** The document of this type that another one goes back to. */
export function originOf({ after }: ToldBill, page: string): ToldBill | undefined {
  return after && (after.page === page ? after : originOf(after, page));
}

function idsOf(party: Party) {
  const { company, letterhead, platform } = houseOf(party);
  return { CompanyID: company.id, TaiTouID: letterhead.id, PingTaiID: platform.id };
}

interface Line {
  item: Item;
  /** Pieces that the amounts count. */
  quantity: number;
  fields?: Fields;
}

interface Draft {
  party: Party;
  /** The document of the same deal that it follows from. */
  after?: ToldBill;
  lines: Line[];
  head?: Fields;
  sender?: Staff;
  /** What has happened to it from the start. */
  states?: string[];
}

/** Keeps the diary of the business year, and writes the documents that it tells of. */
export class Office {
  readonly bills: ToldBill[] = [];
  /** Chance of the step at hand. */
  random = new Random(0);
  /** The working day, and the part of it that has passed. */
  private now = 0;
  private agenda: { at: number; act: () => void }[][] = Array.from({ length: TODAY + 1 }, () => []);
  private counts = new Map<string, number>();

  constructor(private calendar: Calendar) {}

  get day() {
    return Math.floor(this.now);
  }

  /** "YYYY-MM-DD" */
  inDays = (days: number) => this.calendar.date(this.day + days);

  /** What would happen after the last day never does. */
  plan(inDays: number, act: () => void) {
    const { random } = this;
    const days = Math.max(0, Math.round(inDays));
    const at = days ? this.day + days + random.between(0, 0.8) : this.now + random.between(0.005, 0.06);
    const day = this.agenda[Math.floor(at)];
    if (!day) return;
    const place = day.findIndex((other) => other.at > at);
    day.splice(place < 0 ? day.length : place, 0, { at, act: () => this.with(random, act) });
  }

  work() {
    for (let day = 0; day <= TODAY; day++) {
      this.now = day;
      for (const [file, morning] of mornings) {
        this.with(new Random(seedOf(`${file} ${day}`)), () => morning(this));
      }
      for (let next = this.agenda[day].shift(); next; next = this.agenda[day].shift()) {
        this.now = next.at;
        next.act();
      }
    }
  }

  mark(bill: ToldBill, state: string) {
    if (bill.states.has(state)) return;
    bill.states.add(state);
    this.tell(bill, state);
  }

  /** Goods that a customer wants, and a supplier has. */
  item(part: Part, customer: Party, supplier: Party): Item {
    const { random, inDays } = this;
    const cost = (part.cost * random.between(0.94, 1.06)) / rates[supplier.currency];
    const made = inDays(-random.whole(20, 200));
    const margin = random.chance(0.04) ? random.between(0.95, 1) : random.between(1.08, 1.32);
    return {
      part,
      customer,
      supplier,
      cost: Number(unitPrice(cost)),
      price: Number(unitPrice((cost * rates[supplier.currency] * margin) / rates[customer.currency])),
      qty: part.SPQ * random.pick(part.cost > 5 ? [1, 1, 2, 3] : [1, 2, 4, 5, 10, 20]),
      made,
      DC: dateCode(made),
      MaterialNO: random.chance(0.4) ? `M${random.whole(10000, 99999)}` : '',
      partner: random.chance(0.04) ? random.pick(partners) : '',
      KuWei: `${random.pick(['A', 'B', 'C'])}-${random.whole(10, 28)}-${random.whole(1, 6)}`,
      due: inDays(random.whole(8, 15)),
      announced: 0,
      arrived: 0,
      requested: 0,
      sent: 0,
      lines: {},
    };
  }

  write(page: string, { party, after, lines, head, sender, states }: Draft): ToldBill {
    return this.file(page, {
      party,
      after,
      items: lines.map(({ item }) => item),
      lines: lines.map(({ item, quantity, fields }) =>
        Object.assign(
          lineOf(item, party, quantity, this.random),
          { id: this.newId(page), imageid: '0' },
          fields,
        ),
      ),
      head,
      sender,
      states: new Set(states),
    });
  }

  /** A document about the same goods, quantities and prices as the one that it follows from. */
  copy(
    page: string,
    from: ToldBill,
    {
      line,
      head,
      party = from.party,
    }: { line?: (line: Fields, item: Item, place: number) => Fields; head?: Fields; party?: Party } = {},
  ): ToldBill {
    const lines = from.lines.map((old, place) =>
      Object.assign(
        { ...old },
        { id: this.newId(page), imageid: '0' },
        line?.(old, from.items[place], place),
      ),
    );
    return this.file(page, { party, after: from, items: from.items, lines, head, sender: from.sender });
  }

  /** A document about money alone: its lines name no goods. */
  book(
    page: string,
    { party, after, lines, head }: Pick<Draft, 'party' | 'after' | 'head'> & { lines: Fields[] },
  ) {
    const rows = lines.map((line): Fields => ({ id: this.newId(page), imageid: '0', ...line }));
    return this.file(page, { party, after, items: [], lines: rows, head });
  }

  /** Something without lines, and with these fields alone. Partners bring the number that documents know them by. */
  record(
    page: string,
    party: Party,
    head: Fields,
    { id = this.newId(page), after }: { id?: number; after?: ToldBill } = {},
  ): ToldBill {
    const written = this.moment();
    return this.keep({
      page,
      id,
      written,
      party,
      owner: party.owner,
      house: idsOf(party),
      head: { id, BillID: id, PEDate: written.slice(0, 10), CreateTime: written, ...head },
      lines: [],
      items: [],
      states: new Set(),
      audits: [],
      deal: [],
      after,
    });
  }

  private with(random: Random, act: () => void) {
    const before = this.random;
    this.random = random;
    act();
    this.random = before;
  }

  private tell(bill: ToldBill, what: string) {
    for (const { name, act } of steps.get(`${bill.page} ${what}`) ?? []) {
      this.with(new Random(bill.id ^ seedOf(name)), () => act(this, bill));
    }
  }

  private newId = (page: string) => firstId(page) + this.count(`${page} id`);

  private count(what: string) {
    const count = (this.counts.get(what) ?? 0) + 1;
    this.counts.set(what, count);
    return count;
  }

  private file(
    page: string,
    {
      party,
      head,
      ...parts
    }: Pick<ToldBill, 'party' | 'after' | 'items' | 'lines' | 'sender'> &
      Partial<Pick<ToldBill, 'head' | 'states'>>,
  ): ToldBill {
    const written = this.moment();
    const id = this.newId(page);
    const bill: ToldBill = {
      page,
      id,
      written,
      party,
      owner: party.owner,
      house: idsOf(party),
      states: new Set(),
      audits: [],
      deal: parts.after?.deal ?? [],
      ...parts,
      head: Object.assign(
        headOf(page, party, parts.lines, written, this.random, head?.CurrencyID as Currency | undefined),
        { BillID: id, PENO: this.number(page, written) },
        head,
      ),
    };
    parts.items.forEach((item, place) => (item.lines[page] = parts.lines[place]));
    bill.deal.push(bill);
    return this.keep(bill);
  }

  private keep(bill: ToldBill) {
    this.count(bill.page);
    this.bills.push(bill);
    this.tell(bill, 'written');
    this.letApprove(bill);
    return bill;
  }

  /** Of a type's ten latest documents, every third still waits for its approvals. Most of what is refused is mended soon. */
  private letApprove(bill: ToldBill) {
    if (bill.states.has('draft')) return;
    const kinds = Object.entries(documentTypes[bill.page].approvals ?? {}).filter(
      ([, { of }]) => !of || of(bill),
    );
    const count = this.counts.get(bill.page)!;
    if (!kinds.length || (count % 3 === 0 && this.now > TODAY - (10 * this.now) / count)) return;
    const decide = (passed: boolean) => {
      const time = this.moment();
      const judged = passed ? kinds : kinds.slice(0, 1);
      bill.audits = judged.map(([key, { by }]) => ({
        key,
        by: this.random.pick(staffOf(...by)),
        time,
        passed,
      }));
      bill.states.delete('refused');
      this.mark(bill, passed ? 'approved' : 'refused');
    };
    const passed = this.random.chance(0.97);
    this.plan(this.random.chance(0.7) ? 0 : 1, () => {
      decide(passed);
      if (!passed && this.random.chance(0.85)) this.plan(this.random.whole(2, 6), () => decide(true));
    });
  }

  /** "YYYY-MM-DD HH:mm:ss" */
  moment() {
    const { opening, closing } = this.calendar.hoursOf(this.day);
    const seconds = Math.floor((opening + (closing - opening) * (this.now % 1)) * 3600);
    const clock = [seconds / 3600, (seconds / 60) % 60, seconds % 60];
    return `${this.calendar.date(this.day)} ${clock.map((part) => String(Math.floor(part)).padStart(2, '0')).join(':')}`;
  }

  private number(page: string, written: string) {
    const start = documentTypes[page].prefix + written.slice(2, 10).replaceAll('-', '');
    return start + String(this.count(start)).padStart(3, '0');
  }
}
