import { expect, logIn, test, type Page } from './harness';

test.use({ role: 'admin' });

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();

test('every entry of the profile and of the drawer opens its page and leads back', async ({ page }) => {
  await page.goto('/MeHome');
  for (const entry of ['问题反馈', '意见反馈', '通用设置']) {
    await press(page, entry);
    await expect(heading(page, entry)).toBeVisible();
    await press(page, '返回');
  }
  await press(page, '关于我们');
  for (const agreement of ['隐私政策', '用户协议']) {
    await press(page, agreement);
    await expect(heading(page, agreement)).toBeVisible();
    await expect(
      page.getByTitle('网页').contentFrame().frameLocator('iframe').getByRole('heading', { name: agreement }),
    ).toBeVisible();
    await press(page, '返回');
  }
  await expect(heading(page, '关于Tessary')).toBeVisible();
  await press(page, '返回');

  await page.getByRole('tab', { name: '首页' }).tap();
  await press(page, '账号');
  await press(page, '设置');
  await expect(heading(page, '通用设置')).toBeVisible();
});

test('the settings follow the permissions of the browser', async ({ page, context }) => {
  await page.goto('/SettingPage');
  const location = page.getByRole('button', { name: /位置信息权限/ });
  await expect(location).toContainText('去开启');
  await context.grantPermissions(['geolocation']);
  await expect(location).toContainText('已开启');
});

test('a browser is offered a version only while the server has another build than the one that runs', async ({
  page,
  sandbox,
}) => {
  sandbox.server.versions.version = '9.0.0';
  await page.goto('/MeHome');
  await expect(page.getByText('已是最新版本')).toBeVisible();

  const build = (name: string) =>
    page.route('/', async (route) => {
      const served = await route.fetch();
      await route.fulfill({ response: served, body: (await served.text()).replace(/index-\w+\.js/, name) });
    });
  await build('index-next.js');
  await page.reload();
  await expect(page.getByText('v9.0.0 版本更新')).toBeVisible();
  await page.unrouteAll({ behavior: 'wait' });
  await page.getByRole('button', { name: '升级' }).tap();
  await expect(page.getByText('已是最新版本')).toBeVisible();
  await expect(page.getByText('v9.0.0 版本更新')).toHaveCount(0);
});

test('the network log keeps the secrets of a login', async ({ page, sandbox }) => {
  // The log begins when its page is first shown.
  await page.goto('/NetWordLogPage');
  await press(page, '清空');
  await press(page, '返回');
  await page.getByRole('tab', { name: '我的' }).tap();
  await press(page, '退出登录');
  await page.getByPlaceholder('请输入用户名').fill('bus');
  await page.getByPlaceholder('请输入手机号').fill('13800000000');
  await press(page, '获取验证码');
  await expect.poll(() => sandbox.server.sessions.codes.get('bus')).toBeTruthy();
  const code = sandbox.server.sessions.codes.get('bus')!;
  await page.getByPlaceholder('请输入验证码').fill(code);
  await logIn(page, 'bus');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();

  // Only the address leads to this page, and a reload would empty it.
  await page.evaluate(() => {
    history.pushState({}, '', '/NetWordLogPage');
    dispatchEvent(new PopStateEvent('popstate', { state: {} }));
  });
  await page
    .getByRole('button', { name: /_login.ashx\s+Login/ })
    .first()
    .tap();
  const shown = page.getByRole('dialog');
  await expect(shown).toContainText('Password: ******');
  await expect(shown).toContainText('"app_token": "******"');
  const token = await page.evaluate(() => JSON.parse(localStorage.getItem('userinfo')!).app_token as string);
  for (const secret of [token, code]) await expect(shown).not.toContainText(secret);
});
