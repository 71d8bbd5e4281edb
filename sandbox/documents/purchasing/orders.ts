/*
 * Purchase orders come about in two ways: an approved sales order is split among its suppliers,
 * and some mornings buy for stock without any sales order. Receipts report back to the order, line
 * by line, until everything has arrived and it counts as received. The items carry the quantities
 * that this rests on.
 */
import { TODAY, now } from '../../company/calendar';
import { customers, suppliers, tradingOn, type Party } from '../../company/parties';
import { partsOf, type Part } from '../../company/parts';
import { gross, net, without } from '../../engine/amounts';
import { originOf } from '../../engine/office';
import type { DocumentTypes, Fields, Morning, Story } from '../../engine/types';

/**
 * The quality checks show these columns too, so a change here alters both pages.
 */
export const orderColumns =
  'ProductID KuWei MaterialNO SiYin Type PartNo Brand Pack DC Qty ReceiveQty StockQty UPNoTax UPNoShowTax ' +
  'UPIncludeTax Amount RMBProfit RMBProfitPercent DeliveryDate RealUPNoTax RealUPIncludeTax ' +
  'YongJinFenTanPrice YongJinAmount YunFeiFenTanPrice OtherFenTanPrice SalesOwnerID ReplacePartNo ' +
  'ReplaceBrand COO Descr FenRun';

export const types: DocumentTypes = {
  CaiGouDD: {
    name: '采购订单',
    handler: 'buy/caigoudd.ashx',
    prefix: 'CG',
    side: 'buy',
    toggles: {
      noruku: '!received',
      ruku: 'received',
      nofksq: '!paymentRequested',
      fksq: 'paymentRequested',
      // Only the first line's date counts. It is compared as text with the first ten characters of
      // the current time, so an order due today isn't late yet.
      chaoqi: ({ states, lines: [{ DeliveryDate }] }) =>
        !states.has('received') && !states.has('refused') && DeliveryDate < now().slice(0, 10),
      yufukuan: 'depositPaid',
      notyufukuan: '!depositPaid',
    },
    totals: { 含税总额: gross, 未税总额: net, 未入库金额: without('received') },
    columns: orderColumns,
    approvals: {
      caigoudd: { path: 'CaiGouDD', by: ['admin', 'puradmin', 'finance'] },
      caigoudd_gz: {
        path: 'CaiGouDD_Print',
        by: ['admin', 'puradmin', 'finance'],
        // The second approval is asked for above 30,000; an order of exactly that sum does without
        // it.
        of: (order) => gross(order) > 30_000,
      },
    },
  },
};

export const story: Story = {
  /** Each supplier gets an order of its own. */
  'XiaoShou approved'(office, order) {
    // Buyers take their time with some of the latest.
    if (office.day > TODAY - 12 && office.random.chance(0.3)) return;
    // The set keeps each supplier once, in the order in which the items name them. It goes by
    // identity, as does the filter below.
    for (const supplier of new Set(order.items.map((item) => item.supplier))) {
      office.plan(office.random.whole(0, 1), () =>
        office.write('CaiGouDD', {
          party: supplier,
          after: order,
          lines: order.items
            .filter((item) => item.supplier === supplier)
            .map((item) => ({ item, quantity: item.qty, fields: { ReceiveQty: 0 } })),
          head: { VenPONO: `SO-${office.random.whole(10000, 99999)}` },
        }),
      );
    }
  },
  'RuKu written'(office, receipt) {
    // `arrived` is a running total, so it replaces the line's quantity instead of being added to
    // it. After two deliveries of 50 the line says 100.
    for (const { lines, arrived } of receipt.items) lines.CaiGouDD.ReceiveQty = arrived;
    const order = originOf(receipt, 'CaiGouDD')!;
    // A single item that is short keeps the whole order open.
    if (order.items.every(({ arrived, qty }) => arrived === qty)) office.mark(order, 'received');
  },
};

export const morning: Morning = (office) => {
  const { random, day } = office;
  const buy = (supplier: Party, parts: Part[], count: number, head?: Fields) => {
    const lines = Array.from({ length: count }, (_, place) => {
      const item = office.item(parts[place % parts.length], customers[0], supplier);
      item.due = office.inDays(40 + 10 * Math.floor(place / parts.length));
      return { item, quantity: item.qty, fields: { ReceiveQty: 0 } };
    });
    // There is no `after` here: the receipt notices tell by the missing sales order that this is
    // stock, and let it take longer.
    office.write('CaiGouDD', { party: supplier, lines, head });
  };
  // The stock of a year: a line for each part and delivery.
  if (day === TODAY - 15) {
    buy(suppliers[0], suppliers[0].brands.flatMap(partsOf), 200, { Descr: '年度备货，分批交货' });
  }
  // Days 0, 8, 16 and so on. The count equals the number of parts, so each gets one line and all
  // are due in 40 days.
  if (day % 8 === 0) {
    const supplier = random.pick(tradingOn(suppliers, day));
    const parts = random.some(supplier.brands.flatMap(partsOf), 6);
    buy(supplier, parts, parts.length, { Descr: '现货备库' });
  }
};
