import { money, unitPrice } from '../company/money';
import { processors } from '../company/parties';
import { gross, net } from '../engine/amounts';
import type { DocumentType, DocumentTypes, Story } from '../engine/types';
import { types as shipments } from './sales/shipments';

const processing: Pick<DocumentType, 'totals' | 'columns'> = {
  totals: { 加工总额: gross, 未税总额: net },
  columns: shipments.ChuHuoDan.columns,
};

export const types: DocumentTypes = {
  JGDingDan: {
    ...processing,
    name: '加工订单',
    handler: 'factory/jgdingdan.ashx',
    prefix: 'JD',
    toggles: {
      nochuhuodan: '!issued',
      chuhuodan: ({ states }) => states.has('issued') && !states.has('finished'),
      ruku: 'finished',
      noduizhang: '!reconciled',
      duizhang: 'reconciled',
      gongxiang: 'shared',
      yesprint: 'printed',
      notprint: '!printed',
    },
    approvals: { jgdingdan: { path: 'JGDingDan', by: ['admin', 'finance'] } },
  },
  JGChuKu: {
    ...processing,
    name: '加工出库',
    handler: 'factory/jgchuku.ashx',
    prefix: 'JC',
    toggles: { noruku: '!finished', ruku: 'finished', gongxiang: 'shared' },
  },
  JGRuKu: {
    ...processing,
    name: '加工入库',
    handler: 'factory/jgruku.ashx',
    prefix: 'JR',
    toggles: { gongxiang: 'shared' },
  },
};

const work = ['烧录程序', '编带', '贴标换包装', '真空烘烤', '剪脚成型'];

export const story: Story = {
  /** Some goods are programmed, taped or labelled before they are shipped. */
  'RuKu written'(office, receipt) {
    const { random } = office;
    if (!random.chance(0.5)) return;
    const fee = random.between(0.01, 0.08);
    office.plan(0, () => {
      const order = office.copy('JGDingDan', receipt, {
        party: random.pick(processors),
        line: ({ ReceiveQty, PartNo }) => ({
          NewPartNo: PartNo,
          Qty: ReceiveQty,
          HasSentQty: ReceiveQty,
          UPNoTax: unitPrice(fee),
          UPNoShowTax: unitPrice(fee),
          UPIncludeTax: unitPrice(fee * 1.13),
          Amount: money(Number(ReceiveQty) * fee * 1.13),
          DeliveryDate: office.inDays(random.whole(2, 7)),
        }),
        head: { Descr: random.pick(work) },
      });
      if (random.chance(0.2)) office.mark(order, 'shared');
      if (random.chance(0.6)) office.mark(order, 'printed');
    });
  },
  'JGDingDan approved'(office, order) {
    office.plan(office.random.whole(0, 2), () => {
      const issue = office.copy('JGChuKu', order, { head: { Descr: order.head.Descr } });
      if (order.states.has('shared')) office.mark(issue, 'shared');
      office.mark(order, 'issued');
    });
  },
  'JGChuKu written'(office, issue) {
    office.plan(office.random.whole(1, 5), () => {
      const receipt = office.copy('JGRuKu', issue, { head: { Descr: issue.head.Descr } });
      if (issue.states.has('shared')) office.mark(receipt, 'shared');
      office.mark(issue, 'finished');
      office.mark(issue.after!, 'finished');
      office.plan(office.random.whole(5, 20), () => office.mark(issue.after!, 'reconciled'));
    });
  },
};
