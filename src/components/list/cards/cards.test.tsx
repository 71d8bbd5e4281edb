import { render, screen } from '@testing-library/react-native';
import { pointsOf, splineOf } from './BillListItemChart';
import { BillListItemCustomField } from './BillListItemCustomField';
import { BillListNewMx } from './BillListNewMx';
import { BillListNewRoot } from './BillListNewRoot';
import type { CardLayout } from './card';
import { HighlightText, runsOf } from './HighlightText';

const texts = () =>
  screen.UNSAFE_root.findAll((node) => (node.type as unknown) === 'Text')
    .flatMap((node) =>
      node.children
        .filter((child) => typeof child === 'string')
        .join('')
        .split('\n'),
    )
    .filter(Boolean);

const row = { CompanyName: 'ABC', PEDate: '2024-01-02', SubTotalAddTax: '1234.00', Qty: 0, Descr: '' };
const layout: CardLayout = {
  top: ['CompanyName', 'PEDate', 'SubTotalAddTax'],
  fields: [
    { name: '数量:', key: 'Qty' },
    { name: '备注:', key: 'Descr' },
    { name: '地址:', key: 'Address' },
  ],
};

test.each([
  ['no currency', {}, {}, ['ABC', '¥1,234.00', '日期：2024-01-02', '数量: 0']],
  ['dollars', { CurrencyID: 'USD' }, {}, ['ABC', '$1,234.00', '日期：2024-01-02', '数量: 0']],
  [
    'an amount in RMB',
    { CurrencyID: 'USD', RMBAmount: '7000.00' },
    { top: ['CompanyName', '', 'RMBAmount'], fields: [] },
    ['ABC', '¥7,000.00'],
  ],
  ['an empty currency', { CurrencyID: '' }, {}, ['ABC', '1,234.00', '日期：2024-01-02', '数量: 0']],
  ['no amount', { SubTotalAddTax: 0 }, {}, ['ABC', '日期：2024-01-02', '数量: 0']],
  ['no date', { Price: 0.0125 }, { top: ['CompanyName', '', 'Price'], fields: [] }, ['ABC', '¥0.0125']],
  [
    'another title where the first is empty',
    { PENO: '' },
    { top: ['PENO'], titleElse: 'CompanyName', fields: [] },
    ['ABC'],
  ],
] as const)('a document with %s', (_, values, otherwise, shown) => {
  render(<BillListNewRoot row={{ ...row, ...values }} layout={{ ...layout, ...otherwise }} />);
  expect(texts()).toEqual(shown);
});

test.each([
  ['the sum and the lines', { PENO: 'X1', SubTotalAddTax: '9.00' }, ['ABC', '¥9.00', 'P1', '单号：X1']],
  ['neither amount nor number', { PENO: '', SubTotalAddTax: '' }, ['ABC', 'P1']],
])('lines with %s', (_, head, shown) => {
  render(
    <BillListNewMx
      group={{ dataDan: { CompanyName: 'ABC', CurrencyID: '', ...head }, dataMx: [{ PartNo: 'P1' }] }}
      layout={{ top: ['CompanyName', 'PENO', 'SubTotalAddTax'], fields: ['PartNo'] }}
    />,
  );
  expect(texts()).toEqual(shown);
});

const inDollars = { CurrencyID: 'USD', RMBHasPaid: '8865.00', ChuHuoDay: 0 };

test.each([
  [
    ['PartNo', 'Brand', 'HasSentQty', 'Amount'],
    ['X1', ' - ', '5', '1,234.50'],
  ],
  [
    ['Empty', 'InPriceTax'],
    [' - ', ' - '],
  ],
  [
    [
      { name: '品牌:', key: 'Brand' },
      { name: '型号:', key: 'PartNo' },
    ],
    ['品牌:', ' - ', '型号:X1'],
  ],
  [
    ['ChuHuoDay', 'RMBHasPaid'],
    ['0', '¥8,865.00'],
  ],
])('the values of %j', (fields, shown) => {
  render(
    <BillListItemCustomField
      fields={fields}
      row={{ PartNo: 'X1', Brand: '', HasSentQty: 5, Amount: 1234.5, ...inDollars }}
    />,
  );
  expect(texts()).toEqual(shown);
});

test.each([
  ['xAByabz', 'ab', ['x', 'AB', 'y', 'ab', 'z']],
  ['a.b(c|d', '.', ['a', '.', 'b(c|d']],
  ['a.b(c|d', '(', ['a.b', '(', 'c|d']],
  ['a.b(c|d', 'c|d', ['a.b(', 'c|d', '']],
  ['abc', '', ['abc']],
])('marks in %s what equals %s', (text, keyword, runs) => {
  expect(runsOf(text, keyword)).toEqual(runs);
});

test('what was pasted with a blank behind it is marked, too', () => {
  render(<HighlightText text="MDX32F103" keyword="MDX32 " />);
  screen.getByText('MDX32');
});

test('the curve of a series', () => {
  expect(pointsOf([0, 5, 10])).toEqual([
    [10, 30],
    [45, 20],
    [80, 10],
  ]);
  expect(pointsOf([3])).toEqual([[45, 10]]);
  expect(pointsOf([0, 0])).toEqual([
    [10, 20],
    [80, 20],
  ]);
  expect(
    splineOf([
      [10, 30],
      [46, 18],
      [82, 30],
    ]),
  ).toBe('M10 30C10 30 40 18 46 18C52 18 82 30 82 30');
});
