/** Days as "YYYY-MM-DD"; an empty text as long as none is chosen. */
export interface DateRange {
  startDate: string;
  endDate: string;
}

export const EMPTY_DATE_RANGE: DateRange = { startDate: '', endDate: '' };

export const hasDateRange = ({ startDate, endDate }: DateRange) => startDate !== '' && endDate !== '';

/** The earlier day first. */
export const normalizeDateRange = (range: DateRange): DateRange =>
  hasDateRange(range) && range.startDate > range.endDate
    ? { startDate: range.endDate, endDate: range.startDate }
    : range;

/** What is missing; an empty text when nothing is. */
export function validateDateRange({ startDate, endDate }: DateRange): string {
  if (!startDate) return '请选择开始日期';
  return endDate ? '' : '请选择结束日期';
}

export function formatDateRangeLabel(range: DateRange): string {
  const { startDate, endDate } = normalizeDateRange(range);
  return startDate || endDate ? `${startDate || '开始日期'} 至 ${endDate || '结束日期'}` : '请选择日期范围';
}
