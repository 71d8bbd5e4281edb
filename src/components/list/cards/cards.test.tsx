import { render, screen } from '@testing-library/react-native';
import { pointsOf, splineOf } from './BillListItemChart';
import { BillListItemCustomField } from './BillListItem';
import { BillListNewMx } from './BillListNewMx';
import { BillListNewRoot } from './BillListNewRoot';
import { runsOf } from './HighlightText';

const texts = () =>
  screen.UNSAFE_root.findAll((node) => (node.type as unknown) === 'Text')
    .flatMap((node) =>
      node.children
        .filter((child) => typeof child === 'string')
        .join('')
        .split('\n'),
    )
    .filter(Boolean);

const row = {
  CompanyName: 'ABC',
  PEDate: '2024-01-02',
  SubTotalAddTax: '100.00',
  SuggestSalePrice: 5,
  Qty: 0,
};
const top = ['CompanyName', 'PEDate', 'SubTotalAddTax'];

test.each([
  ['no currency', {}, {}, ['ABC', '¥100.00', '日期：2024-01-02', '数量: 0', '备注: ']],
  ['dollars', { CurrencyID: 'USD' }, {}, ['ABC', '$100.00', '日期：2024-01-02', '数量: 0', '备注: ']],
  ['an empty currency', { CurrencyID: '' }, {}, ['ABC', '100.00', '日期：2024-01-02', '数量: 0', '备注: ']],
  ['no amount', { SubTotalAddTax: 0 }, {}, ['ABC', '日期：2024-01-02', '数量: 0', '备注: ']],
  ['a hidden amount', {}, { RightContent: true }, ['ABC', '日期：2024-01-02', '数量: 0', '备注: ']],
  [
    'no date',
    {},
    { isNeedDate: false, topField: ['CompanyName', 'SuggestSalePrice'] },
    ['ABC', '¥5', '数量: 0', '备注: '],
  ],
  ['a title of its own', {}, { title: 'XYZ', field: [] }, ['XYZ', '¥100.00', '日期：2024-01-02']],
] as const)('a document with %s', (_, values, props, shown) => {
  const field = [
    { name: '数量:', key: 'Qty' },
    { name: '备注:', key: 'Descr' },
  ];
  render(<BillListNewRoot data={{ ...row, ...values }} topField={top} field={field} {...props} />);
  expect(texts()).toEqual(shown);
});

test.each([
  ['the sum and the lines', { PENO: 'X1', SubTotalAddTax: '9.00' }, ['ABC', '¥9.00', 'P1', '单号：X1']],
  ['neither amount nor number', { PENO: '', CurrencyID: '' }, ['ABC', '¥', 'P1']],
])('lines with %s', (_, head, shown) => {
  render(
    <BillListNewMx
      DataDan={{ CompanyName: 'ABC', ...head }}
      DataMx={[{ PartNo: 'P1' }]}
      topField={['CompanyName', 'PENO', 'SubTotalAddTax']}
      field={['PartNo']}
    />,
  );
  expect(texts()).toEqual(shown);
});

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
])('the values of %j', (field, shown) => {
  render(
    <BillListItemCustomField
      field={field}
      data={{ PartNo: 'X1', Brand: '', HasSentQty: 5, Amount: 1234.5 }}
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
