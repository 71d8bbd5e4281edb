/*
 * Parts are sent out to a processor and come back through three documents: order, issue and
 * receipt. Each morning writes new orders, an approved order is copied to an issue, and the issue
 * to a receipt. Writing the receipt finishes both documents before it, and the order is reconciled
 * later. The shared state is handed on from one document to the next by hand.
 */
import { money, unitPrice } from '../company/money';
import { customers, processors, suppliers, tradingOn } from '../company/parties';
import { partsOf } from '../company/parts';
import { gross, net } from '../engine/amounts';
import type { DocumentType, DocumentTypes, Morning, Story, ToldBill } from '../engine/types';

/**
 * The three pages differ only in what they call the HasSentQty column, so that label is passed in.
 */
const processing = (quantity: string): Pick<DocumentType, 'totals' | 'columns'> => ({
  totals: { 加工总额: gross, 未税总额: net },
  columns:
    `ProductID KuWei SiYin PartNo Brand Pack DC Qty HasSentQty:${quantity} UPNoTax UPNoShowTax UPIncludeTax ` +
    'Amount SPQ DeliveryDate:完工期 COO Descr',
});

export const types: DocumentTypes = {
  JGDingDan: {
    ...processing('加工数量'),
    name: '加工订单',
    handler: 'factory/jgdingdan.ashx',
    prefix: 'JD',
    toggles: {
      nochuhuodan: '!issued',
      // An order stays issued after it is finished, so the second test is what takes it out of
      // this toggle.
      chuhuodan: ({ states }) => states.has('issued') && !states.has('finished'),
      ruku: 'finished',
      noduizhang: '!reconciled',
      duizhang: 'reconciled',
      gongxiang: 'shared',
      yesprint: 'printed',
      notprint: '!printed',
    },
    criteria: {
      // One fitting line is enough, and the dates are compared as they stand, without parsing.
      StartDeliveryDate: ({ lines }, date) => lines.some(({ DeliveryDate }) => DeliveryDate >= date),
      EndDeliveryDate: ({ lines }, date) => lines.some(({ DeliveryDate }) => DeliveryDate <= date),
    },
    approvals: { jgdingdan: { path: 'JGDingDan', by: ['admin', 'finance'] } },
  },
  JGChuKu: {
    ...processing('出库数量'),
    name: '加工出库',
    handler: 'factory/jgchuku.ashx',
    prefix: 'JC',
    toggles: { noruku: '!finished', ruku: 'finished', gongxiang: 'shared' },
  },
  JGRuKu: {
    ...processing('入库数量'),
    name: '加工入库',
    handler: 'factory/jgruku.ashx',
    prefix: 'JR',
    toggles: { gongxiang: 'shared' },
  },
};

const work = ['烧录程序', '编带', '贴标换包装', '真空烘烤', '剪脚成型'];

/** Parts are programmed, taped or labelled in lots of their own, before anybody has ordered them. */
export const morning: Morning = (office) => {
  const { random, day } = office;
  // Even days write one order, odd days two.
  for (let order = 0; order <= day % 2; order++) {
    const supplier = random.pick(tradingOn(suppliers, day));
    // A single fee holds for all lines of the order. The amount is reckoned from the unrounded fee
    // and not from the rounded unit price: 1,000 pieces at 0.05 make 1,000 × 0.05 × 1.13 = 56.50.
    const fee = random.between(0.01, 0.08);
    const lines = random.some(supplier.brands.flatMap(partsOf), random.whole(1, 3)).map((part) => {
      // An item needs a customer even when nobody has ordered it, so the first one fills the
      // place.
      const item = office.item(part, customers[0], supplier);
      const fields = {
        NewPartNo: part.PartNo,
        HasSentQty: item.qty,
        UPNoTax: unitPrice(fee),
        UPNoShowTax: unitPrice(fee),
        UPIncludeTax: unitPrice(fee * 1.13),
        Amount: money(item.qty * fee * 1.13),
        DeliveryDate: office.inDays(random.whole(3, 9)),
      };
      return { item, quantity: item.qty, fields };
    });
    // A chance that fails leaves `false` in the list, which is filtered out when the order is
    // written.
    const states = [random.chance(0.2) && 'shared', random.chance(0.6) && 'printed'];
    office.plan(0, () => {
      const party = random.pick(processors);
      office.write('JGDingDan', {
        party,
        lines,
        head: { Descr: random.pick(work), ShipTo_Address: party.address },
        states: states.filter((state) => state !== false),
      });
    });
  }
};

/**
 * The kind of work and the processor's address, which the issue and the receipt repeat from the
 * document before them.
 */
const takenOver = ({ head: { Descr, ShipTo_Address } }: ToldBill) => ({ Descr, ShipTo_Address });

export const story: Story = {
  'JGDingDan approved'(office, order) {
    office.plan(office.random.whole(0, 2), () => {
      const issue = office.copy('JGChuKu', order, { head: takenOver(order) });
      if (order.states.has('shared')) office.mark(issue, 'shared');
      office.mark(order, 'issued');
    });
  },
  'JGChuKu written'(office, issue) {
    office.plan(office.random.whole(1, 5), () => {
      const receipt = office.copy('JGRuKu', issue, { head: takenOver(issue) });
      if (issue.states.has('shared')) office.mark(receipt, 'shared');
      office.mark(issue, 'finished');
      // `after` leads back from the issue to its order. Both are finished together, and only then
      // is the reconciliation of the order planned, 5 to 20 on from here.
      office.mark(issue.after!, 'finished');
      office.plan(office.random.whole(5, 20), () => office.mark(issue.after!, 'reconciled'));
    });
  },
};
