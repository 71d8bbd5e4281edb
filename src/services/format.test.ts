import * as dates from './dates';
import * as format from './format';

const at = (text: string) => jest.useFakeTimers({ now: new Date(text) });
afterEach(() => jest.useRealTimers());

test('the two date functions differ in the time of day', () => {
  const time = new Date('2024-03-05T09:07:00');
  expect(dates.formDate(time)).toBe('2024-03-05 09:07');
  expect(dates.formDate(time, '/', false)).toBe('2024/03/05');
  expect(dates.formDate(time, '')).toBe('2024-03-05 09:07');
  expect(format.formDate(time, '年')).toBe('2024年03年05');
  expect(format.formDateTime('2024-03-05 09:07:30', '.')).toBe('2024.3.5 09:07');
});

test.each([
  // now, time, label of a task, label of a report
  ['2024-03-01T10:00', '2024-03-01 23:30', '23:30', '今天23:30'],
  ['2024-03-01T00:10', '2024-02-29 08:05', '昨天 08:05', '昨天08:05'],
  ['2024-01-01T10:00', '2023-12-31 08:05', '昨天 08:05', '昨天08:05'],
  ['2024-03-01T10:00', '2024-03-02 08:05', '03/02', '03月02日 08:05'],
  ['2024-01-01T10:00', '2023-12-30 08:05', '2023/12/30', '2023年12月30日 08:05'],
  ['2024-01-01T10:00', '待定', '待定', '待定'],
])('at %s, %s reads %s or %s', (now, time, task, report) => {
  at(now);
  expect(dates.onGetFormatDate(time)).toBe(task);
  expect(format.normalReportDate(time)).toBe(report);
});

test.each([
  ['2024-05-15T12:00', 'Day', undefined, '2024年05月15日'],
  ['2024-05-15T12:00', 'Week', undefined, '2024年5月13日 - 2024年5月19日'],
  ['2024-05-12T23:59', 'Week', undefined, '2024年5月6日 - 2024年5月12日'],
  ['2024-01-03T00:00', 'Week', 'YYYY.MM.DD', '2024.01.01 - 2024.01.07'],
  ['2024-02-10T12:00', 'Month', 'YYYY-MM-DD', '2024-02-01 - 2024-02-29'],
  ['2024-05-12T12:00', 'LastWeek', undefined, '2024年05月05日 - 2024年05月12日'],
  ['2024-05-31T12:00', 'LastMonth', undefined, '2024年05月02日 - 2024年05月31日'],
] as const)('at %s, the range %s is right', (now, period, pattern, text) => {
  at(now);
  expect(format.getThisRange(period, pattern)).toBe(text);
});

test.each([
  [undefined, '--'],
  ['', '--'],
  [0, '0.00'],
  ['1234.5', '1,234.50'],
  [-1234567.891, '-1,234,567.89'],
  [1.005, '1.01'],
  [-0.001, '0.00'],
  [0.1 + 0.2 - 0.3, '0.00'],
  ['12,5', '12,5'],
  ['面议', '面议'],
])('the amount %p reads %s', (amount, text) => {
  expect(format.formatAmount(amount)).toBe(text);
});

test.each([
  [undefined, '0 B'],
  [1023, '1023 B'],
  ['1536', '1.50 K'],
  [1024 ** 2 - 1, '1024.00 K'],
  [1024 ** 2, '1.00 M'],
  [3 * 1024 ** 5, '3072.00 T'],
])('the size %p reads %s', (size, text) => {
  expect(format.getfilesize(size)).toBe(text);
});

test.each([
  ['0', undefined, '0 B'],
  [1000, undefined, '1000 B'],
  [1025, undefined, '1 KB'],
  ['1536', undefined, '1.5 KB'],
  [1536, -1, '2 KB'],
  [1024 ** 3, undefined, '1 GB'],
])('an attachment of %p bytes with %p decimals reads %s', (size, decimals, text) => {
  expect(format.formatBytes(size, decimals)).toBe(text);
});
