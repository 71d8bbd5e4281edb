/*
 * Some collected notices lead to a quality check, which is received together with the goods. Its
 * toggles for payment and deposit don't read the check itself but look up the purchase order of
 * the same supplier in the same deal.
 */
import { gross, net } from '../../engine/amounts';
import { orderColumns } from './orders';
import type { Bill, DocumentTypes, Story } from '../../engine/types';

/** What has happened to the purchase order behind it. */
const orderHas = (state: string) => (bill: Bill) =>
  bill.deal.some(
    ({ page, party, states }) => page === 'CaiGouDD' && party === bill.party && states.has(state),
  );

/**
 * States given as text are negated with "!", but tests that are functions need this.
 */
const not =
  <Subject>(test: (subject: Subject) => boolean) =>
  (subject: Subject) =>
    !test(subject);

/** The chips that a check and a return request have in common. */
export const followUpToggles = {
  noruku: '!received',
  ruku: 'received',
  nofksq: not(orderHas('paymentRequested')),
  fksq: orderHas('paymentRequested'),
  // Measured against the document's own date and not today's, so the answer doesn't change as time
  // passes.
  chaoqi: ({ head, lines: [{ DeliveryDate }] }: Bill) => DeliveryDate < head.PEDate,
  yufukuan: orderHas('depositPaid'),
  notyufukuan: not(orderHas('depositPaid')),
};

export const types: DocumentTypes = {
  ZhiJian: {
    name: '采购质检',
    handler: 'buy/zhijian.ashx',
    prefix: 'ZJ',
    side: 'buy',
    toggles: followUpToggles,
    totals: { 含税总额: gross, 未税总额: net },
    columns: orderColumns,
    approvals: { zhijian: { path: 'ZhiJian', by: ['admin', 'puradmin', 'finance'] } },
  },
};

export const story: Story = {
  'RuKuTZ collected'(office, notice) {
    if (office.random.chance(0.6)) office.plan(0, () => office.copy('ZhiJian', notice));
  },
  'RuKu written'(office, receipt) {
    // The check and the receipt were both copied from one notice. Comparing `after` picks the
    // right check when an order arrives in parts and the deal holds several notices.
    const check = receipt.deal.find(({ page, after }) => page === 'ZhiJian' && after === receipt.after);
    if (check) office.mark(check, 'received');
  },
};
