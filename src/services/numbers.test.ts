import { readNumber } from './numbers';

test.each([
  ['１２００', '1200'],
  ['3。5', '3.5'],
  ['３．５', '3.5'],
  ['100,000', '100000'],
  ['１，２３４，５６７。８９', '1234567.89'],
  ['5,000元', '5000'],
  ['¥ 12 000', '12000'],
  ['-0.50%', '-0.50'],
  ['.5', '0.5'],
  ['007', '7'],
  [' ', ''],
  ['1,5', undefined],
  ['1.2.3', undefined],
  ['约五千', undefined],
  ['元', undefined],
  ['-', undefined],
])('reads %j as %j', (typed, number) => expect(readNumber(typed)).toBe(number));
