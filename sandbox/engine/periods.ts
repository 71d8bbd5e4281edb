import dayjs from 'dayjs';

export type Period = 'Day' | 'Week' | 'Month' | 'Quarter';

/** Its first day, and the first one after it. */
export interface Span {
  from: string;
  until: string;
}

/** The period that holds a date, or the one so many steps before. Weeks begin on Monday. */
export function spanOf(period: Period, date: string, back = 0): Span {
  const day = dayjs(date);
  const month = day.startOf('month');
  const begin = {
    Day: () => day.subtract(back, 'day'),
    Week: () => day.subtract(((day.day() + 6) % 7) + 7 * back, 'day'),
    Month: () => month.subtract(back, 'month'),
    Quarter: () => month.subtract((month.month() % 3) + 3 * back, 'month'),
  }[period]();
  const end = {
    Day: () => begin.add(1, 'day'),
    Week: () => begin.add(7, 'day'),
    Month: () => begin.add(1, 'month'),
    Quarter: () => begin.add(3, 'month'),
  }[period]();
  return { from: begin.format('YYYY-MM-DD'), until: end.format('YYYY-MM-DD') };
}
