import { gross, net } from '../../engine/amounts';
import { originOf } from '../../engine/office';
import type { DocumentTypes, Story } from '../../engine/types';

const reasons = ['来料外观不良', '批号与订单不符', '数量短少，整批退回', '客户退货，原厂更换'];

export const types: DocumentTypes = {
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

export const story: Story = {
  /** Half of what customers send back goes on to the supplier. */
  'XSTuiHuo approved'(office, back) {
    const { random } = office;
    const [item] = back.items;
    const receipt = back.deal.find(({ page, items }) => page === 'RuKu' && items.includes(item));
    if (!receipt || !random.chance(0.6)) return;
    const quantity = Number(back.lines[0].Qty);
    office.plan(random.whole(1, 4), () => {
      office.write('TuiHuo', {
        party: receipt.party,
        after: receipt,
        lines: [{ item, quantity, fields: { Qty: quantity, ReceiveQty: quantity } }],
        head: { ReturnReason: random.pick(reasons), ReceiveDate: office.inDays(0) },
      });
    });
  },
  'TuiHuo written'(office, back) {
    const receipt = originOf(back, 'RuKu')!;
    office.mark(receipt, 'returned');
    receipt.lines[receipt.items.indexOf(back.items[0])].TuiHuoQty = back.lines[0].Qty;
    office.plan(office.random.whole(1, 60), () => office.mark(back, 'locked'));
  },
};
