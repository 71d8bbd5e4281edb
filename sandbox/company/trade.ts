import { documentTypes } from '../documents/catalogue';
import type { Bill, Fields, State } from '../documents/types';
import { later, TODAY, type Calendar } from './calendar';
import { customers, rates, suppliers, type Party } from './parties';
import { partsOf, type Part } from './parts';
import { randomness } from './random';
import {
  companies,
  letterheads,
  partners,
  partnerUsers,
  platforms,
  staff,
  staffOf,
  type Staff,
} from './staff';

/** What a customer has ordered, on its way through the house. */
interface Item {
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

const money = (amount: number) => amount.toFixed(2);
const unitPrice = (price: number) => price.toFixed(4);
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
const couriers = ['迅川速运', '联捷物流', '同城专送', '客户自提'];

/**
 * One year of trade, told day by day: an order is bought for, the goods arrive, are asked for, shipped, invoiced, paid
 * for and sometimes sent back. What would happen after today hasn't happened, so that the newest documents are open.
 */
export function tradeOfTheYear(calendar: Calendar): Bill[] {
  const bills: Bill[] = [];
  const agenda: (() => void)[][] = Array.from({ length: TODAY + 1 }, () => []);
  const numbers = new Map<string, number>();
  let day = 0;
  let seconds = 0;
  let nextId = 10_001;
  let deals = 14_217;
  // Each deal has its own chance, so that a new step in one leaves the others as they were.
  let random = randomness(deals);

  function plan(inDays: number, act: () => void) {
    const own = random;
    agenda[day + Math.max(0, Math.round(inDays))]?.push(() => {
      random = own;
      act();
    });
  }
  const mark = (bill: Bill, state: State) => bill.states.add(state);
  const remark = () => (random.chance(0.35) ? random.pick(remarks) : '');

  function moment() {
    seconds += random.whole(90, 1100);
    const clock = [9 + Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
    return `${calendar.date(day)} ${clock.map((part) => String(part).padStart(2, '0')).join(':')}`;
  }

  function documentNumber(page: string) {
    const start = documentTypes[page].prefix + calendar.date(day).replaceAll('-', '').slice(2);
    const count = (numbers.get(start) ?? 0) + 1;
    numbers.set(start, count);
    return start + String(count).padStart(3, '0');
  }

  const taxOf = (party: Party) => (party.currency === 'RMB' ? 13 : 0);

  /** The fields that lines of all types share; prices are those towards the document's party. */
  function lineOf(item: Item, party: Party, quantity: number, own: Fields = {}): Fields {
    const { part, customer, supplier } = item;
    const tax = taxOf(party);
    const net = party.kind === 'cus' ? item.price : item.cost;
    const withTax = Number(unitPrice(net * (1 + tax / 100)));
    const costInRMB = item.cost * rates[supplier.currency];
    const priceInRMB = item.price * rates[customer.currency];
    const profit = money(quantity * (priceInRMB - costInRMB));
    const percent = `${(((priceInRMB - costInRMB) / priceInRMB) * 100).toFixed(2)}%`;
    return {
      id: nextId++,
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
      PartMemo2: later(calendar.date(day), -random.whole(60, 400)),
      WareHouse: supplier.currency === 'RMB' ? '深圳仓' : '香港仓',
      KuWei: `${random.pick(['A', 'B', 'C'])}-${random.whole(10, 28)}-${random.whole(1, 6)}`,
      Qty: item.qty,
      StockQty: quantity + random.whole(0, 4) * part.SPQ,
      realStockQty: random.whole(0, 6) * part.SPQ,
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
      LT: random.pick(['现货', '3-5天', '1-2周']),
      DeliveryDate: item.due,
      ReplacePartNo: '',
      ReplaceBrand: '',
      CusPONO: '',
      VenPONO: '',
      XiaoShouNO: '',
      XiaoShouItem: '',
      Descr: random.chance(0.1) ? '卷带包装，勿拆封' : '',
      S1: '',
      S2: '',
      S3: '',
      S4: '',
      S5: '',
      ...own,
    };
  }

  function write(page: string, party: Party, lines: Fields[], deal: Bill[], own: Fields = {}): Bill {
    const written = moment();
    const tax = taxOf(party);
    const abroad = party.currency !== 'RMB';
    const [company, letterhead] = abroad ? [companies[1], letterheads[1]] : [companies[0], letterheads[0]];
    const platform = party.kind === 'cus' && party.source === '官网' ? platforms[1] : platforms[0];
    const courier = random.pick(couriers);
    const maker: Staff = random.chance(0.7) ? party.owner : random.pick(staff);
    const id = nextId++;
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
        PENO: documentNumber(page),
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
        DeliveryFeeBy_text: random.pick(['我方承担', '对方承担']),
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
        HeHuoRen: lines.some((line) => line.HeHuo) ? random.pick(partnerUsers) : '',
        Descr: remark(),
        ...own,
      },
    };
    bills.push(bill);
    deal.push(bill);
    return bill;
  }

  /** Goes on once the document has been approved. Some of what came in lately still waits for that. */
  function approve(bill: Bill, then: () => void) {
    if (day > TODAY - 3 && random.chance(0.4)) return;
    plan(random.chance(0.7) ? 0 : 1, () => {
      mark(bill, 'approved');
      then();
    });
  }

  function sell() {
    random = randomness(deals++);
    const customer = random.pick(customers);
    const number = `PO${random.whole(100000, 999999)}`;
    const items = random.some(customer.brands, random.chance(0.6) ? 1 : 2).flatMap((brand) => {
      const supplier = random.pick(suppliers.filter((one) => one.brands.includes(brand)));
      return random.some(partsOf(brand), random.whole(1, 3)).map((part): Item => {
        const cost = (part.cost * random.between(0.94, 1.06)) / rates[supplier.currency];
        const margin = random.chance(0.04) ? random.between(0.95, 1) : random.between(1.08, 1.32);
        return {
          part,
          customer,
          supplier,
          cost: Number(unitPrice(cost)),
          price: Number(unitPrice((cost * rates[supplier.currency] * margin) / rates[customer.currency])),
          qty: part.SPQ * random.pick(part.cost > 5 ? [1, 1, 2, 3] : [1, 2, 4, 5, 10, 20]),
          DC: `${calendar.date(Math.max(0, day - random.whole(20, 120))).slice(2, 4)}${random.whole(10, 52)}`,
          MaterialNO: random.chance(0.4) ? `M${random.whole(10000, 99999)}` : '',
          partner: random.chance(0.04) ? random.pick(partners) : '',
          due: calendar.date(day + random.whole(8, 15)),
          line: {},
          arrived: 0,
          requested: 0,
          sent: 0,
        };
      });
    });
    items.forEach((item) => {
      item.line = lineOf(item, customer, item.qty, { HasSentQty: 0, NeedQty: item.qty, CusPONO: number });
    });
    const order = write(
      'XiaoShou',
      customer,
      items.map(({ line }) => line),
      [],
      { VenPONO: number },
    );
    approve(order, () => {
      if (customer.terms === 0) plan(1, () => mark(order, 'depositPaid'));
      new Set(items.map(({ supplier }) => supplier)).forEach((supplier) => {
        const wanted = items.filter((item) => item.supplier === supplier);
        plan(random.whole(0, 1), () => buy(order, items, wanted));
      });
    });
  }

  function buy(order: Bill, items: Item[], wanted: Item[]) {
    const { supplier } = wanted[0];
    const lines = wanted.map((item) => (item.bought = lineOf(item, supplier, item.qty, { ReceiveQty: 0 })));
    wanted.forEach((item) => (item.line.NeedQty = 0));
    const purchase = write('CaiGouDD', supplier, lines, order.deal, {
      VenPONO: `SO-${random.whole(10000, 99999)}`,
    });
    approve(purchase, () => {
      if (supplier.terms === 0) {
        mark(purchase, 'paymentRequested');
        plan(1, () => mark(purchase, 'depositPaid'));
      }
      const delivery = random.chance(0.07) ? random.whole(20, 45) : random.whole(2, 9);
      if (random.chance(0.12)) {
        plan(delivery, () => receive(purchase, order, items, wanted, 0.5));
        plan(delivery + random.whole(2, 6), () => receive(purchase, order, items, wanted, 1));
      } else plan(delivery, () => receive(purchase, order, items, wanted, 1));
    });
  }

  /** Takes in what is missing until this share of the order is there. */
  function receive(purchase: Bill, order: Bill, items: Item[], wanted: Item[], share: number) {
    const lines = wanted.map((item) => {
      const quantity = Math.ceil(item.qty * share) - item.arrived;
      const line = lineOf(item, item.supplier, quantity, {
        ReceiveQtyed: item.arrived,
        ReceiveQty: quantity,
        TuiHuoQty: 0,
        VenPONO: purchase.head.VenPONO,
      });
      item.arrived += quantity;
      item.bought!.ReceiveQty = item.arrived;
      return line;
    });
    const receipt = write('RuKu', purchase.party, lines, order.deal, {
      VenPONO: purchase.head.VenPONO,
      ReceiveDate: calendar.date(day),
    });
    if (share === 1) mark(purchase, 'received');
    plan(random.whole(5, 20), () => mark(receipt, 'reconciled'));
    const due = (purchase.party.terms * 5) / 7;
    plan(due - 5, () => mark(purchase, 'paymentRequested'));
    plan(due + random.whole(0, 8), () => mark(receipt, 'paid'));

    const complete = items.every((item) => item.arrived === item.qty);
    order.states.delete('partlyArrived');
    mark(order, complete ? 'arrived' : 'partlyArrived');
    if (complete || random.chance(0.3)) plan(random.whole(0, 1), () => request(order, items));
  }

  function request(order: Bill, items: Item[]) {
    const ready = items.filter((item) => item.arrived > item.requested);
    if (!ready.length) return;
    const parcels = ready.map((item) => ({ item, quantity: item.arrived - item.requested }));
    const lines = parcels.map(({ item, quantity }) =>
      lineOf(item, item.customer, quantity, {
        HasSentQtyed: item.requested,
        HasSentQty: quantity,
        TuiHuoQty: 0,
        CusPONO: order.head.VenPONO,
        XiaoShouNO: order.head.PENO,
        XiaoShouItem: items.indexOf(item) + 1,
      }),
    );
    parcels.forEach(({ item, quantity }) => (item.requested += quantity));
    const asked = write('ChuHuo', order.party, lines, order.deal, { VenPONO: order.head.VenPONO });
    asked.sender = random.pick(staffOf('houqin'));
    approve(asked, () => {
      mark(asked, 'prepared');
      plan(random.whole(0, 1), () => ship(asked, order, items, parcels));
    });
  }

  function ship(asked: Bill, order: Bill, items: Item[], parcels: { item: Item; quantity: number }[]) {
    const lines = parcels.map(({ item, quantity }) => {
      item.sent += quantity;
      item.line.HasSentQty = item.sent;
      return lineOf(item, item.customer, quantity, { HasSentQty: quantity, CusPONO: order.head.VenPONO });
    });
    if (random.chance(0.03)) {
      const gift = {
        UPNoTax: '0.0000',
        UPIncludeTax: '0.0000',
        RMBProfit: '0.00',
        Descr: '赠送样品，不计金额',
      };
      lines.push({ ...lines[0], id: nextId++, HasSentQty: 10, Amount: '', ...gift });
    }
    // A few are sent for another company, which the document then shows in the customer's place.
    const behalf: Fields = random.chance(0.03)
      ? { Types: '2', CompanyName2: random.pick(customers).CompanyName }
      : {};
    const shipment = write('ChuHuoDan', order.party, lines, order.deal, {
      ...behalf,
      VenPONO: order.head.VenPONO,
      KuaiDiBillNO: `YD${random.whole(1e9, 9e9)}`,
    });
    shipment.sender = asked.sender;
    mark(asked, 'shipped');
    order.states.delete('partlyShipped');
    mark(order, items.every((item) => item.sent === item.qty) ? 'shipped' : 'partlyShipped');
    order.deal.filter(({ page }) => page === 'RuKu').forEach((receipt) => mark(receipt, 'shipped'));

    if (order.states.has('depositPaid')) mark(shipment, 'depositPaid');
    plan((order.party.terms * 5) / 7 + random.whole(0, 12), () => mark(shipment, 'paid'));
    if (shipment.head.Tax) plan(random.whole(0, 15), () => mark(shipment, 'invoiced'));
    if (random.chance(0.05)) plan(random.whole(3, 15), () => takeBack(shipment, order, parcels[0].item));
  }

  function takeBack(shipment: Bill, order: Bill, item: Item) {
    const quantity = Math.max(1, Math.round(item.qty * random.between(0.05, 0.4)));
    const line = lineOf(item, item.customer, quantity, { Qty: quantity, HasSentQty: quantity });
    const back = write('XSTuiHuo', order.party, [line], order.deal, {
      ReceiveDate: calendar.date(day),
      Descr: random.pick(['包装破损，客户拒收', '型号发错，退回更换', '上机测试不良', '客户订单取消']),
    });
    [shipment, order].forEach((bill) => mark(bill, 'returned'));
    // Half of it goes on to the supplier.
    const receipt = order.deal.find(
      ({ page, lines }) => page === 'RuKu' && lines.some(({ PartNo }) => PartNo === item.part.PartNo),
    );
    if (receipt && random.chance(0.5)) {
      mark(receipt, 'returned');
      receipt.lines.find(({ PartNo }) => PartNo === item.part.PartNo)!.TuiHuoQty = quantity;
    }
    approve(back, () => plan(random.whole(1, 4), () => mark(back, 'locked')));
  }

  for (; day <= TODAY; day++) {
    seconds = 0;
    for (let orders = day > TODAY - 3 ? 6 : 1 + (day % 3); orders > 0; orders--) sell();
    // What is planned for the same day joins the end of this list.
    for (const act of agenda[day]) act();
  }

  bills
    .filter(({ page, states }) => page === 'CaiGouDD' && !states.has('received'))
    .filter(({ lines }) => lines[0].DeliveryDate < calendar.date(TODAY))
    .forEach((purchase) => mark(purchase, 'overdue'));
  return bills;
}
