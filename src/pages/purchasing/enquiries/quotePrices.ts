import { accAdd, accDiv, accMul, type Operand } from '@/services/decimal';
import { textOf } from '@/services/format';
import { readNumber } from '@/services/numbers';

/** A reply as its form holds it, by field key. */
export type Quote = Record<string, unknown>;

const orZero = (value: unknown): Operand => textOf(value).trim() || 0;

/** 13 per cent more is 1.13 times as much. */
const factor = (percent: unknown): string => accAdd(accDiv(orZero(textOf(percent).replace('%', '')), 100), 1);

/** A price that came from a division loses the trace of its endless decimals. */
const rounded = (text: string): string => text && accMul(Number(text), 1);

const quoteFrom = ({ Tax }: Quote, price: unknown, profit: unknown): Quote => {
  const QuotePrice = accMul(textOf(price), factor(profit));
  return { QuotePrice, QuotePriceTax: accMul(QuotePrice, factor(Tax)) };
};

/** What customers are offered follows the supplier's price. Without a profit there is no offer. */
function offer(quote: Quote, price: string): Quote {
  const { Profit } = quote;
  if (Profit === undefined) return {};
  const isZero = textOf(Profit).trim() !== '' && Number(Profit) === 0;
  return isZero ? { QuotePrice: '', QuotePriceTax: '' } : quoteFrom(quote, price, Profit);
}

/** By the field that has changed: the others that follow from it, given the quote as it was before. */
const followers: Partial<Record<string, (quote: Quote, value: string) => Quote>> = {
  InPrice(quote, price) {
    const InPriceTax = accMul(price, factor(quote.Tax));
    return { InPriceTax, Amount: accMul(InPriceTax, orZero(quote.Qty)), ...offer(quote, price) };
  },
  InPriceTax(quote, price) {
    const InPrice = accDiv(price, factor(quote.Tax));
    return { InPrice, Amount: accMul(price, orZero(quote.Qty)), ...offer(quote, InPrice) };
  },
  Qty: ({ InPriceTax }, quantity) => ({ Amount: accMul(orZero(InPriceTax), quantity) }),
  Amount(quote, amount) {
    const InPriceTax = accDiv(amount, textOf(quote.Qty));
    const InPrice = accDiv(InPriceTax, factor(quote.Tax));
    return { InPriceTax, InPrice, ...offer(quote, InPrice) };
  },
  Profit(quote, profit) {
    const prices = quoteFrom(quote, quote.InPrice, profit);
    return prices.QuotePrice && Number(quote.InPrice) ? prices : {};
  },
  Tax({ InPrice, Qty }, tax) {
    if (textOf(InPrice) === '') return {};
    const InPriceTax = rounded(accMul(textOf(InPrice), factor(tax)));
    return { InPriceTax, ...(textOf(Qty) && { Amount: rounded(accMul(textOf(Qty), InPriceTax)) }) };
  },
};

/** What has to be a number, by field key. */
export const quoteNumbers = {
  ExchangeRate: '汇率',
  Qty: '报价数量',
  InPrice: '供方未税价',
  InPriceTax: '供方含税价',
  Amount: '总金额',
  Profit: '利润率',
  QuotePrice: '参考报价',
};

const plain = (key: string, value: unknown) =>
  key in quoteNumbers && textOf(value) ? (readNumber(value) ?? value) : value;

/** The quote after an edit, with every price that follows from it. What was typed stays as it was typed. */
export function changeQuote(quote: Quote, key: string, value: unknown): Quote {
  const read = Object.fromEntries(Object.entries(quote).map(([one, known]) => [one, plain(one, known)]));
  return { ...quote, ...followers[key]?.(read, textOf(plain(key, value))), [key]: value };
}
