import { gross, net, without } from '../../engine/amounts';
import { originOf, type Office } from '../../engine/office';
import type { DocumentTypes, Story, ToldBill } from '../../engine/types';

export const types: DocumentTypes = {
  RuKu: {
    name: '入库单',
    handler: 'buy/ruku.ashx',
    prefix: 'RK',
    side: 'buy',
    toggles: {
      noduizhang: '!reconciled',
      duizhang: 'reconciled',
      nofukuan: '!paid',
      fukuan: 'paid',
      notuihuo: '!returned',
      istuihuo: 'returned',
      nochuhuodan: '!shipped',
      chuhuodan: 'shipped',
    },
    totals: { 含税总额: gross, 未税总额: net, 未付金额: without('paid') },
    columns:
      'ProductID KuWei MaterialNO SiYin Type PartNo Brand Pack DC ReceiveQtyed ReceiveQty:入库数量 TuiHuoQty ' +
      'UPNoTax UPNoShowTax UPIncludeTax Amount HeHuo SPQ SPQLow YongJinFenTanPrice YongJinAmount TechniqueData ' +
      'NewOld PartNoState COO Descr FenRun S1 S2 S3 S4 S5 PartMemo2 LowSalePrice SuggestSalePrice VenPONO ' +
      'SalesOwnerID Unit',
  },
};

/** Takes in what is missing until this share of the order is there. */
function receive(office: Office, order: ToldBill, share: number) {
  const missing = order.items.map((item) => ({ item, quantity: Math.ceil(item.qty * share) - item.arrived }));
  const lines = missing.map(({ item, quantity }) => ({
    item,
    quantity,
    fields: {
      ReceiveQtyed: item.arrived,
      ReceiveQty: quantity,
      TuiHuoQty: 0,
      VenPONO: order.head.VenPONO,
    },
  }));
  for (const { item, quantity } of missing) item.arrived += quantity;
  const head = { VenPONO: order.head.VenPONO, ReceiveDate: office.inDays(0) };
  office.write('RuKu', { party: order.party, after: order, lines, head });
}

export const story: Story = {
  'CaiGouDD approved'(office, order) {
    const { random } = office;
    // Stock for the year comes later.
    if (!originOf(order, 'XiaoShou')) return;
    const delivery = random.chance(0.07) ? random.whole(20, 45) : random.whole(2, 9);
    if (random.chance(0.12)) {
      office.plan(delivery, () => receive(office, order, 0.5));
      office.plan(delivery + random.whole(2, 6), () => receive(office, order, 1));
    } else office.plan(delivery, () => receive(office, order, 1));
  },
  'RuKu written'(office, receipt) {
    const { random } = office;
    office.plan(random.whole(5, 20), () => office.mark(receipt, 'reconciled'));
    office.plan((receipt.party.terms * 5) / 7 + random.whole(0, 8), () => office.mark(receipt, 'paid'));
  },
  'ChuHuoDan written'(office, { deal }) {
    deal.filter(({ page }) => page === 'RuKu').forEach((receipt) => office.mark(receipt, 'shipped'));
  },
};
