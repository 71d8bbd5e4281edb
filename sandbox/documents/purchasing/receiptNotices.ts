/*
 * An approved purchase order is announced in one or two notices, which are written after a
 * delivery time. An approved notice is soon collected, and that event sets off the receipt, the
 * quality check and the customs declaration elsewhere. The receipt, once written, marks its notice
 * as received. Each item remembers how much of it was announced, so that a second notice holds
 * just the rest.
 */
import { forwarder, isNear } from '../../company/parties';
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
    columns:
      'ProductID KuWei Type PartNo Brand Pack DC ReceiveQty:申请入库量 Qty ReceiveQtyed TuiHuoQty SiYin ' +
      'TechniqueData NewOld PartNoState SalesOwnerID COO Descr CaiGouDDNO CaiGouDDItem VenPONO UPNoTax:单价 ' +
      'Amount:金额',
    approvals: { rukutz: { path: 'RuKuTZ', by: ['admin', 'puradmin', 'finance'] } },
  },
};

/** Announces what is still to come until this share of the order is there. */
function announce(office: Office, order: ToldBill, share: number) {
  const { PENO: CaiGouDDNO, VenPONO } = order.head;
  const lines = order.items.map((item, place) => {
    // For 15 pieces, a share of 0.5 announces 8, as 7.5 is rounded up; a share of 1 then announces
    // 15 − 8 = 7.
    const quantity = Math.ceil(item.qty * share) - item.announced;
    const fields = {
      ReceiveQty: quantity,
      ReceiveQtyed: item.announced,
      TuiHuoQty: 0,
      ...{ CaiGouDDNO, CaiGouDDItem: place + 1, VenPONO },
    };
    // Raised only after the fields are built, because ReceiveQtyed has to show what was announced
    // before this notice.
    item.announced += quantity;
    return { item, quantity, fields };
  });
  // What comes from abroad is fetched where the forwarder has brought it.
  const isAbroad = order.party.area === '海外';
  // The receipts' toggles look for 送货上门 and 闪送 in exactly this spelling.
  const ways = isAbroad
    ? ['自提']
    : isNear(order.party)
      ? ['快递', '自提', '送货上门', '闪送']
      : ['快递', '送货上门'];
  const DeliveryAddress = office.random.pick(ways);
  office.write('RuKuTZ', {
    party: order.party,
    after: order,
    lines,
    head: { DeliveryAddress, VenPONO, ...(isAbroad && { Address: forwarder.address }) },
  });
}

export const story: Story = {
  'CaiGouDD approved'(office, order) {
    const { random } = office;
    // What is bought for stock takes its time.
    const late = !originOf(order, 'XiaoShou') || random.chance(0.07);
    const delivery = late ? random.whole(20, 45) : random.whole(1, 8);
    // About one order in eight comes in two halves. The second notice is planned later than the
    // first, since it counts on the first having raised `announced`.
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
