import { dateCode, later, TODAY, type Calendar } from '../company/calendar';
import { money, rates, unitPrice } from '../company/money';
import type { Party } from '../company/parties';
import type { Part } from '../company/parts';
import { Random, seedOf } from '../company/random';
import {
  companies,
  letterheads,
  partners,
  partnerUsers,
  platforms,
  staff,
  staffOf,
  type Staff,
} from '../company/staff';
import { documentTypes, firstId, mornings, steps } from './catalogue';
import type { Fields, Item, ToldBill } from './types';

const remarks = [
  '客户急用，请优先安排',
  '需原装正品，附出厂检验报告',
  '送货前请电话联系',
  '按客户标签要求重新贴标',
  '随货附送货单两份',
  '批号要求一年以内',
  '分两批交货，第二批待通知',
  '真空包装，防潮',
];
/** The document of this type that another one goes back to. */
export function originOf({ after }: ToldBill, page: string): ToldBill | undefined {
  return after && (after.page === page ? after : originOf(after, page));
}

const couriers = ['迅川速运', '联捷物流', '同城专送', '客户自提'];

const taxOf = (party: Party) => (party.currency === 'RMB' ? 13 : 0);

/** The own company that deals with a party, its letterhead and platform. */
function houseOf({ kind, source, currency }: Party) {
  const abroad = currency !== 'RMB';
  return {
    company: companies[abroad ? 1 : 0],
    letterhead: letterheads[abroad ? 1 : 0],
    platform: platforms[kind === 'cus' && source === '官网' ? 1 : 0],
    warehouse: abroad ? '香港仓' : '深圳仓',
  };
}

const idsOf = ({ company, letterhead, platform }: ReturnType<typeof houseOf>) => ({
  CompanyID: company.id,
  TaiTouID: letterhead.id,
  PingTaiID: platform.id,
});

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
      lines: lines.map(({ item, quantity, fields }) => this.lineOf(page, item, party, quantity, fields)),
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
    }: { line?: (line: Fields, item: Item) => Fields; head?: Fields; party?: Party } = {},
  ): ToldBill {
    const lines = from.lines.map((old, place) =>
      Object.assign({ ...old }, { id: this.newId(page), imageid: '0' }, line?.(old, from.items[place])),
    );
    return this.file(page, { party, after: from, items: from.items, lines, head, sender: from.sender });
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
      house: idsOf(houseOf(party)),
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

  /** The fields that lines of all types share; prices are those towards the document's party. */
  private lineOf(page: string, item: Item, party: Party, quantity: number, own: Fields = {}): Fields {
    const { part, customer, supplier, cost, price } = item;
    const tax = taxOf(party);
    const net = unitPrice(party.kind === 'cus' ? price : cost);
    const withTax = unitPrice(Number(net) * (1 + tax / 100));
    const costInRMB = cost * rates[supplier.currency];
    const priceInRMB = price * rates[customer.currency];
    const profit = money(quantity * (priceInRMB - costInRMB));
    const percent = `${(((priceInRMB - costInRMB) / priceInRMB) * 100).toFixed(2)}%`;
    // One literal, as thousands of these are written: spreading objects into each other takes ten times as long.
    const line: Fields = {
      id: this.newId(page),
      imageid: '0',
      ProductID: part.ProductID,
      PartNo: part.PartNo,
      Brand: part.Brand,
      Pack: part.Pack,
      Type: part.Type,
      DC: item.DC,
      COO: part.COO,
      SiYin: part.PartNo.replace(/[^A-Z0-9]/g, '').slice(0, 6),
      MaterialNO: item.MaterialNO,
      SPQ: part.SPQ,
      SPQLow: Math.max(1, Math.round(part.SPQ / 10)),
      Unit: 'PCS',
      NewOld: '全新原装',
      PartNoState: '量产',
      TechniqueData: part.Type,
      PartMemo2: item.made,
      WareHouse: houseOf(supplier).warehouse,
      KuWei: item.KuWei,
      Qty: item.qty,
      StockQty: quantity + this.random.whole(0, 4) * part.SPQ,
      realStockQty: this.random.whole(0, 6) * part.SPQ,
      NeedQty: 0,
      UPNoTax: net,
      UPNoShowTax: net,
      UPIncludeTax: withTax,
      RealUPNoTax: net,
      RealUPIncludeTax: withTax,
      Amount: money(quantity * Number(withTax)),
      InPrice: unitPrice(cost),
      InCurrencyID: supplier.currency,
      InExchangeRate: unitPrice(rates[supplier.currency]),
      InTax: taxOf(supplier),
      RMBProfit: profit,
      RMBProfitPercent: percent,
      RMBYuJiProfit: profit,
      RMBYuJiProfitPercent: percent,
      LowSalePrice: unitPrice(part.cost * 1.05),
      SuggestSalePrice: unitPrice(part.cost * 1.25),
      YongJinFenTanPrice: '0.0000',
      YongJinAmount: '0.00',
      IfYongJinFromMaterial: '否',
      YunFeiFenTanPrice: '0.0000',
      OtherFenTanPrice: '0.0000',
      FenRun: item.partner ? '30%' : '',
      HeHuo: item.partner,
      SalesOwnerID: customer.owner.name,
      InPurchaserID: supplier.owner.name,
      Stock_OwnerID_ShowText: supplier.owner.name,
      Stock_VendorID_ShowText: supplier.CompanyName,
      LT: this.random.pick(['现货', '3-5天', '1-2周']),
      DeliveryDate: item.due,
      ReplacePartNo: '',
      ReplaceBrand: '',
      CusPONO: '',
      VenPONO: '',
      XiaoShouNO: '',
      XiaoShouItem: '',
      Descr: this.random.chance(0.1) ? '卷带包装，勿拆封' : '',
      S1: '',
      S2: '',
      S3: '',
      S4: '',
      S5: '',
    };
    return Object.assign(line, own);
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
    const { lines, items } = parts;
    const { random } = this;
    const written = this.moment();
    const tax = taxOf(party);
    const house = houseOf(party);
    const courier = random.pick(couriers);
    const maker: Staff = random.chance(0.7) ? party.owner : random.pick(staff);
    const sum = lines.reduce((total, line) => total + Number(line.Amount), 0);
    const id = this.newId(page);
    const bill: ToldBill = {
      page,
      id,
      written,
      party,
      owner: party.owner,
      house: idsOf(house),
      states: new Set(),
      audits: [],
      deal: parts.after?.deal ?? [],
      ...parts,
      head: Object.assign(
        {
          BillID: id,
          PENO: this.number(page, written),
          PEDate: written.slice(0, 10),
          CreateTime: written,
          VendorID: party.id,
          CompanyName: party.CompanyName,
          CompanyName2: '',
          Types: '0',
          OwnerID: party.owner.name,
          OwnerID_text: party.owner.name,
          UserName: maker.name,
          UserId_text: maker.name,
          GenDanID_text: maker.name,
          CurrencyID: party.currency,
          ExchangeRate: unitPrice(rates[party.currency]),
          Tax: tax,
          Tax_text: tax ? '增值税13%' : '不开票0',
          SubTotalAddTax: money(sum),
          SubTotalNoTax: money((sum * 100) / (100 + tax)),
          PayAmount: money(sum),
          RMBPayAmount: money(sum * rates[party.currency]),
          PayMoneyDate: later(written, party.terms),
          PayMethod: party.terms ? `月结${party.terms}天` : '款到发货',
          DeliveryFeeBy_text: random.pick(['我方承担', '对方承担']),
          DeliveryAddress: courier === '客户自提' ? '自提' : '快递',
          KuaiDiCompanyID: courier,
          KuaiDiBillNO: '',
          ContactID: party.contacts[0].Contact,
          Address: party.address,
          TaiTouID_text: house.letterhead.company,
          PingTaiID_text: house.platform.company,
          Source: party.source,
          WareHouse: house.warehouse,
          ReceiveDate: '',
          VenPONO: '',
          HeHuoRen: lines.some((line) => line.HeHuo) ? random.pick(partnerUsers) : '',
          Descr: random.chance(0.35) ? random.pick(remarks) : '',
        },
        head,
      ),
    };
    items.forEach((item, place) => (item.lines[page] = lines[place]));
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

  /** Of a type's ten latest documents, every third still waits for its approval. */
  private letApprove(bill: ToldBill) {
    if (bill.states.has('draft')) return;
    const { approvals = {} } = documentTypes[bill.page];
    Object.entries(approvals).forEach(([key, { by, of }], place) => {
      if (of && !of(bill)) return;
      const count = this.counts.get(bill.page)!;
      const waits = count % 3 === 0 && this.now > TODAY - (10 * this.now) / count;
      const passed = this.random.chance(0.97);
      if (waits) return;
      this.plan(this.random.chance(0.7) ? 0 : 1, () => {
        bill.audits.push({ key, by: this.random.pick(staffOf(...by)), time: this.moment(), passed });
        if (place === 0) this.mark(bill, passed ? 'approved' : 'refused');
      });
    });
  }

  private moment() {
    const seconds = Math.floor((9 + 9 * (this.now % 1)) * 3600);
    const clock = [seconds / 3600, (seconds / 60) % 60, seconds % 60];
    return `${this.calendar.date(this.day)} ${clock.map((part) => String(Math.floor(part)).padStart(2, '0')).join(':')}`;
  }

  private number(page: string, written: string) {
    const start = documentTypes[page].prefix + written.slice(2, 10).replaceAll('-', '');
    return start + String(this.count(start)).padStart(3, '0');
  }
}
