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
/** Refused, so that nothing will come of it. Goods that are here already are owed, whoever refuses their receipt. */
export const isOff = ({ page, states }: Bill) => states.has('refused') && page !== 'RuKu';

export const without = (state: string) => (bill: Bill) =>
  bill.states.has(state) || isOff(bill) ? 0 : gross(bill);

/** Should have been paid by now. */
export const overdue = (bill: Bill) =>
  !bill.states.has('paid') && !isOff(bill) && String(bill.head.PayMoneyDate) < now().slice(0, 10);
