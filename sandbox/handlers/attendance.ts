/*
 * Records when people clock in and out, and derives daily, weekly and monthly statistics from it.
 * Punches are kept per server under "user id, space, day", and start with about two months of
 * generated history. Instants from the app pass through dayOf before they are stored or looked up,
 * so that they fall on the company's day. The statistics all come from count, which walks through
 * the days and applies to each the rules in force then.
 */
import { isWorkday, later, now } from '../company/calendar';
import { staff } from '../company/staff';
import { kept } from '../engine/kept';
import type { Call, Handlers, Server } from '../engine/server';

type Punches = [on?: string, off?: string];

const weekdays = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];
/**
 * Read and evaluated in UTC, so the machine's time zone can't shift the weekday.
 */
const weekday = (day: string) => new Date(`${day}T00:00Z`).getUTCDay();
/**
 * The seconds are derived from the minutes too, so equal input gives equal times: 522 becomes
 * 08:42:54.
 */
const clock = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60, (minutes * 7) % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');

/** Everybody has come to work since two months ago, some of them late, and now and then somebody forgot to clock out. */
function past() {
  const punches = new Map<string, Punches>();
  for (let back = 1; back <= 62; back++) {
    const day = later(now(), -back);
    if (!isWorkday(day)) continue;
    staff.forEach(({ id }, place) => {
      // A remainder from 0 to 28 that depends only on the day's distance and the person's place,
      // so the history is reproducible. 7 means absent and 11 means no clocking out.
      const chance = (back * 31 + place * 17) % 29;
      const off = chance === 11 ? undefined : `${day}T${clock(1080 + chance)}`;
      // Arrivals lie between 08:42 and 09:10, so with a start at 09:00 a chance of 19 or more is
      // late. Departures begin at 18:00.
      if (chance !== 7) punches.set(`${id} ${day}`, [`${day}T${clock(522 + chance)}`, off]);
    });
  }
  return punches;
}

/** The rules that somebody has made, each with its first day: earlier days keep theirs. */
const rules = kept((): { since: string; data: Record<string, string> }[] => []);

/**
 * Takes the last rule that had begun by that day, which requires them in ascending order. Days
 * before the first rule get an empty one, and count fills in its defaults.
 */
const ruleOn = (server: Server, day: string) =>
  rules(server).findLast(({ since }) => since <= day)?.data ?? {};
const punches = kept(past);

/** The company's own day of an instant. */
const dayOf = (instant: string) =>
  new Date(Date.parse(instant) + 8 * 3600_000).toISOString().slice(0, 19).replace('T', ' ');

/**
 * Reads fixed positions, so it doesn't matter whether a T or a space separates date and time.
 * Seconds are ignored: 09:00:59 isn't late for 09:00.
 */
const minutesOf = (time: string) => Number(time.slice(11, 13)) * 60 + Number(time.slice(14, 16));

/** What has come together from one day up to another, today at the latest. */
function count({ server, user }: Call, start: string, end: string) {
  const today = now().slice(0, 10);
  const sum = { worked: 0, days: 0, late: 0, early: 0, missed: 0, out: 0, made: 0, due: 0 };
  for (let day = start; day <= end && day <= today; day = later(day, 1)) {
    const {
      AttendanceStartTime = '09:00',
      AttendanceEndTime = '18:00',
      AttendanceWorkdays,
    } = ruleOn(server, day);
    // Weekdays named by the rule replace the company's calendar altogether.
    const works = AttendanceWorkdays
      ? AttendanceWorkdays.split(',').includes(weekdays[weekday(day)])
      : isWorkday(day);
    const [on, off] = punches(server).get(`${user.id} ${day}`) ?? [];
    // A workday expects two punches. Those made are counted on other days as well, so they can
    // exceed what is due.
    if (works) sum.due += 2;
    sum.made += Number(!!on) + Number(!!off);
    if (works && on && minutesOf(on) > minutesOf(`2000-01-01 ${AttendanceStartTime}`)) sum.late++;
    if (works && off && minutesOf(off) < minutesOf(`2000-01-01 ${AttendanceEndTime}`)) sum.early++;
    if (on && off) {
      sum.days++;
      sum.worked += minutesOf(off) - minutesOf(on);
    }
    // Today isn't over yet.
    if (day < today && works) {
      // Without clocking in the day counts as out, even if there is a clocking out; only a missing
      // clocking out counts as missed.
      if (!on) sum.out++;
      else if (!off) sum.missed++;
    }
  }
  // Only days with both punches enter the average: 1140 minutes over 2 days give "9.5". With no
  // such day it is "0.0".
  return { ...sum, average: (sum.days ? sum.worked / sum.days / 60 : 0).toFixed(1) };
}

/**
 * The end may be a date that doesn't exist, such as April 31: days are compared as text, so April
 * 30 is still included and May 1 isn't.
 */
function period(call: Call, end: (start: string) => string) {
  const start = call.fields.StartDate.replace(/\./g, '-');
  const { average, late, early, missed, out } = count(call, start, end(start));
  const data = {
    averageWorkDuration: average,
    TotalLate: late,
    TotalLeave: early,
    TotalMissed: missed,
    TotalOut: out,
  };
  return { data };
}

export const handlers: Handlers = {
  'Attendance/attendanceSetting.ashx?action=View'({ server }) {
    const data = rules(server).at(-1)?.data;
    if (!data) return {};
    const today = now().slice(0, 10);
    const { AttendanceStartTime, AttendanceEndTime } = data;
    return {
      data: {
        ...data,
        AttendanceStartTime: `${today}T${AttendanceStartTime}:00`,
        AttendanceEndTime: `${today}T${AttendanceEndTime}:00`,
      },
    };
  },
  'Attendance/attendanceSetting.ashx?action=SettingInsert'({ server, fields, user }) {
    if (user.role !== 'admin') throw new Error('只有管理员可以修改考勤设置');
    const since = now().slice(0, 10);
    const all = rules(server);
    // A second change on the same day replaces the first, so there is one rule per first day and
    // the order that ruleOn needs is kept.
    if (all.at(-1)?.since === since) all.pop();
    all.push({ since, data: fields });
    return { Msg: '保存成功' };
  },
  'Attendance/attendance.ashx?action=UserClock'({ server, fields, user }) {
    const [on, off] = punches(server).get(`${user.id} ${dayOf(fields.ClockDate).slice(0, 10)}`) ?? [];
    return { data: [on, off].flatMap((ClockTime) => (ClockTime ? [{ ClockTime }] : [])) };
  },
  'Attendance/attendance.ashx?action=Insert'({ server, fields, user }) {
    const time = dayOf(fields.ClockTime);
    const day = `${user.id} ${time.slice(0, 10)}`;
    const [on, off] = punches(server).get(day) ?? [];
    // The first clocking in of a day stands, while each later clocking out overwrites the one
    // before.
    if (fields.Type === '1') punches(server).set(day, [on ?? time, off]);
    else punches(server).set(day, [on, time]);
    return { Msg: '打卡成功' };
  },
  'Attendance/attendance.ashx?action=DayStatistics'(call) {
    const { ClockDate } = call.fields;
    const { average, missed, made, due } = count(call, ClockDate, ClockDate);
    const data = {
      averageWorkDuration: average,
      TotalFieldWork: 0,
      TotalMissingClock: missed,
      TotalActualAttendance: made,
      TotalScheduledAttendance: due,
    };
    return { data };
  },
  'Attendance/attendance.ashx?action=WeekStatistics': (call) => period(call, (start) => later(start, 6)),
  'Attendance/attendance.ashx?action=MonthStatistics': (call) =>
    period(call, (start) => `${start.slice(0, 8)}31`),
};
