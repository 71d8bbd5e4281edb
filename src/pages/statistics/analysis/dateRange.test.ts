/*
 * Checks the label, the missing-day message and the ordering of a date range.
 */
import { formatDateRangeLabel, normalizeDateRange, validateDateRange } from './dateRange';

// In the fourth case the days are reversed: the label swaps them, while validation returns an
// empty text because it only looks for missing days.
test.each([
  ['', '', '请选择日期范围', '请选择开始日期'],
  ['', '2024-05-10', '开始日期 至 2024-05-10', '请选择开始日期'],
  ['2024-05-10', '', '2024-05-10 至 结束日期', '请选择结束日期'],
  ['2024-05-10', '2024-05-01', '2024-05-01 至 2024-05-10', ''],
  ['2024-05-10', '2024-05-10', '2024-05-10 至 2024-05-10', ''],
])('from "%s" to "%s" reads "%s"', (startDate, endDate, label, missing) => {
  const range = { startDate, endDate };
  expect(formatDateRangeLabel(range)).toBe(label);
  expect(validateDateRange(range)).toBe(missing);
});

it('puts the earlier day first', () => {
  expect(normalizeDateRange({ startDate: '2024-05-10', endDate: '2024-05-01' })).toEqual({
    startDate: '2024-05-01',
    endDate: '2024-05-10',
  });
});
