/*
 * Follows the attendance page through both of its sides: a manager who edits the rule, and staff
 * who clock in under it. Rules are set through the page or, to stand for a colleague or to prepare
 * a test, posted straight to the server. The sandbox's Wi-Fi is what the app takes for the current
 * connection, so a rule made from its `SSID` and `BSSID` fits until a test changes them. Faults on
 * single actions show what the page keeps when a read or a save fails.
 */
import { expect, logIn, test, type Page } from './harness';
import { sessionOf } from './session';

/**
 * Takes the last match in the document, which is the button of a sheet where one has opened after
 * the page's own. A plain string matches a part of the name, a pattern with `^` only its
 * beginning.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();

test.use({
  role: 'admin',
  geolocation: { latitude: 22.55, longitude: 114.09 },
  permissions: ['geolocation'],
});

test('a manager sets the rule, and staff clock in at the office only', async ({ page, browser, sandbox }) => {
  await page.goto('/ClockIn');
  await expect(button(page, '上班无法打卡')).toBeDisabled();
  await page.getByRole('tab', { name: 'Wi-Fi管理' }).tap();
  await button(page, '添加办公 Wi-Fi').tap();
  await page.getByRole('checkbox', { name: /当前连接/ }).tap();
  await button(page, '确定').tap();
  await button(page, /^考勤工作日/).tap();
  // Adds the weekend to the days already chosen, as 周一至周日 further down confirms, so that the rule
  // covers whatever day the test runs on.
  for (const day of ['周六', '周日']) await page.getByRole('checkbox', { name: day }).tap();
  await button(page, '确定').tap();
  await button(page, '保存配置').tap();
  await expect(page.getByText('保存成功')).toBeVisible();
  await page.getByRole('tab', { name: '打卡' }).tap();
  await expect(button(page, '上班打卡')).toBeEnabled();

  // A rule that can't be read for once isn't taken for none.
  sandbox.server.faults.add({ kind: 'error', path: 'action=View', times: '2' });
  // The reload drops what the page holds in memory, so the rule has to come from the server again.
  await page.reload();
  await page.getByRole('tab', { name: 'Wi-Fi管理' }).tap();
  await button(page, '点击重试').tap();
  await expect(page.getByText('周一至周日')).toBeVisible();

  // A second context has its own cookies, so the clerk's session doesn't replace the manager's on
  // `page`.
  const phone = await browser.newContext({
    storageState: await sessionOf(sandbox.address, 'bus'),
    baseURL: sandbox.address,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    geolocation: { latitude: 22.55, longitude: 114.09 },
    permissions: ['geolocation'],
  });
  const clock = await phone.newPage();
  await clock.goto('/ClockIn');
  await expect(clock.getByRole('tab', { name: 'Wi-Fi管理' })).toHaveCount(0);

  await clock.getByRole('tab', { name: '统计' }).tap();
  // Nothing has been punched yet. At the end this must read 1 / 2, because the failed clock-in and
  // the refused clock-out add nothing to the one punch that was taken.
  await expect(clock.getByText('0 / 2')).toBeVisible();
  await clock.getByRole('tab', { name: '打卡' }).tap();

  // A punch that the server hasn't taken doesn't count.
  sandbox.server.faults.add({ kind: 'error', path: 'action=Insert', times: '1' });
  await button(clock, '上班打卡').tap();
  await expect(clock.getByText(/未将对象引用设置到对象的实例/)).toBeVisible();
  // The app looks first what has become of it.
  await expect(button(clock, '上班打卡')).toBeEnabled();
  // One that it has taken does, even if it won't say so again.
  sandbox.server.faults.add({ kind: 'error', path: 'action=UserClock', times: '1' });
  // This time the punch is stored and the read after it fails; the page must still report success.
  await button(clock, '上班打卡').tap();
  await expect(clock.getByText('打卡成功')).toBeVisible();
  await button(clock, '我知道了').tap();
  await expect(clock.getByText(/^已打卡 \d\d:\d\d:\d\d$/)).toBeVisible();

  // Before the working day has ended, the app asks.
  await clock.addLocatorHandler(clock.getByText(/确定现在打下班卡吗/), () => button(clock, '确定').tap());
  // Who has left can't clock out.
  await expect(button(clock, '下班打卡')).toBeEnabled();
  // Changed only after the button was seen enabled, so the app has to look at the Wi-Fi again when
  // it is tapped.
  sandbox.server.wifi.BSSID = '00:00:00:00:00:01';
  await button(clock, '下班打卡').tap();
  await expect(button(clock, '下班无法打卡')).toBeDisabled();

  await clock.getByRole('tab', { name: '统计' }).tap();
  await expect(clock.getByText('1 / 2')).toBeVisible();
  // This context was made by hand, so the test closes it itself.
  await phone.close();
});

test('after a saved rule, only what is changed next is kept from a colleague', async ({ page, sandbox }) => {
  const { SSID: WifiName, BSSID: BssID } = sandbox.server.wifi;
  const rule = { AttendanceStartTime: '09:00', AttendanceEndTime: '18:00', WifiName, BssID };
  // Saves a rule past the page, as a colleague would from elsewhere. `page.request` shares the
  // cookies of the page, so the login holds for it too.
  const set = (form: Record<string, string>) =>
    page.request.post('/services_app/Attendance/attendanceSetting.ashx?action=SettingInsert', { form });
  // Flips one day and saves. A day that is already in the rule would be taken out.
  const toggle = async (day: string) => {
    await button(page, /^考勤工作日/).tap();
    await page.getByRole('checkbox', { name: day }).tap();
    await button(page, '确定').tap();
    await button(page, '保存配置').tap();
  };
  await page.goto('/ClockIn');
  // Shows that the page has found no rule yet, before one is posted behind its back.
  await expect(button(page, '上班无法打卡')).toBeDisabled();
  await set({ ...rule, AttendanceWorkdays: '周一,周二' });
  await page.reload();
  await page.getByRole('tab', { name: 'Wi-Fi管理' }).tap();
  // What has been saved stands, though it can't be read again.
  sandbox.server.faults.add({ kind: 'error', path: 'action=View' });
  await toggle('周三');
  await expect(page.getByText('保存成功')).toBeVisible();
  // From here 周四 is a change that the server hasn't taken, on top of the saved 周一 to 周三.
  sandbox.server.faults.add({ kind: 'error', path: 'SettingInsert' });
  await toggle('周四');
  await expect(page.getByText(/未将对象引用设置到对象的实例/)).toBeVisible();
  sandbox.server.faults.clear();

  // The colleague's rule differs in its start time. After the reload the page must join both:
  // 08:30 from the server, since the start wasn't touched here, and 周一至周四, since the unsaved 周四 is
  // kept. Keeping the whole old rule would show 09:00.
  await set({ ...rule, AttendanceStartTime: '08:30', AttendanceWorkdays: '周一,周二,周三' });
  await page.reload();
  await page.getByRole('tab', { name: 'Wi-Fi管理' }).tap();
  await expect(button(page, /^考勤工作日/)).toContainText('周一至周四');
  await expect(button(page, /^考勤开始时间/)).toContainText('08:30');

  // Whoever has been elsewhere goes on with the rule as it is by then.
  await set({ ...rule, AttendanceStartTime: '08:45', AttendanceWorkdays: '周一,周二,周三' });
  await button(page, /^Wi-Fi昵称/).tap();
  await page.waitForTimeout(2000);
  await page.goBack();
  // The page showed 08:30 before, so 08:45 can only have come from a new read, and 周四 has to
  // outlive that as well.
  await expect(button(page, /^考勤开始时间/)).toContainText('08:45');
  await expect(button(page, /^考勤工作日/)).toContainText('周一至周四');
});

test('whoever leaves a changed rule leaves the attendance', async ({ page }) => {
  // Goes through the home page, so that there is a page to return to when the attendance is left.
  await page.goto('/');
  await page.getByRole('tab', { name: '工作台' }).tap();
  await page.getByText('考勤').first().tap();
  await page.getByRole('tab', { name: 'Wi-Fi管理' }).tap();
  await button(page, '添加办公 Wi-Fi').tap();
  await page.getByRole('checkbox', { name: /当前连接/ }).tap();
  await button(page, '确定').tap();
  await button(page, '关闭').tap();
  await button(page, '离开').tap();
  await expect(page.getByRole('tab', { name: 'Wi-Fi管理' })).toHaveCount(0);
});

test('whoever confirms the rule as it is has changed nothing', async ({ page, sandbox }) => {
  const { SSID: WifiName, BSSID: BssID } = sandbox.server.wifi;
  await page.goto('/');
  await page.getByRole('tab', { name: '工作台' }).tap();
  // Posted before the attendance is opened, so that its first read already finds this rule.
  await page.request.post('/services_app/Attendance/attendanceSetting.ashx?action=SettingInsert', {
    form: {
      AttendanceStartTime: '08:40',
      AttendanceEndTime: '17:40',
      AttendanceWorkdays: '周二',
      WifiName,
      BssID,
    },
  });
  await page.getByText('考勤').first().tap();
  await page.getByRole('tab', { name: 'Wi-Fi管理' }).tap();
  // Opens each row and confirms it untouched. Only the Wi-Fi needs a choice, and the current
  // connection is the one that the rule already names.
  for (const row of [/^考勤开始时间/, /^考勤结束时间/, /^考勤工作日/, /^Wi-Fi昵称/]) {
    await button(page, row).tap();
    if (String(row).includes('Wi-Fi')) await page.getByRole('checkbox', { name: /当前连接/ }).tap();
    await button(page, '确定').tap();
  }
  await expect(button(page, /^考勤开始时间/)).toContainText('08:40');
  // No 离开 is tapped here, unlike in the test before: a question about unsaved changes would keep
  // the page open and fail the next line.
  await button(page, '关闭').tap();
  await expect(page.getByRole('tab', { name: 'Wi-Fi管理' })).toHaveCount(0);
});

test('a punch whose position comes late is none of the next user', async ({ page, sandbox }) => {
  const { SSID: WifiName, BSSID: BssID } = sandbox.server.wifi;
  await page.goto('/ClockIn');
  await expect(button(page, '上班无法打卡')).toBeDisabled();
  await page.request.post('/services_app/Attendance/attendanceSetting.ashx?action=SettingInsert', {
    form: {
      AttendanceStartTime: '09:00',
      AttendanceEndTime: '18:00',
      AttendanceWorkdays: '周一',
      WifiName,
      BssID,
    },
  });
  await page.reload();
  let find = () => {};
  // The constructor runs its callback at once, so `find` is the real `resolve` from here on.
  const found = new Promise<void>((resolve) => (find = resolve));
  // Set up before the tap, or a quick request could pass unseen.
  const asked = page.waitForRequest(/geocoder/);
  // Holds the lookup of the position until `find` is called, which happens only after the other
  // user has logged in.
  await page.route(/geocoder/, (route) => found.then(() => route.continue()));
  await button(page, '上班打卡').tap();
  await asked;
  await button(page, '返回').tap();
  await page.getByRole('tab', { name: '我的', exact: true }).tap();
  await button(page, '退出登录').tap();
  await logIn(page, 'bus');
  await expect(page.getByRole('tab', { name: '我的', exact: true })).toBeVisible();
  const position = page.waitForResponse(/geocoder/);
  find();
  await position;
  // Leaves time for a punch to follow the position; without it the empty list would prove nothing.
  await page.waitForTimeout(500);
  const punches = sandbox.server.journal.entries.filter(({ path }) =>
    path.includes('attendance.ashx?action=Insert'),
  );
  expect(punches).toEqual([]);
});
