/*
 * Plays a business year of trade day by day and gathers the documents it yields. startDeal gives a
 * deal its own random generator; plan and approve put further steps into the agenda, and work
 * carries them out in the order of the days. lineOf turns an item into the fields of a line, and
 * write wraps lines into a bill that joins both the office's list and its deal. Day, clock and
 * current generator are shared by all of these, so steps must run one after another.
 */
import { documentTypes } from '../documents/catalogue';
import type { Bill, Fields } from '../documents/types';
import { later, TODAY, type Calendar } from './calendar';
import { rates, type Party } from './parties';
import type { Part } from './parts';
import { randomness } from './random';
import { companies, letterheads, partnerUsers, platforms, staff, type Staff } from './staff';

/** What a customer has ordered, on its way through the house. */
export interface Item {
  part: Part;
  qty: number;
  customer: Party;
  supplier: Party;
  /** Prices without tax, each in its party's currency. */
  cost: number;
  price: number;
  DC: string;
  MaterialNO: string;
  partner: string;
  /** Promised to the customer for this date. */
  due: string;
  line: Fields;
  bought?: Fields;
  arrived: number;
  requested: number;
  sent: number;
}

export const money = (amount: number) => amount.toFixed(2);
export const unitPrice = (price: number) => price.toFixed(4);
const sum = (lines: Fields[], value: (line: Fields) => number) =>
  lines.reduce((total, line) => total + value(line), 0);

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
/**
 * Office.write compares the courier drawn with the last entry to tell collection by the customer
 * from delivery; the text must stay the same in both places.
 */
const couriers = ['迅川速运', '联捷物流', '同城专送', '客户自提'];

/**
 * In percent. A party that trades in RMB is taxed, while HKD, USD and EUR give 0.
 */
const taxOf = (party: Party) => (party.currency === 'RMB' ? 13 : 0);

/** Keeps the diary of the business year, and writes the documents that the deals need. */
export class Office {
  readonly bills: Bill[] = [];
  day = 0;
  /** Chance of the deal at hand. Each has its own, so that a new step in one leaves the others as they were. */
  random = randomness(0);
  /**
   * One list of steps for each working day, from 0 to TODAY inclusive, hence the extra place.
   */
  private agenda: (() => void)[][] = Array.from({ length: TODAY + 1 }, () => []);
  private numbers = new Map<string, number>();
  private seconds = 0;
  private lastId = 10_000;
  private deals = 14_217;

  constructor(private calendar: Calendar) {}

  get today() {
    return this.calendar.date(this.day);
  }

  inDays = (days: number) => this.calendar.date(this.day + days);

  newId = () => ++this.lastId;

  /** What is planned for the same day joins its end; what would come after the last day never happens. */
  plan(inDays: number, act: () => void) {
    // Held from the moment of planning: by the time the step runs, other deals may have replaced
    // this.random, and drawing from theirs would change both.
    const { random } = this;
    // A negative count is taken as today, because work doesn't visit a day again. Beyond TODAY
    // there is no list, and ?. drops the step.
    this.agenda[this.day + Math.max(0, Math.round(inDays))]?.push(() => {
      this.random = random;
      act();
    });
  }

  startDeal(act: () => void) {
    this.random = randomness(this.deals++);
    act();
  }

  work(morning: () => void) {
    for (; this.day <= TODAY; this.day++) {
      this.seconds = 0;
      morning();
      // for...of looks at the length anew at each round, so steps that a running step adds for
      // today are carried out too; a copy of the list would lose them.
      for (const act of this.agenda[this.day]) act();
    }
  }

  /** Goes on once the document has been approved. Some of what came in lately still waits for that. */
  approve(bill: Bill, then: () => void) {
    // Concerns the last three days, TODAY - 2 to TODAY: with a chance of 40% neither the approval
    // nor then ever comes. Earlier days make no draw here.
    if (this.day > TODAY - 3 && this.random.chance(0.4)) return;
    this.plan(this.random.chance(0.7) ? 0 : 1, () => {
      bill.states.add('approved');
      then();
    });
  }

  /** The fields that lines of all types share; prices are those towards the document's party. */
  lineOf(item: Item, party: Party, quantity: number, own: Fields = {}): Fields {
    const { part, customer, supplier } = item;
    const tax = taxOf(party);
    const net = party.kind === 'cus' ? item.price : item.cost;
    // Rounded to four decimals before it is multiplied, so that Amount agrees with the unit price
    // shown: 1.2345 at 13% gives 1.3950, and 1000 pieces come to 1395.00.
    const withTax = Number(unitPrice(net * (1 + tax / 100)));
    // Cost and price may be in different currencies, so both are turned into RMB, without tax,
    // before they are compared. A cost of 1 USD is 7.15; sold at 10 RMB, 100 pieces yield 285.00,
    // which is 28.50% of the price.
    const costInRMB = item.cost * rates[supplier.currency];
    const priceInRMB = item.price * rates[customer.currency];
    const profit = money(quantity * (priceInRMB - costInRMB));
    const percent = `${(((priceInRMB - costInRMB) / priceInRMB) * 100).toFixed(2)}%`;
    // own comes last and replaces fields of the same name, but their random draws have been made
    // by then, so later draws stay as they are. Qty is item.qty, while Amount, stock and profit go
    // by quantity.
    return {
      id: this.newId(),
      imageid: '0',
      ProductID: `P${part.PartNo.length}${part.Brand.slice(0, 2).toUpperCase()}${Math.round(part.cost * 1e4)}`,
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
      PartMemo2: later(this.today, -this.random.whole(60, 400)),
      WareHouse: supplier.currency === 'RMB' ? '深圳仓' : '香港仓',
      KuWei: `${this.random.pick(['A', 'B', 'C'])}-${this.random.whole(10, 28)}-${this.random.whole(1, 6)}`,
      Qty: item.qty,
      StockQty: quantity + this.random.whole(0, 4) * part.SPQ,
      realStockQty: this.random.whole(0, 6) * part.SPQ,
      NeedQty: 0,
      UPNoTax: unitPrice(net),
      UPNoShowTax: unitPrice(withTax / (1 + tax / 100)),
      UPIncludeTax: unitPrice(withTax),
      RealUPNoTax: unitPrice(net),
      RealUPIncludeTax: unitPrice(withTax),
      Amount: money(quantity * withTax),
      InPrice: unitPrice(item.cost),
      InCurrencyID: supplier.currency,
      InExchangeRate: unitPrice(rates[supplier.currency]),
      InTax: taxOf(supplier),
      RMBProfit: profit,
      RMBProfitPercent: percent,
      RMBYuJiProfit: profit,
      RMBYuJiProfitPercent: percent,
      LowSalePrice: unitPrice(part.cost * 1.05),
      SuggestSalePrice: unitPrice(part.cost * 1.25),
      YongJinFenTanPrice: unitPrice(0),
      YongJinAmount: money(0),
      IfYongJinFromMaterial: '否',
      YunFeiFenTanPrice: unitPrice(0),
      OtherFenTanPrice: unitPrice(0),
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
      ...own,
    };
  }

  write(page: string, party: Party, lines: Fields[], deal: Bill[], own: Fields = {}): Bill {
    const written = this.moment();
    const tax = taxOf(party);
    const abroad = party.currency !== 'RMB';
    const [company, letterhead] = abroad ? [companies[1], letterheads[1]] : [companies[0], letterheads[0]];
    const platform = party.kind === 'cus' && party.source === '官网' ? platforms[1] : platforms[0];
    const courier = this.random.pick(couriers);
    const maker: Staff = this.random.chance(0.7) ? party.owner : this.random.pick(staff);
    const id = this.newId();
    const bill: Bill = {
      page,
      id,
      written,
      party,
      owner: party.owner,
      house: { CompanyID: company.id, TaiTouID: letterhead.id, PingTaiID: platform.id },
      lines,
      states: new Set(),
      deal,
      head: {
        BillID: id,
        PENO: this.number(page),
        PEDate: written.slice(0, 10),
        VendorID: party.id,
        CompanyName: party.CompanyName,
        CompanyName2: '',
        Types: '0',
        OwnerID: party.owner.name,
        OwnerID_text: party.owner.name,
        UserId_text: maker.name,
        GenDanID_text: maker.name,
        CurrencyID: party.currency,
        ExchangeRate: unitPrice(rates[party.currency]),
        Tax: tax,
        Tax_text: tax ? '增值税13%' : '不开票0',
        SubTotalAddTax: money(sum(lines, (line) => Number(line.Amount))),
        SubTotalNoTax: money(sum(lines, (line) => (Number(line.Amount) * 100) / (100 + tax))),
        PayMoneyDate: later(written, party.terms),
        PayMethod: party.terms ? `月结${party.terms}天` : '款到发货',
        DeliveryFeeBy_text: this.random.pick(['我方承担', '对方承担']),
        DeliveryAddress: courier === '客户自提' ? '自提' : '快递',
        KuaiDiCompanyID: courier,
        KuaiDiBillNO: '',
        ContactID: party.contacts[0].Contact,
        Address: party.address,
        TaiTouID_text: letterhead.company,
        PingTaiID_text: platform.company,
        Source: party.source,
        WareHouse: abroad ? '香港仓' : '深圳仓',
        ReceiveDate: '',
        VenPONO: '',
        HeHuoRen: lines.some((line) => line.HeHuo) ? this.random.pick(partnerUsers) : '',
        Descr: this.random.chance(0.35) ? this.random.pick(remarks) : '',
        ...own,
      },
    };
    this.bills.push(bill);
    // The bill keeps this array itself, not a copy, so it also sees documents written to the deal
    // later. The array holds the bill in turn, a circle that JSON.stringify can't follow.
    deal.push(bill);
    return bill;
  }

  /**
   * Each document moves the clock on by a random step, so times rise within a day: 4000 seconds
   * after nine read 10:06:40. work sets the seconds back to 0 every morning.
   */
  private moment() {
    this.seconds += this.random.whole(90, 1100);
    const clock = [
      9 + Math.floor(this.seconds / 3600),
      Math.floor(this.seconds / 60) % 60,
      this.seconds % 60,
    ];
    return `${this.today} ${clock.map((part) => String(part).padStart(2, '0')).join(':')}`;
  }

  /**
   * Counts from 001 per prefix and day: on 2025-03-07 the second number ends in 250307002. Types
   * with the same prefix share a count, which keeps their numbers apart.
   */
  private number(page: string) {
    const start = documentTypes[page].prefix + this.today.replaceAll('-', '').slice(2);
    const count = (this.numbers.get(start) ?? 0) + 1;
    this.numbers.set(start, count);
    return start + String(count).padStart(3, '0');
  }
}
