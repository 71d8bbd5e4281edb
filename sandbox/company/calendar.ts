import dayjs from 'dayjs';

/** The business year: working day 0 lies a year back, the last one is today, whatever weekday that is. */
export const TODAY = 260;

/** The company works in China, wherever its server runs: "YYYY-MM-DD HH:mm:ss". */
export const now = () => new Date(Date.now() + 8 * 3600_000).toISOString().slice(0, 19).replace('T', ' ');

export function calendar() {
  const days: string[] = [];
  let day = dayjs(now().slice(0, 10));
  while (days.length <= TODAY) {
    if (days.length === 0 || day.day() % 6 !== 0) days.unshift(day.format('YYYY-MM-DD'));
    day = day.subtract(1, 'day');
  }
  return {
    /** "YYYY-MM-DD" of a working day; days to come are counted on by the calendar. */
    date: (workday: number) =>
      days[Math.max(0, workday)] ?? later(days[TODAY], Math.ceil(((workday - TODAY) * 7) / 5)),
  };
}

export const later = (date: string, days: number) => dayjs(date).add(days, 'day').format('YYYY-MM-DD');

export type Calendar = ReturnType<typeof calendar>;
