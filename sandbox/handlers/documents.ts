import { duration } from '../company/calendar';
import { documentTypes } from '../engine/catalogue';
import { billOf, knownBill } from '../engine/company';
import type { Handler, Handlers } from '../engine/server';
import type { Bill } from '../engine/types';

const written = ({ head, lines }: Bill) => [head, { rows: lines }];

/** Some types are viewed through a handler of their own. */
const view =
  (type?: string): Handler =>
  (call) =>
    written(knownBill(call, type));

/** One document further up or down the list, which begins with the newest. */
const neighbour =
  (step: number): Handler =>
  (call) => {
    const bill = billOf(call);
    const list = bill ? call.server.company.of(bill.page, call.user) : [];
    const next = bill && list[list.indexOf(bill) + step];
    return next ? written(next) : [{}, { rows: [] }];
  };

const related = ({ page, id, head }: Bill) => ({
  Name: documentTypes[page].name,
  PENO: head.PENO,
  PEDate: head.PEDate,
  BillPage: page,
  BillID: id,
});

/** The deal's documents as steps, each with the time since the one before. */
const steps = ({ deal }: Bill) =>
  deal.map((bill, index) => ({
    ...related(bill),
    // Date and time are read as one text.
    Time: bill.written.slice(10),
    UseTime: index ? duration(deal[index - 1].written, bill.written) : '',
  }));

export const handlers: Handlers = {
  'comm/bill.ashx?action=isView': (call) => ({ isLogin: String(Boolean(billOf(call))) }),
  'comm/bill.ashx?action=View': view(),
  'buy/venquote.ashx?action=View': view('VenQuote'),
  'sale/enquiry.ashx?action=View': view('Enquiry'),
  'comm/bill.ashx?action=ViewUp': neighbour(-1),
  'comm/bill.ashx?action=ViewDown': neighbour(1),
  'comm/danju.ashx': (call) => {
    const bill = billOf(call);
    return { rows: (bill?.deal ?? []).filter((other) => other !== bill).map(related) };
  },
  'comm/states.ashx?action=List': (call) => {
    const bill = billOf(call);
    return { rows: bill ? steps(bill) : [] };
  },
  'comm/shipto.ashx?action=init_ShipToAuto': (call) => {
    const bill = billOf(call);
    // Whoever fetches the goods needs no address.
    return { rows: bill?.head.DeliveryAddress === '快递' ? [{ ShipTo_Address: bill.party.address }] : [] };
  },
  'buy/rukutz.ashx?action=Address': (call) => ({ Address: billOf(call, 'RuKuTZ')?.party.address ?? '' }),
};
