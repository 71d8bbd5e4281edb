/*
 * Sends received goods back to the supplier in two stages: an application for one line, then, once
 * it is approved, the return copied from it. An application starts from a small share of new
 * receipts, or from an approved sales return whose item came in on a receipt of the same deal. The
 * written return marks both the receipt and the bill it follows as returned, and notes the
 * quantity on the receipt's line. Some days later the return is locked and the bill before it is
 * marked received.
 */
import { gross, net } from '../../engine/amounts';
import { originOf, type Office } from '../../engine/office';
import type { DocumentTypes, Story, ToldBill } from '../../engine/types';
import { orderColumns } from './orders';
import { followUpToggles } from './qualityChecks';

const reasons = ['来料外观不良', '批号与订单不符', '数量短少，整批退回', '客户退货，原厂更换'];

export const types: DocumentTypes = {
  TuiHuoSQ: {
    name: '采购退货申请',
    handler: 'buy/tuihuosq.ashx',
    prefix: 'TS',
    side: 'buy',
    toggles: { ...followUpToggles, notuihuo: '!returned', tuihuo: 'returned' },
    columns: orderColumns,
    approvals: { tuihuosq: { path: 'TuiHuoSQ', by: ['admin', 'puradmin', 'finance'] } },
  },
  TuiHuo: {
    name: '采购退货',
    handler: 'buy/tuihuo.ashx',
    prefix: 'CT',
    side: 'buy',
    toggles: { islock: 'locked', isnolock: '!locked' },
    totals: { 退货总额: gross, 未税总额: net },
    columns: 'PartNo Brand Pack UPNoTax:单价 Qty:数量 Amount:金额',
  },
};

/** Asks the supplier to take back some pieces of a line. */
function apply(office: Office, receipt: ToldBill, place: number, quantity: number) {
  // The application holds just the item at `place`, which is why the later steps can read
  // `items[0]` and `lines[0]`.
  office.write('TuiHuoSQ', {
    party: receipt.party,
    after: receipt,
    lines: [{ item: receipt.items[place], quantity, fields: { Qty: quantity, ReceiveQty: quantity } }],
    head: { ReturnReason: office.random.pick(reasons) },
  });
}

export const story: Story = {
  'RuKu written'(office, receipt) {
    const { random } = office;
    if (!random.chance(0.03)) return;
    // Rounding up keeps at least one piece: 200 received at a share of 0.25 gives 50, and 3 at 0.1
    // gives 1 rather than 0.
    const quantity = Math.ceil(Number(receipt.lines[0].ReceiveQty) * random.between(0.1, 1));
    office.plan(random.whole(1, 10), () => apply(office, receipt, 0, quantity));
  },
  /** Half of what customers send back goes on to the supplier. */
  'XSTuiHuo approved'(office, back) {
    const [item] = back.items;
    // The item is matched by identity, so receipt and sales return must hold the same object, not
    // an equal copy.
    const receipt = back.deal.find(({ page, items }) => page === 'RuKu' && items.includes(item));
    if (!receipt || !office.random.chance(0.5)) return;
    const place = receipt.items.indexOf(item);
    office.plan(office.random.whole(1, 4), () => apply(office, receipt, place, Number(back.lines[0].Qty)));
  },
  'TuiHuoSQ approved'(office, application) {
    office.plan(office.random.whole(1, 3), () =>
      office.copy('TuiHuo', application, {
        head: { ReturnReason: application.head.ReturnReason, ReceiveDate: office.inDays(0) },
      }),
    );
  },
  'TuiHuo written'(office, back) {
    const receipt = originOf(back, 'RuKu')!;
    [receipt, back.after!].forEach((bill) => office.mark(bill, 'returned'));
    // Items and lines of a receipt run in parallel, so the item's index finds its line.
    receipt.lines[receipt.items.indexOf(back.items[0])].TuiHuoQty = back.lines[0].Qty;
    office.plan(office.random.whole(1, 60), () => {
      office.mark(back, 'locked');
      office.mark(back.after!, 'received');
    });
  },
};
