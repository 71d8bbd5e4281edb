import dayjs from 'dayjs';

/** The business year: working day 0 lies a year back, the last one is today, whatever weekday that is. */
export const TODAY = 260;

/** The company works in China, wherever its server runs: "YYYY-MM-DD HH:mm:ss". */
export const now = () => new Date(Date.now() + 8 * 3600_000).toISOString().slice(0, 19).replace('T', ' ');

/** Hours of a working day. Today's are told to their end from the morning on: all of it has happened by now. */
function hoursOf(workday: number) {
  if (workday < TODAY) return { opening: 9, closing: 18 };
  const [hour, minute] = now().slice(11).split(':').map(Number);
  const closing = Math.min(18, hour + minute / 60);
  return { opening: Math.max(0, Math.min(9, closing - 1)), closing };
}

/** New Year, Labour Day and the National Day: the office is closed. */
const holidays = ['01-01', '05-01', '10-01', '10-02', '10-03'];

/** Whether the office is open on a date, unless somebody has made rules of his own. */
export const isWorkday = (date: string) =>
  new Date(`${date}T00:00Z`).getUTCDay() % 6 !== 0 && !holidays.includes(date.slice(5));

export function calendar() {
  const days: string[] = [];
  let day = now().slice(0, 10);
  while (days.length <= TODAY) {
    if (days.length === 0 || isWorkday(day)) days.unshift(day);
    day = later(day, -1);
  }
  return {
    hoursOf,
    /** "YYYY-MM-DD" of a working day; days to come are counted on by the calendar. */
    date: (workday: number) =>
      days[Math.max(0, workday)] ?? later(days[TODAY], Math.ceil(((workday - TODAY) * 7) / 5)),
  };
}

/** Dates as texts are reckoned by thousands here. */
const DAY = 86_400_000;

export const later = (date: string, days: number) =>
  new Date(Date.parse(date.slice(0, 10)) + days * DAY).toISOString().slice(0, 10);

/** Year and week, as makers stamp it on their goods. */
export function dateCode(date: string) {
  const week = 1 + Math.floor((Date.parse(date) - Date.parse(`${date.slice(0, 4)}-01-01`)) / DAY / 7);
  return date.slice(2, 4) + String(week).padStart(2, '0');
}

/** "1天2小时3分钟" */
export function duration(from: string, to: string) {
  const minutes = dayjs(to).diff(from, 'minute');
  const parts = [Math.floor(minutes / 1440), Math.floor(minutes / 60) % 24, minutes % 60];
  const words = parts.map((part, index) => (part ? part + ['天', '小时', '分钟'][index] : ''));
  return words.join('') || '不到1分钟';
}

export type Calendar = ReturnType<typeof calendar>;
