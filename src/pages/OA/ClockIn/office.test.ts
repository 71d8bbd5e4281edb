import { clockOf, isLate, isOffice, weekdays, workdayText } from './office';

test.each([
  ['周一,周二,周三,周四,周五', '周一至周五'],
  ['周一,周二,周四', '周一至周二,周四'],
  ['周一,周三,周四', '周一,周三,周四'],
  ['周六,周日', '周六至周日'],
  ['周日,周一', '周日,周一'],
  ['周三', '周三'],
])('%s reads %s', (days, text) => expect(workdayText(days.split(','))).toBe(text));

test.each([
  ['A4:3B:fa:10:22:07', 'a4:3b:fa:10:22:7', true],
  ['a4:3b:fa:10:22:7c', 'a4:3b:fa:10:22:7d', false],
  ['', '', false],
])('a phone in %j is at the office of %j: %s', (BSSID, BssID, found) =>
  expect(isOffice({ BSSID, SSID: '' }, { BssID })).toBe(found),
);

test.each([
  ['2026-12-25T08:59:30', '08:59'],
  ['09:00', '09:00'],
  ['', undefined],
  ['08:30:00', '08:30'],
  ['soon', '--'],
])('of %j the clock shows %s', (time, shown) => expect(clockOf(time)).toBe(shown));

test.each([
  ['2026-12-25T09:00:59', {}, false],
  ['2026-12-25T09:01:00', {}, true],
  ['2026-12-26T11:00:00', {}, false],
  ['2026-12-26T11:00:00', { AttendanceWorkdays: '周六', AttendanceStartTime: '10:30' }, true],
  ['23:59', { AttendanceWorkdays: weekdays.join() }, true],
  [undefined, {}, false],
])('who comes at %s under %j is late: %s', (punch, rule, late) => expect(isLate(punch, rule)).toBe(late));
