import dayjs from 'dayjs';
import { ask, write, type Change } from '@/services/ask';
import { formEncode, type Fields } from '@/services/endpoints';
import { onServer } from '@/services/otherServers';
import { url_Address_Development } from '@/services/settings';

/** When, where and in which network the company works. */
export interface AttendanceGroup {
  AttendanceGroupName: string;
  AttendanceType: string;
  /** Sent as "HH:mm"; the server answers with a whole date. */
  AttendanceStartTime: string;
  AttendanceEndTime: string;
  /** "周一,周二" */
  AttendanceWorkdays: string;
  AttendanceMethod: string;
  WifiName: string;
  BssID: string;
}

export interface ClockRecord {
  ClockDate: string;
  ClockWeek: string;
  ClockTime: string;
  ClockResults: string;
  ClockAddress: string;
  /** "1" when the work begins, "2" when it ends. */
  Type: '1' | '2';
  ClockMethod: string;
  ClockRemarks: string;
}

type Stat = number | string;

export interface AttendanceStats {
  averageWorkDuration: Stat;
  TotalLate: Stat;
  /** Of a day. */
  TotalFieldWork: Stat;
  TotalMissingClock: Stat;
  TotalActualAttendance: Stat;
  TotalScheduledAttendance: Stat;
  /** Of a week or a month. */
  TotalLeave: Stat;
  TotalMissed: Stat;
  TotalOut: Stat;
}

const sent = (body: Fields): Change<never> => ({
  ...onServer(url_Address_Development),
  body: formEncode(body),
});

const read = async <Data>(path: string, body: Fields = {}) =>
  (await ask<{ data: Partial<Data> | null }>(path, sent(body))).data ?? undefined;

/** Somebody clocks in, and the rule is changed, by paths that begin so. */
export const punching = 'Attendance/attendance.ashx';
export const ruling = 'Attendance/attendanceSetting.ashx';

/** Empty as long as nobody has set it, and without what the server leaves open. */
export async function GetAttendanceGroupListDetail(): Promise<Partial<AttendanceGroup>> {
  const rule = (await read<AttendanceGroup>('Attendance/attendanceSetting.ashx?action=View')) ?? {};
  return Object.fromEntries(Object.entries(rule).filter(([, value]) => (value as unknown) !== null));
}

export const SaveAttendanceSetting = (group: AttendanceGroup) =>
  write('Attendance/attendanceSetting.ashx?action=SettingInsert', sent({ ...group }), '保存失败');

/** The times at which the user has clocked in and out on that day. */
export async function GetAttendanceUserClock(instant: Date): Promise<(string | undefined)[]> {
  const punches = await read<{ ClockTime?: string }[]>('Attendance/attendance.ashx?action=UserClock', {
    ClockDate: instant.toISOString(),
  });
  return Array.from(punches ?? [], (punch) => punch?.ClockTime);
}

export const AddAttendanceGroupListDetail = (record: ClockRecord) =>
  write('Attendance/attendance.ashx?action=Insert', sent({ ...record }), '打卡失败，请重试');

export const CountDayAttendance = () =>
  read<AttendanceStats>('Attendance/attendance.ashx?action=DayStatistics', {
    ClockDate: dayjs().format('YYYY-MM-DD'),
  });

/** `StartDate` as "YYYY.MM.DD" */
export const CountWeekAttendance = (StartDate: string) =>
  read<AttendanceStats>('Attendance/attendance.ashx?action=WeekStatistics', { StartDate });

export const CountMonthAttendance = (StartDate: string) =>
  read<AttendanceStats>('Attendance/attendance.ashx?action=MonthStatistics', { StartDate });
