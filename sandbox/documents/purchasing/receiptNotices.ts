import { gross, net } from '../../engine/amounts';
import { originOf, type Office } from '../../engine/office';
import type { DocumentTypes, Story, ToldBill } from '../../engine/types';

export const types: DocumentTypes = {
  RuKuTZ: {
    name: '入库通知单',
    handler: 'buy/rukutz.ashx',
    prefix: 'TZ',
    side: 'buy',
    toggles: {
      nonahuo: '!collected',
      nahuo: 'collected',
      noruku: '!received',
      ruku: 'received',
      shansong: ({ head }) => head.DeliveryAddress === '闪送',
    },
    totals: { 含税总额: gross, 未税总额: net },
    columns: 'PartNo Brand Pack UPNoTax:单价 Qty:数量 Amount:金额',
    approvals: { rukutz: { path: 'RuKuTZ', by: ['admin', 'puradmin', 'finance'] } },
  },
};

/** Announces what is still to come until this share of the order is there. */
function announce(office: Office, order: ToldBill, share: number) {
  const lines = order.items.map((item) => {
    const quantity = Math.ceil(item.qty * share) - item.announced;
    item.announced += quantity;
    return { item, quantity, fields: { Qty: quantity, ReceiveQty: quantity } };
  });
  const DeliveryAddress = office.random.pick(['快递', '自提', '送货上门', '闪送']);
  office.write('RuKuTZ', {
    party: order.party,
    after: order,
    lines,
    head: { DeliveryAddress, VenPONO: order.head.VenPONO },
  });
}

export const story: Story = {
  'CaiGouDD approved'(office, order) {
    const { random } = office;
    // What is bought for stock takes its time.
    const late = !originOf(order, 'XiaoShou') || random.chance(0.07);
    const delivery = late ? random.whole(20, 45) : random.whole(1, 8);
    if (random.chance(0.12)) {
      office.plan(delivery, () => announce(office, order, 0.5));
      office.plan(delivery + random.whole(2, 6), () => announce(office, order, 1));
    } else office.plan(delivery, () => announce(office, order, 1));
  },
  'RuKuTZ approved'(office, notice) {
    office.plan(office.random.whole(0, 1), () => office.mark(notice, 'collected'));
  },
  'RuKu written': (office, { after }) => office.mark(after!, 'received'),
};
