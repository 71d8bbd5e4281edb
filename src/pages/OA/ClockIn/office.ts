import dayjs from 'dayjs';
import type { WifiInfo } from '@/platform/wifi';
import type { AttendanceGroup } from './requests';

export const weekdays = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'];

export const weekdayOf = (day: dayjs.Dayjs) => weekdays[(day.day() + 6) % 7];

/** Phones write the address of a network in either case, and some without leading zeros. */
const plain = (address = '') =>
  address
    .split(':')
    .map((part) => part.padStart(2, '0'))
    .join(':')
    .toLowerCase();

export const isOffice = (wifi?: WifiInfo, office?: Partial<AttendanceGroup>) =>
  !!wifi?.BSSID && plain(wifi.BSSID) === plain(office?.BssID);

export const workdaysOf = ({ AttendanceWorkdays }: Partial<AttendanceGroup>) =>
  (AttendanceWorkdays ?? '').split(',').filter(Boolean);

/** "周一至周五,周日": the days that follow each other from the first one are drawn together. */
export function workdayText(days: readonly string[]): string {
  const places = days.map((day) => weekdays.indexOf(day));
  const run = places.findIndex((place, index) => place !== places[0] + index);
  const end = run < 0 ? days.length : run;
  return end < 2 ? days.join(',') : [`${days[0]}至${days[end - 1]}`, ...days.slice(end)].join(',');
}

/** What stands for a time that can't be read. */
export const unread = '--';

/** "HH:mm" of what the server answers, be it a whole date or the time alone. */
export function clockOf(time: string | undefined, pattern = 'HH:mm'): string | undefined {
  if (!time) return undefined;
  const moment = dayjs(/^\d\d?:\d\d/.test(time) ? `2000-01-01 ${time}` : time);
  return moment.isValid() ? moment.format(pattern) : unread;
}

/** The rule that is suggested, and holds as long as nobody has set one. */
export const usual = {
  AttendanceStartTime: '09:00',
  AttendanceEndTime: '18:00',
  AttendanceWorkdays: '周一,周二,周三,周四,周五',
};

/** When the work of a day begins and ends. */
export const hoursOf = ({ AttendanceStartTime, AttendanceEndTime }: Partial<AttendanceGroup>) => ({
  start: clockOf(AttendanceStartTime) ?? usual.AttendanceStartTime,
  end: clockOf(AttendanceEndTime) ?? usual.AttendanceEndTime,
});

/** Whether somebody has come after the work of the day had begun. On a free day nobody is late. */
export function isLate(punch: string | undefined, office: Partial<AttendanceGroup>): boolean {
  const { start } = hoursOf(office);
  const days = workdaysOf(office.AttendanceWorkdays ? office : usual);
  const day = dayjs(punch);
  // A time alone is one of today.
  const isWorkday = days.includes(weekdayOf(day.isValid() ? day : dayjs()));
  return !!punch && start !== unread && isWorkday && clockOf(punch)! > start;
}
