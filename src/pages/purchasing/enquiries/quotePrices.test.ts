import { changeQuote, type Quote } from './quotePrices';

const quote = { Tax: '13', Qty: '5', Profit: '20', InPrice: '10', InPriceTax: '11.3', QuotePrice: '12' };

test.each<[string, Quote, string, string, Quote]>([
  [
    'a price leads to all others, exactly',
    { Tax: '13', Qty: '5', Profit: '20' },
    'InPrice',
    '10',
    { InPriceTax: '11.3', Amount: '56.5', QuotePrice: '12', QuotePriceTax: '13.56' },
  ],
  ['a price with tax', quote, 'InPriceTax', '113', { InPrice: '100', Amount: '565', QuotePrice: '120' }],
  ['an endless quotient', quote, 'InPriceTax', '1', { InPrice: '0.88495575221238938053' }],
  ['a quantity', quote, 'Qty', '3', { Amount: '33.9', InPrice: '10', QuotePrice: '12' }],
  ['a total', quote, 'Amount', '113', { InPriceTax: '22.6', InPrice: '20', QuotePrice: '24' }],
  ['a total without a quantity', { ...quote, Qty: '' }, 'Amount', '100', { InPriceTax: '', InPrice: '' }],
  ['a total of nothing', { ...quote, Qty: '0' }, 'Amount', '100', { InPriceTax: '', QuotePrice: '' }],
  ['a profit', quote, 'Profit', '25', { QuotePrice: '12.5', QuotePriceTax: '14.125' }],
  ['no profit', quote, 'Profit', '', { QuotePrice: '10', QuotePriceTax: '11.3' }],
  ['a profit without a price', { ...quote, InPrice: '0' }, 'Profit', '25', { QuotePrice: '12' }],
  ['a profit that is no number', quote, 'Profit', 'x', { QuotePrice: '12' }],
  [
    'a price after an empty profit',
    { ...quote, Profit: '' },
    'InPrice',
    '20',
    { QuotePrice: '20', QuotePriceTax: '22.6' },
  ],
  ['a price after a profit of 0', { ...quote, Profit: '0' }, 'InPrice', '20', { QuotePrice: '' }],
  ['a price without a profit field', { QuotePrice: '9' }, 'InPrice', '2', { Amount: '0', QuotePrice: '9' }],
  [
    'another tax',
    { ...quote, InPrice: '0.1', Qty: '10', Tax: '' },
    'Tax',
    '13',
    { InPriceTax: '0.113', Amount: '1.13', QuotePrice: '12' },
  ],
  [
    'a tax over an endless quotient',
    { InPrice: '0.88495575221238938053' },
    'Tax',
    '13.00%',
    { InPriceTax: '1' },
  ],
  ['a tax before there is a price', { ...quote, InPrice: '' }, 'Tax', '6', { InPriceTax: '11.3' }],
  ['a word in place of a price', quote, 'InPrice', 'NaN', { InPriceTax: '', Amount: '', QuotePrice: '' }],
  ['an endless price', quote, 'InPriceTax', 'Infinity', { InPrice: '', Amount: '', QuotePrice: '' }],
  ['a tax that is no number', { ...quote, Tax: '免' }, 'InPrice', '10', { InPriceTax: '', Amount: '' }],
  ['any other field', quote, 'Descr', '现货', quote],
])('%s', (_, before, key, value, expected) => {
  expect(changeQuote(before, key, value)).toMatchObject({ ...expected, [key]: value });
});
