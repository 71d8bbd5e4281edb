import { now } from '../company/calendar';
import { money, rates, type Currency } from '../company/money';
import type { Bill } from './types';

/** Rounded by document, so that what lists show adds up to their totals. */
export const inRMB = ({ head }: Bill, amount: string | number) =>
  Number(money((Number(amount) || 0) * rates[head.CurrencyID as Currency]));

/** Amounts of one document, in RMB. */
export const gross = (bill: Bill) => inRMB(bill, bill.head.SubTotalAddTax);
export const net = (bill: Bill) => inRMB(bill, bill.head.SubTotalNoTax);
export const profit = (bill: Bill) => bill.lines.reduce((sum, line) => sum + Number(line.RMBProfit), 0);
export const without = (state: string) => (bill: Bill) => (bill.states.has(state) ? 0 : gross(bill));

/** Should have been paid by now. */
export const overdue = ({ states, head }: Bill) =>
  !states.has('paid') && String(head.PayMoneyDate) < now().slice(0, 10);
