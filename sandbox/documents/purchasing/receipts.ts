/*
 * A receipt is copied from its notice shortly after the goods are collected, and counts them as
 * arrived. The purchase order reads that count when the receipt is written. Once a shipment of the
 * same deal goes out, the receipts are marked as shipped. Some toggles ask the deal's notices how
 * the goods came.
 */
import { gross, net, overdue, without } from '../../engine/amounts';
import type { Bill, DocumentTypes, Story } from '../../engine/types';

/**
 * Any notice of the deal will do, not just the one that this receipt follows.
 */
const came =
  (way: string) =>
  ({ deal }: Bill) =>
    deal.some(({ page, head }) => page === 'RuKuTZ' && head.DeliveryAddress === way);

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
      nofukuansq: '!paymentRequested',
      fukuansq: 'paymentRequested',
      noyufu: '!depositPaid',
      yufu: 'depositPaid',
      noquankuan: '!depositPaid',
      jinquankuan: 'depositPaid',
      chaoqi: overdue,
      // What the supplier brings himself, nobody fetches.
      nonahuo: came('送货上门'),
      // Every other way counts as fetched, and so does a deal without a notice.
      nahuo: (bill) => !came('送货上门')(bill),
      noruku: '!approved',
      ruku: 'approved',
      shansong: came('闪送'),
    },
    totals: { 含税总额: gross, 未税总额: net, 未付金额: without('paid') },
    columns:
      'ProductID KuWei MaterialNO SiYin Type PartNo Brand Pack DC ReceiveQtyed ReceiveQty:入库数量 TuiHuoQty ' +
      'UPNoTax UPNoShowTax UPIncludeTax Amount HeHuo SPQ SPQLow YongJinFenTanPrice YongJinAmount TechniqueData ' +
      'NewOld PartNoState COO Descr FenRun S1 S2 S3 S4 S5 PartMemo2 LowSalePrice SuggestSalePrice VenPONO ' +
      'SalesOwnerID Unit',
    approvals: { ruku: { path: 'RuKu', by: ['admin', 'puradmin', 'finance'] } },
  },
};

export const story: Story = {
  'RuKuTZ collected'(office, notice) {
    office.plan(office.random.whole(0, 1), () => {
      const { VenPONO } = notice.head;
      office.copy('RuKu', notice, {
        // The earlier total is read before this delivery is added. Of 15 pieces that come as 8 and
        // 7, the first receipt shows 0 received before and the second 8, and `arrived` ends at 15.
        line({ ReceiveQty }, item) {
          const ReceiveQtyed = item.arrived;
          item.arrived += Number(ReceiveQty);
          return { Qty: item.qty, ReceiveQtyed, TuiHuoQty: 0, VenPONO };
        },
        head: { VenPONO, ReceiveDate: office.inDays(0) },
      });
    });
  },
  'ChuHuoDan written'(office, { deal }) {
    // All receipts in the deal are marked, whichever of them the shipped goods came with.
    deal.filter(({ page }) => page === 'RuKu').forEach((receipt) => office.mark(receipt, 'shipped'));
  },
};
