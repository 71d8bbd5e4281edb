import { now } from '../company/calendar';
import { rates, type Currency } from '../company/money';
import type { Bill } from './types';

const inRMB = (field: string) => (bill: Bill) =>
  (Number(bill.head[field]) || 0) * rates[bill.head.CurrencyID as Currency];

/** Amounts of one document, in RMB. */
export const gross = inRMB('SubTotalAddTax');
export const net = inRMB('SubTotalNoTax');
export const profit = (bill: Bill) => bill.lines.reduce((sum, line) => sum + Number(line.RMBProfit), 0);
export const without = (state: string) => (bill: Bill) => (bill.states.has(state) ? 0 : gross(bill));

/** Should have been paid by now. */
export const overdue = ({ states, head }: Bill) =>
  !states.has('paid') && String(head.PayMoneyDate) < now().slice(0, 10);
