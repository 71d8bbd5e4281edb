import dayjs from 'dayjs';

/** The business year: working day 0 lies a year back, the last one is today, whatever weekday that is. */
export const TODAY = 260;

export function calendar(today = new Date()) {
  const days: string[] = [];
  let day = dayjs(today).startOf('day');
  while (days.length <= TODAY) {
    if (days.length === 0 || day.day() % 6 !== 0) days.unshift(day.format('YYYY-MM-DD'));
    day = day.subtract(1, 'day');
  }
  return {
    /** "YYYY-MM-DD" of a working day; days to come are counted on by the calendar. */
    date: (workday: number) => days[workday] ?? later(days[TODAY], Math.ceil(((workday - TODAY) * 7) / 5)),
  };
}

export const later = (date: string, days: number) => dayjs(date).add(days, 'day').format('YYYY-MM-DD');

export type Calendar = ReturnType<typeof calendar>;
