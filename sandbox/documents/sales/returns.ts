/*
 * Takes goods back from customers: some shipments lead to an application days later, and an
 * approved application is copied into the return itself. Writing the return marks the document it
 * follows, and approval plans its locking up to 60 days on. Other stories also listen to these
 * events, to mark the order and the shipment or to pass goods on to the supplier.
 */
import { gross, net } from '../../engine/amounts';
import type { DocumentTypes, Story } from '../../engine/types';
import { TODAY } from '../../company/calendar';
import { orderColumns } from '../purchasing/orders';

const by = ['admin' as const, 'busadmin' as const, 'finance' as const];

export const types: DocumentTypes = {
  XSTuiHuoSQ: {
    name: '销售退货申请',
    handler: 'sale/xstuihuosq.ashx',
    prefix: 'XT',
    side: 'sale',
    toggles: {
      notuihuo: '!returned',
      tuihuo: 'returned',
    },
    columns: orderColumns,
    approvals: { xstuihuosq: { path: 'XSTuiHuoSQ', by } },
  },
  XSTuiHuo: {
    name: '退货单',
    handler: 'sale/xstuihuo.ashx',
    prefix: 'TH',
    side: 'sale',
    toggles: { islock: 'locked', isnolock: '!locked' },
    totals: { 退货总额: gross, 未税总额: net },
    columns: 'PartNo Brand Pack UPNoTax:单价 Qty:数量 Amount:金额',
    approvals: { xstuihuo: { path: 'ChuHuoDan', list: 'chuhuodan', by } },
    opensAs: ['ChuHuoDan'],
  },
};

const reasons = ['包装破损，客户拒收', '型号发错，退回更换', '上机测试不良', '客户订单取消'];

export const story: Story = {
  'ChuHuoDan written'(office, shipment) {
    const { random } = office;
    if (!random.chance(0.16)) return;
    office.plan(random.whole(3, 15), () => {
      // Just the first item of a shipment is ever sent back, even if it has several.
      const [item] = shipment.items;
      // Between 5 and 40 percent of the ordered pieces, and at least one: 100 at 0.2 gives 20,
      // while 5 at 0.05 rounds to 0 and is lifted to 1.
      const quantity = Math.max(1, Math.round(item.qty * random.between(0.05, 0.4)));
      office.write('XSTuiHuoSQ', {
        party: shipment.party,
        after: shipment,
        lines: [{ item, quantity, fields: { Qty: quantity, HasSentQty: quantity, ReceiveQty: 0 } }],
        head: { Descr: random.pick(reasons) },
        // The newest have yet to be handed in.
        states: office.day > TODAY - 25 && random.chance(0.3) ? ['draft'] : [],
      });
    });
  },
  'XSTuiHuoSQ approved'(office, application) {
    // The receive date is worked out when the planned step runs, not on the day of approval.
    office.plan(office.random.whole(1, 6), () =>
      office.copy('XSTuiHuo', application, {
        head: { ReceiveDate: office.inDays(0), Descr: application.head.Descr },
      }),
    );
  },
  'XSTuiHuo written': (office, { after }) => office.mark(after!, 'returned'),
  'XSTuiHuo approved'(office, back) {
    office.plan(office.random.whole(1, 60), () => office.mark(back, 'locked'));
  },
};
