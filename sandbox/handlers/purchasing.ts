import { billOf } from '../engine/company';
import type { Handler, Handlers } from '../engine/server';

/** Temporary quotations and enquiries are viewed through handlers of their own. */
const view =
  (type: string): Handler =>
  (call) => {
    const bill = billOf(call, type);
    if (!bill) throw new Error('单据不存在，或无权查看');
    return [bill.head, { rows: bill.lines }];
  };

export const handlers: Handlers = {
  'buy/venquote.ashx?action=View': view('VenQuote'),
  'sale/enquiry.ashx?action=View': view('Enquiry'),
  'buy/rukutz.ashx?action=Address': (call) => ({ Address: billOf(call, 'RuKuTZ')?.party.address ?? '' }),
};
