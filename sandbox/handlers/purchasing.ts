import { billOf } from '../engine/company';
import type { Handlers } from '../engine/server';

export const handlers: Handlers = {
  'buy/venquote.ashx?action=View'(call) {
    const quotation = billOf(call, 'VenQuote');
    if (!quotation) throw new Error('单据不存在，或无权查看');
    return [quotation.head, { rows: quotation.lines }];
  },
  'buy/rukutz.ashx?action=Address': (call) => ({ Address: billOf(call, 'RuKuTZ')?.party.address ?? '' }),
};
