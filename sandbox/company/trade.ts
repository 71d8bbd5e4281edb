/*
 * Simulates a year of trade and returns the documents it leaves behind. Each step writes a
 * document and plans the next as a callback some days ahead: sell writes XiaoShou, buy CaiGouDD,
 * receive RuKu, request ChuHuo, ship ChuHuoDan and takeBack XSTuiHuo. The steps share the Item
 * objects of an order, whose counters say how far the goods have come, and order.deal, through
 * which later steps find earlier documents. The counters keep to sent ≤ requested ≤ arrived ≤ qty,
 * so each must be raised in its own step.
 */
import type { Bill, Fields, State } from '../documents/types';
import { TODAY, type Calendar } from './calendar';
import { Office, unitPrice, type Item } from './office';
import { customers, rates, suppliers, type Party } from './parties';
import { partsOf, type Part } from './parts';
import { partners, staffOf } from './staff';

/**
 * One year of trade, told day by day: an order is bought for, the goods arrive, are asked for, shipped, invoiced, paid
 * for and sometimes sent back. What would happen after today hasn't happened, so that the newest documents are open.
 */
export function tradeOfTheYear(calendar: Calendar): Bill[] {
  // All chance comes from office.random, so adding, dropping or reordering a draw changes what is
  // drawn after it.
  const office = new Office(calendar);
  // States form a set, so marking a bill twice does no harm.
  const mark = (bill: Bill, state: State) => bill.states.add(state);

  function itemOf(part: Part, customer: Party, supplier: Party): Item {
    // The usual price in RMB, varied by up to 6 % and converted to the supplier's currency: at a
    // rate of 7, RMB 7.00 becomes 1.00.
    const cost = (part.cost * office.random.between(0.94, 1.06)) / rates[supplier.currency];
    // About one item in 25 is sold at cost or up to 5 % below; the others earn 8 to 32 %.
    const margin = office.random.chance(0.04)
      ? office.random.between(0.95, 1)
      : office.random.between(1.08, 1.32);
    // The price goes back through RMB into the customer's currency, starting from the unrounded
    // cost. The quantity is a multiple of the SPQ, with small factors for dear parts:
    // MDX32H743ZIT6 comes in 360, 720 or 1080.
    return {
      part,
      customer,
      supplier,
      cost: Number(unitPrice(cost)),
      price: Number(unitPrice((cost * rates[supplier.currency] * margin) / rates[customer.currency])),
      qty: part.SPQ * office.random.pick(part.cost > 5 ? [1, 1, 2, 3] : [1, 2, 4, 5, 10, 20]),
      DC: `${office.inDays(-office.random.whole(20, 120)).slice(2, 4)}${office.random.whole(10, 52)}`,
      MaterialNO: office.random.chance(0.4) ? `M${office.random.whole(10000, 99999)}` : '',
      partner: office.random.chance(0.04) ? office.random.pick(partners) : '',
      due: office.inDays(office.random.whole(8, 15)),
      line: {},
      arrived: 0,
      requested: 0,
      sent: 0,
    };
  }

  function sell() {
    const customer = office.random.pick(customers);
    const number = `PO${office.random.whole(100000, 999999)}`;
    const items = office.random.some(customer.brands, office.random.chance(0.6) ? 1 : 2).flatMap((brand) => {
      // One supplier is picked per brand, so two brands may end up with the same one. Each brand
      // of a customer needs at least one supplier, otherwise itemOf fails on an undefined party.
      const supplier = office.random.pick(suppliers.filter((one) => one.brands.includes(brand)));
      return office.random
        .some(partsOf(brand), office.random.whole(1, 3))
        .map((part) => itemOf(part, customer, supplier));
    });
    // The item keeps hold of its order line, because buy and ship later update NeedQty and
    // HasSentQty on it.
    items.forEach((item) => {
      item.line = office.lineOf(item, customer, item.qty, {
        HasSentQty: 0,
        NeedQty: item.qty,
        CusPONO: number,
      });
    });
    // The empty list starts a new deal; the documents that follow from this order are given
    // order.deal instead.
    const order = office.write(
      'XiaoShou',
      customer,
      items.map(({ line }) => line),
      [],
      { VenPONO: number },
    );
    office.approve(order, () => {
      if (customer.terms === 0) office.plan(1, () => mark(order, 'depositPaid'));
      // One purchase per supplier, however many of the items it delivers.
      new Set(items.map(({ supplier }) => supplier)).forEach((supplier) => {
        const wanted = items.filter((item) => item.supplier === supplier);
        office.plan(office.random.whole(0, 1), () => buy(order, items, wanted));
      });
    });
  }

  function buy(order: Bill, items: Item[], wanted: Item[]) {
    const { supplier } = wanted[0];
    // Remembered on the item so that receive can raise ReceiveQty on the purchase line.
    const lines = wanted.map(
      (item) => (item.bought = office.lineOf(item, supplier, item.qty, { ReceiveQty: 0 })),
    );
    wanted.forEach((item) => (item.line.NeedQty = 0));
    const purchase = office.write('CaiGouDD', supplier, lines, order.deal, {
      VenPONO: `SO-${office.random.whole(10000, 99999)}`,
    });
    office.approve(purchase, () => {
      if (supplier.terms === 0) {
        mark(purchase, 'paymentRequested');
        office.plan(1, () => mark(purchase, 'depositPaid'));
      }
      // About 7 % of the deliveries take 20 to 45 days instead of 2 to 9, which is how purchases
      // come to be overdue.
      const delivery = office.random.chance(0.07) ? office.random.whole(20, 45) : office.random.whole(2, 9);
      // Some purchases arrive in two halves. The second is planned at least two days after the
      // first, since it takes in whatever is still missing.
      if (office.random.chance(0.12)) {
        office.plan(delivery, () => receive(purchase, order, items, wanted, 0.5));
        office.plan(delivery + office.random.whole(2, 6), () => receive(purchase, order, items, wanted, 1));
      } else office.plan(delivery, () => receive(purchase, order, items, wanted, 1));
    });
  }

  /** Takes in what is missing until this share of the order is there. */
  function receive(purchase: Bill, order: Bill, items: Item[], wanted: Item[], share: number) {
    const lines = wanted.map((item) => {
      // For 2500 pieces, a share of 0.5 takes in 1250, and the later share of 1 takes 2500 - 1250
      // = 1250.
      const quantity = Math.ceil(item.qty * share) - item.arrived;
      // Built before the counter is raised, so that ReceiveQtyed shows only what earlier receipts
      // brought.
      const line = office.lineOf(item, item.supplier, quantity, {
        ReceiveQtyed: item.arrived,
        ReceiveQty: quantity,
        TuiHuoQty: 0,
        VenPONO: purchase.head.VenPONO,
      });
      item.arrived += quantity;
      item.bought!.ReceiveQty = item.arrived;
      return line;
    });
    const receipt = office.write('RuKu', purchase.party, lines, order.deal, {
      VenPONO: purchase.head.VenPONO,
      ReceiveDate: office.today,
    });
    if (share === 1) mark(purchase, 'received');
    office.plan(office.random.whole(5, 20), () => mark(receipt, 'reconciled'));
    // Terms of 35 become 25 days of the plan.
    const due = (purchase.party.terms * 5) / 7;
    office.plan(due - 5, () => mark(purchase, 'paymentRequested'));
    office.plan(due + office.random.whole(0, 8), () => mark(receipt, 'paid'));

    // Looks at all items of the order, not just this purchase, as other suppliers may still owe
    // theirs.
    const complete = items.every((item) => item.arrived === item.qty);
    order.states.delete('partlyArrived');
    mark(order, complete ? 'arrived' : 'partlyArrived');
    // An incomplete order is shipped ahead in about 30 % of the cases; otherwise the goods wait
    // for a later receipt. The receipt that completes the order always leads to a request.
    if (complete || office.random.chance(0.3))
      office.plan(office.random.whole(0, 1), () => request(order, items));
  }

  function request(order: Bill, items: Item[]) {
    const ready = items.filter((item) => item.arrived > item.requested);
    // Two receipts can each plan a request, and the first to run may already have taken
    // everything.
    if (!ready.length) return;
    // The quantities are fixed now, because more goods may arrive before ship runs.
    const parcels = ready.map((item) => ({ item, quantity: item.arrived - item.requested }));
    const lines = parcels.map(({ item, quantity }) =>
      office.lineOf(item, item.customer, quantity, {
        HasSentQtyed: item.requested,
        HasSentQty: quantity,
        TuiHuoQty: 0,
        CusPONO: order.head.VenPONO,
        XiaoShouNO: order.head.PENO,
        XiaoShouItem: items.indexOf(item) + 1,
      }),
    );
    // Raised at once rather than on approval, so that a request made in between doesn't ask for
    // the same goods again. The lines above still needed the old value.
    parcels.forEach(({ item, quantity }) => (item.requested += quantity));
    const asked = office.write('ChuHuo', order.party, lines, order.deal, { VenPONO: order.head.VenPONO });
    asked.sender = office.random.pick(staffOf('houqin'));
    office.approve(asked, () => {
      mark(asked, 'prepared');
      office.plan(office.random.whole(0, 1), () => ship(asked, order, items, parcels));
    });
  }

  function ship(asked: Bill, order: Bill, items: Item[], parcels: { item: Item; quantity: number }[]) {
    const lines = parcels.map(({ item, quantity }) => {
      item.sent += quantity;
      // The order line shows the total so far, the shipment line only this parcel.
      item.line.HasSentQty = item.sent;
      return office.lineOf(item, item.customer, quantity, {
        HasSentQty: quantity,
        CusPONO: order.head.VenPONO,
      });
    });
    if (office.random.chance(0.03)) {
      const gift = {
        UPNoTax: '0.0000',
        UPIncludeTax: '0.0000',
        RMBProfit: '0.00',
        Descr: '赠送样品，不计金额',
      };
      // A copy of the first line with an id of its own and its prices cleared. The ten free pieces
      // don't count towards item.sent.
      lines.push({ ...lines[0], id: office.newId(), HasSentQty: 10, Amount: '', ...gift });
    }
    // A few are sent for another company, which the document then shows in the customer's place.
    const behalf: Fields = office.random.chance(0.03)
      ? { Types: '2', CompanyName2: office.random.pick(customers).CompanyName }
      : {};
    const shipment = office.write('ChuHuoDan', order.party, lines, order.deal, {
      ...behalf,
      VenPONO: order.head.VenPONO,
      KuaiDiBillNO: `YD${office.random.whole(1e9, 9e9)}`,
    });
    shipment.sender = asked.sender;
    mark(asked, 'shipped');
    // Removed first, so that an order is never partly and fully shipped at once.
    order.states.delete('partlyShipped');
    mark(order, items.every((item) => item.sent === item.qty) ? 'shipped' : 'partlyShipped');
    order.deal.filter(({ page }) => page === 'RuKu').forEach((receipt) => mark(receipt, 'shipped'));

    if (order.states.has('depositPaid')) mark(shipment, 'depositPaid');
    office.plan((order.party.terms * 5) / 7 + office.random.whole(0, 12), () => mark(shipment, 'paid'));
    if (shipment.head.Tax) office.plan(office.random.whole(0, 15), () => mark(shipment, 'invoiced'));
    if (office.random.chance(0.05))
      office.plan(office.random.whole(3, 15), () => takeBack(shipment, order, parcels[0].item));
  }

  function takeBack(shipment: Bill, order: Bill, item: Item) {
    // Between 5 and 40 % of the ordered quantity, so 125 to 1000 of 2500. That stays below even a
    // parcel holding half the order.
    const quantity = Math.max(1, Math.round(item.qty * office.random.between(0.05, 0.4)));
    const line = office.lineOf(item, item.customer, quantity, { Qty: quantity, HasSentQty: quantity });
    const back = office.write('XSTuiHuo', order.party, [line], order.deal, {
      ReceiveDate: office.today,
      Descr: office.random.pick(['包装破损，客户拒收', '型号发错，退回更换', '上机测试不良', '客户订单取消']),
    });
    [shipment, order].forEach((bill) => mark(bill, 'returned'));
    // Half of it goes on to the supplier.
    const receipt = order.deal.find(
      ({ page, lines }) => page === 'RuKu' && lines.some(({ PartNo }) => PartNo === item.part.PartNo),
    );
    if (receipt && office.random.chance(0.5)) {
      mark(receipt, 'returned');
      // The line is sure to exist, since the receipt was chosen for having this PartNo.
      receipt.lines.find(({ PartNo }) => PartNo === item.part.PartNo)!.TuiHuoQty = quantity;
    }
    office.approve(back, () => office.plan(office.random.whole(1, 4), () => mark(back, 'locked')));
  }

  /** The stock of a year: a line for each part and delivery. */
  function stockUp() {
    const [supplier] = suppliers;
    const parts = supplier.brands.flatMap(partsOf);
    const lines = Array.from({ length: 200 }, (_, place) => {
      // No sale stands behind these lines, but itemOf needs a customer to work out a price.
      const item = itemOf(parts[place % parts.length], customers[0], supplier);
      item.due = office.inDays(20 + 10 * Math.floor(place / parts.length));
      return office.lineOf(item, supplier, item.qty, { ReceiveQty: 0 });
    });
    const order = office.write('CaiGouDD', supplier, lines, [], { Descr: '年度备货，分批交货' });
    // Nothing is planned on approval, so this purchase is never received.
    office.approve(order, () => undefined);
  }

  office.plan(TODAY - 15, stockUp);
  office.work(() => {
    // One to three new orders a day, so two on day 4, and six on each of the last three days to
    // leave plenty of fresh documents.
    for (let orders = office.day > TODAY - 3 ? 6 : 1 + (office.day % 3); orders > 0; orders--) {
      office.startDeal(sell);
    }
  });

  // Done after the last day, when it is settled what was received. The first line stands for the
  // whole purchase; in the yearly stock order it is among the earliest due.
  office.bills
    .filter(({ page, states }) => page === 'CaiGouDD' && !states.has('received'))
    .filter(({ lines }) => lines[0].DeliveryDate < calendar.date(TODAY))
    .forEach((purchase) => mark(purchase, 'overdue'));
  return office.bills;
}
