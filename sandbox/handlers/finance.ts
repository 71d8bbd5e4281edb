import { money } from '../company/money';
import { gross, overdue, without } from '../engine/amounts';
import { documentList, lineList, totals, type ListOptions } from '../engine/lists';
import type { Handlers } from '../engine/server';
import { lineInRMB } from '../engine/trade';
import type { Bill, Fields } from '../engine/types';

const settled = (bill: Bill) => gross(bill) - without('paid')(bill);

/** Reminders show receipts as if they were shipments. */
const shipped = (_: Bill, line?: Fields): Fields =>
  line?.ReceiveQty === undefined ? {} : { HasSentQty: line.ReceiveQty };

/** What one customer owes, or what is owed to one supplier. */
const ofParty = (type: 'ChuHuoDan' | 'RuKu', which: string, party: string, open: (bill: Bill) => boolean) => {
  const options: ListOptions = {
    of: (bill, { query: { para } }) => String(bill.party.id) === para && open(bill),
    row: (bill, line) => ({
      RMBAmount: money(gross(bill)),
      ...(line && { Amount: money(lineInRMB(line, bill)) }),
      ...shipped(bill, line),
    }),
  };
  const action = (kind: string) => `stock/select.ashx?action=Stock_${which}_${kind}_${party}`;
  return { [action('Bill')]: documentList(type, options), [action('Detail')]: lineList(type, options) };
};
const unpaid = ({ states }: Bill) => !states.has('paid');

export const handlers: Handlers = {
  'pay/yingshou.ashx?action=List': documentList('ChuHuoDan'),
  'pay/yingshou.ashx?action=List_Detail': lineList('ChuHuoDan'),
  'pay/yingshou.ashx?action=Total': totals('ChuHuoDan', {
    amounts: { 含税应收: gross, 含税已收: settled, 含税未收: without('paid') },
  }),
  'pay/yingfu.ashx?action=List': documentList('RuKu'),
  'pay/yingfu.ashx?action=List_Detail': lineList('RuKu', { row: shipped }),
  'pay/yingfu.ashx?action=Total': totals('RuKu', {
    amounts: { 含税应付: gross, 含税已付: settled, 含税未付: without('paid') },
  }),
  ...ofParty('ChuHuoDan', 'YingShou', 'Cus', unpaid),
  ...ofParty('ChuHuoDan', 'YingShou_ChaoQi', 'Cus', overdue),
  ...ofParty('RuKu', 'YingFu', 'Sup', unpaid),
  ...ofParty('RuKu', 'YingFu_ChaoQi', 'Sup', overdue),
};
