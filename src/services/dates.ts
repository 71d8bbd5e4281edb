import dayjs, { type Dayjs } from 'dayjs';

/** Milliseconds, a date, or a text such as "2024-03-05 09:07"; an absent or empty one means now. */
export type Time = number | string | Date | Dayjs | null | undefined;

const read = (time: Time) => dayjs(time === null || time === '' ? undefined : time);

/** A text that is no time stays as it is. */
export function formatTime(time: Time, pattern: string): string {
  const moment = read(time);
  return moment.isValid() ? moment.format(pattern) : String(time);
}

/** "YYYY-MM-DD HH:mm", or the date alone; the separator stands in place of "-". */
export function formDate(time?: Time, separator = '-', withTime = true): string {
  const date = ['YYYY', 'MM', 'DD'].join(`[${separator || '-'}]`);
  return formatTime(time, withTime ? `${date} HH:mm` : date);
}

/** The pattern for a time's distance from now decides how it is written. */
export function formatRelative(
  time: Time,
  patterns: Record<'today' | 'yesterday' | 'thisYear' | 'other', string>,
): string {
  const now = dayjs();
  const moment = read(time);
  const distance = moment.isSame(now, 'day')
    ? 'today'
    : moment.isSame(now.subtract(1, 'day'), 'day')
      ? 'yesterday'
      : moment.isSame(now, 'year')
        ? 'thisYear'
        : 'other';
  return formatTime(time, patterns[distance]);
}

export const onGetFormatDate = (time?: Time): string =>
  formatRelative(time, {
    today: 'HH:mm',
    yesterday: '[昨天] HH:mm',
    thisYear: 'MM/DD',
    other: 'YYYY/MM/DD',
  });

/** The time of a message, as short as it can be understood. */
export function formatWechatMessageTime(time?: Time): string {
  const moment = read(time);
  const today = dayjs().startOf('day');
  const monday = mondayOf(today);
  const inThisWeek = !moment.isBefore(monday) && moment.isBefore(monday.add(7, 'day'));
  const day = `[周${'日一二三四五六'[moment.day()]}]`;
  return formatRelative(time, {
    today: 'HH:mm',
    yesterday: '[昨天]',
    thisYear: inThisWeek ? day : 'MM月DD日',
    other: inThisWeek ? day : 'YYYY/MM/DD',
  });
}

/** Weeks begin with it. */
export const mondayOf = (day: Dayjs): Dayjs => day.subtract((day.day() + 6) % 7, 'day');

export const getCurrentYear = () => dayjs().year();
export const getCurrentMonth = () => dayjs().month() + 1;
