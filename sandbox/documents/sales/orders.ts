/*
 * Writes sales orders from enquiries and keeps their progress up to date as other documents
 * appear. A purchase clears the needed quantity, receipts and shipments move the order from partly
 * to fully arrived or shipped, and a return marks it returned. Items carry the running `arrived`
 * and `sent` counts, so these must be raised before the receipt or shipment is written. The marks
 * set here start further steps, such as applying for shipment.
 */
import type { Role } from '../../company/staff';
import { gross, profit, without } from '../../engine/amounts';
import { originOf } from '../../engine/office';
import type { DocumentTypes, Story, Test } from '../../engine/types';

const by: Role[] = ['admin', 'busadmin', 'finance'];

/** Some line brings less than these percents. */
const earnsLess =
  (percent: number): Test =>
  ({ lines }) =>
    lines.some(({ RMBProfitPercent }) => parseFloat(String(RMBProfitPercent)) < percent);

/**
 * An approval with an `of` test concerns the orders that pass it, and the tests overlap: a line at
 * 6 percent passes both `earnsLess(8)` and `earnsLess(12)`, one at 10 percent just the second. A
 * percentage that does not parse becomes NaN and counts as below neither.
 */
export const types: DocumentTypes = {
  XiaoShou: {
    name: '销售订单',
    handler: 'sale/xiaoshou.ashx',
    prefix: 'XS',
    side: 'sale',
    toggles: {
      nochuhuo: '!shipped',
      chuhuo: 'shipped',
      chuhuo_part: 'partlyShipped',
      havestock: 'arrived',
      havestock_part: 'partlyArrived',
      noxstuihuo: '!returned',
      isxstuihuo: 'returned',
    },
    totals: { 含税总额: gross, 未出货金额: without('shipped'), 预计利润: profit },
    columns:
      'ProductID MaterialNO SiYin PartNo Brand Pack DC Qty HasSentQty realStockQty NeedQty UPNoTax UPNoShowTax ' +
      'UPIncludeTax Amount InPrice RMBYuJiProfit RMBYuJiProfitPercent SPQ LT DeliveryDate RealUPNoTax ' +
      'RealUPIncludeTax YongJinFenTanPrice YongJinAmount InPurchaserID COO CusPONO Descr InCurrencyID ' +
      'InExchangeRate InTax',
    approvals: {
      xiaoshou: { path: 'XiaoShou', by },
      xiaoshou_price: { path: 'XiaoShou_Price', by, of: earnsLess(8) },
      xiaoshou_saleprice: { path: 'XiaoShou_SuggestSalePrice', by, of: earnsLess(12) },
      xiaoshou_gz: { path: 'XiaoShou_Print', by, of: (order) => gross(order) > 50_000 },
      xiaoshou_credit: { path: 'XiaoShou_Credit', by, of: (order) => gross(order) > 200_000 },
      xiaoshou_chaoqi: { path: 'XiaoShou_ChaoQi', by, of: ({ party }) => party.terms >= 60 },
      xiaoshou_beihuo: {
        path: 'XiaoShou_BeiHuo',
        by,
        of: ({ lines }) => lines.some(({ LT }) => LT !== '现货'),
      },
    },
  },
};

export const story: Story = {
  'Enquiry written'(office, enquiry) {
    if (!office.random.chance(0.7)) return;
    office.plan(office.random.whole(0, 2), () => {
      // Drawn once, so the head and all lines carry the same customer order number.
      const VenPONO = `PO${office.random.whole(100000, 999999)}`;
      office.write('XiaoShou', {
        party: enquiry.party,
        after: enquiry,
        lines: enquiry.items.map((item) => ({
          item,
          quantity: item.qty,
          fields: { HasSentQty: 0, NeedQty: item.qty, CusPONO: VenPONO },
        })),
        head: { VenPONO },
      });
      office.mark(enquiry, 'ordered');
    });
  },
  'CaiGouDD written'(_, { items }) {
    // Items bought for a stock request have no sales order line, hence the check.
    for (const { lines } of items) if (lines.XiaoShou) lines.XiaoShou.NeedQty = 0;
  },
  'RuKu written'(office, receipt) {
    const order = originOf(receipt, 'XiaoShou');
    // Goods bought for stock arrive without a sales order behind them.
    if (!order) return;
    // Each item has to match its full quantity: with 100 of 100 and 20 of 50 arrived, the order is
    // still partly arrived.
    const complete = order.items.every(({ arrived, qty }) => arrived === qty);
    // Removed first, so that an order never holds the partial and the complete state together.
    order.states.delete('partlyArrived');
    office.mark(order, complete ? 'arrived' : 'partlyArrived');
  },
  'ChuHuoDan written'(office, shipment) {
    const order = originOf(shipment, 'XiaoShou')!;
    // Lines and items share their positions, so `place` leads from an item to its line.
    order.items.forEach(({ sent }, place) => (order.lines[place].HasSentQty = sent));
    const complete = order.items.every(({ sent, qty }) => sent === qty);
    order.states.delete('partlyShipped');
    office.mark(order, complete ? 'shipped' : 'partlyShipped');
  },
  'XSTuiHuo written'(office, back) {
    office.mark(originOf(back, 'XiaoShou')!, 'returned');
  },
};
