/*
 * Applies for shipment of goods that have arrived for a sales order. Each item keeps a `requested`
 * count next to its `arrived` count, and an application covers the difference between them.
 * Approval marks the application prepared, and the shipment that follows marks it shipped.
 */
import { gross, net, without } from '../../engine/amounts';
import type { Office } from '../../engine/office';
import type { DocumentTypes, Story, ToldBill } from '../../engine/types';
import { staffOf } from '../../company/staff';

export const types: DocumentTypes = {
  ChuHuo: {
    name: '出货申请',
    handler: 'sale/chuhuo.ashx',
    prefix: 'SQ',
    side: 'sale',
    toggles: {
      nochuhuodan: '!shipped',
      chuhuodan: 'shipped',
      isbeihuo: 'prepared',
      isnobeihuo: '!prepared',
    },
    totals: { 含税总额: gross, 未税总额: net, 未出货金额: without('shipped') },
    columns:
      'ProductID WareHouse KuWei MaterialNO Type PartNo Brand Pack DC Qty HasSentQtyed HasSentQty:出货数量 ' +
      'TuiHuoQty UPNoTax UPNoShowTax UPIncludeTax Amount SPQ DeliveryDate RealUPNoTax RealUPIncludeTax ' +
      'IfYongJinFromMaterial YongJinFenTanPrice YongJinAmount YunFeiFenTanPrice OtherFenTanPrice Descr ' +
      'InCurrencyID InPrice InExchangeRate InTax RMBProfit CusPONO XiaoShouNO XiaoShouItem COO ' +
      'Stock_OwnerID_ShowText Stock_VendorID_ShowText',
    approvals: {
      chuhuo: { path: 'ChuHuo', by: ['admin', 'busadmin', 'finance'] },
      chuhuo_lirun: {
        path: 'ChuHuo_LiRun',
        by: ['admin', 'busadmin', 'finance'],
        // The limit applies to each line on its own, so one weak line is enough even if the whole
        // application earns more.
        of: ({ lines }) => lines.some(({ RMBProfit }) => Number(RMBProfit) < 500),
      },
    },
  },
};

/** Asks for everything that has arrived since the last time. */
function apply(office: Office, order: ToldBill) {
  const ready = order.items.filter((item) => item.arrived > item.requested);
  // An earlier application may already have taken everything, as when a partial and a full arrival
  // both planned one; no empty document is written then.
  if (!ready.length) return;
  // Must be built before `requested` is raised. With 80 arrived and 50 requested, the line asks
  // for 30 and shows 50 as asked for before; afterwards `requested` is 80 and a second run finds
  // nothing.
  const lines = ready.map((item) => ({
    item,
    quantity: item.arrived - item.requested,
    fields: {
      HasSentQtyed: item.requested,
      HasSentQty: item.arrived - item.requested,
      TuiHuoQty: 0,
      CusPONO: order.head.VenPONO,
      XiaoShouNO: order.head.PENO,
      XiaoShouItem: order.items.indexOf(item) + 1,
    },
  }));
  for (const item of ready) item.requested = item.arrived;
  // The chosen sender stays on the application, and the shipment takes it over from there.
  const sender = office.random.pick(staffOf('houqin'));
  office.write('ChuHuo', {
    party: order.party,
    after: order,
    lines,
    head: { VenPONO: order.head.VenPONO, ShipTo_Address: order.party.address },
    sender,
  });
}

export const story: Story = {
  'XiaoShou arrived'(office, order) {
    office.plan(office.random.whole(0, 1), () => apply(office, order));
  },
  'XiaoShou partlyArrived'(office, order) {
    // Skipping a partial arrival loses nothing, because the next application counts from what was
    // last requested.
    if (office.random.chance(0.3)) office.plan(office.random.whole(0, 1), () => apply(office, order));
  },
  'ChuHuo approved': (office, application) => office.mark(application, 'prepared'),
  'ChuHuoDan written': (office, { after }) => office.mark(after!, 'shipped'),
};
