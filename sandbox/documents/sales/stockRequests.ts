/*
 * Has parts bought ahead for a customer: every fourth day a request is written, and its approval
 * leads to a purchase order a day later.
 */
import { customers, suppliers, tradingOn } from '../../company/parties';
import { partsOf } from '../../company/parts';
import type { DocumentTypes, Morning, Story } from '../../engine/types';
import { types as orders } from './orders';

export const types: DocumentTypes = {
  XSBeiHuo: {
    name: '销售备货',
    prefix: 'BH',
    side: 'sale',
    toggles: {
      // Read from the deal instead of a state: it holds until a receipt appears among the deal's
      // bills.
      nochuhuo: ({ deal }) => !deal.some(({ page }) => page === 'RuKu'),
      // Holds for customers whose payment terms are zero.
      yushoukuan: ({ party }) => !party.terms,
    },
    columns: orders.XiaoShou.columns,
    approvals: { xsbeihuo: { path: 'XSBeiHuo', by: ['admin', 'busadmin', 'finance'] } },
  },
};

/** A salesman has parts bought that his customer will need soon. */
export const morning: Morning = (office) => {
  const { random, day } = office;
  // Lets days 0, 4, 8 and so on through.
  if (day % 4) return;
  const customer = random.pick(tradingOn(customers, day));
  const supplier = random.pick(tradingOn(suppliers, day));
  // `due` comes after the spread, so 40 days replaces the item's own due date.
  const lines = random
    .some(supplier.brands.flatMap(partsOf), random.whole(1, 3))
    .map((part) => ({ ...office.item(part, customer, supplier), due: office.inDays(40) }))
    .map((item) => ({ item, quantity: item.qty, fields: { HasSentQty: 0, NeedQty: item.qty } }));
  office.plan(0, () =>
    office.write('XSBeiHuo', { party: customer, lines, head: { Descr: '客户预测订单，提前备货' } }),
  );
};

export const story: Story = {
  'XSBeiHuo approved'(office, request) {
    // The request was filled from a single supplier's brands, so the first item's supplier stands
    // for all of them.
    const [{ supplier }] = request.items;
    office.plan(1, () =>
      office.write('CaiGouDD', {
        party: supplier,
        after: request,
        lines: request.items.map((item) => ({ item, quantity: item.qty, fields: { ReceiveQty: 0 } })),
      }),
    );
  },
};
