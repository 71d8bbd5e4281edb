/*
 * Breaks the server, the network or the session and checks that the app says so, stays usable and
 * recovers. Faults in the sandbox act on the server's answers, while routes in the browser cut
 * requests off or alter what comes back. Most journeys set the trouble up, go through the app,
 * remove it and then expect ordinary work to succeed. The order matters: trouble set before `goto`
 * meets the start of the app as well, trouble set after it only what follows.
 */
import { notices } from '../sandbox/notices';
import { channelOf, staffByNumber } from '../sandbox/sessions';
import { expect, logIn, test, type Page } from './harness';

/**
 * With this colon it finds the cards of the list by document, not those by line, whose colon is a
 * different character.
 */
const documents = (page: Page) => page.getByRole('button', { name: /单号: / });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

for (const kind of ['error', 'text', 'norows']) {
  test(`a login that meets "${kind}" fails and can be tried again`, async ({ page, sandbox }) => {
    await page.goto('/');
    // Added once the page is there, so that the login is what meets the fault and not the loading
    // of the form.
    sandbox.server.faults.add({ kind });
    await logIn(page, 'bus');
    await expect(page.getByText('登录失败，请重试！')).toBeVisible();
    sandbox.server.faults.clear();
    await logIn(page, 'bus');
    await expect(tab(page, '我的')).toBeVisible();
  });
}

test.describe('with a session', () => {
  test.use({ role: 'bus' });

  for (const kind of ['delay', 'error', 'text', 'norows']) {
    test(`tabs, list and drawer bear "${kind}" on every request`, async ({ page, sandbox }) => {
      sandbox.server.faults.add({ kind });
      await page.goto('/');
      for (const name of ['工作台', '我的', '首页', '出货单']) await tab(page, name).tap();
      await tab(page, '按明细').tap();
      await page.getByRole('button', { name: '筛选' }).tap();
      await page.getByRole('button', { name: '请选择拥有人' }).tap();
      // A slow answer still opens the picker, which has to close again by key. With the other
      // faults there is nothing to pick, and a message takes the place of the dialog.
      if (kind === 'delay') {
        await expect(page.getByRole('dialog')).toBeVisible();
        // The sheet listens a moment after it has appeared.
        await page.waitForTimeout(300);
        await page.keyboard.press('Escape');
      } else await expect(page.getByText(/^(选项加载失败，请重试|暂无可选项)$/)).toBeVisible();
      await expect(page.getByRole('dialog')).toBeHidden();
      await page.goBack();

      sandbox.server.faults.clear();
      // Going back to the list by document must fill it without a reload, although its earlier
      // requests failed.
      await tab(page, '按单').tap();
      await expect(documents(page)).toHaveCount(20);
    });
  }

  test('a server that says the least is enough to find a document, to open it and to save a form', async ({
    page,
    sandbox,
  }) => {
    sandbox.server.faults.add({ kind: 'lean' });
    await page.goto('/ChuHuoDan');
    await expect(documents(page)).toHaveCount(20);
    await documents(page).first().tap();
    await expect(page.getByText('单据信息').filter({ visible: true })).toHaveCount(1);
    // Fields that the server leaves out must not show up as the words a script makes of missing
    // values.
    await expect(page.getByText(/加载失败|undefined|null|NaN/)).toHaveCount(0);

    await page.goto('/BugFeedback');
    await page.getByPlaceholder(/^请尽可能详细/).fill('打不开');
    await page.getByText('提交', { exact: true }).tap();
    await expect(page.getByRole('alert')).toHaveText(/新增成功/);
  });

  test('what the server refuses to show is told in its own words', async ({ page }) => {
    await page.goto('/GongGaoDetail?BillID=0');
    await expect(page.getByText('加载失败')).toBeVisible();
    await expect(page.getByText('公告不存在', { exact: true })).toBeVisible();
  });

  test('a page opened without a network comes with it', async ({ page, context }) => {
    await page.goto('/');
    await expect(tab(page, '出货单')).toBeVisible();
    // The home page has come.
    await expect(page.getByText('加载中...')).toHaveCount(0);
    await context.setOffline(true);
    // No list: their code may have come ahead.
    await page.evaluate(() => {
      // The address is changed within the running app, since a real navigation would fail without
      // a network. The code of the new page has to be fetched once the connection returns.
      history.pushState(null, '', '/BugFeedback');
      dispatchEvent(new PopStateEvent('popstate'));
    });
    await expect(page.getByText('加载中...')).toBeVisible();
    await context.setOffline(false);
    await expect(page.getByRole('heading', { name: '问题反馈' })).toBeVisible();
    await expect(page.getByText('加载中...')).toHaveCount(0);
  });

  test('scripts that are lost at the start, or get no answer later, are asked for again', async ({
    page,
    context,
  }) => {
    // Names beginning with `index-` are broken off at once. The handler below does nothing, so
    // other scripts except `runtime` get no answer at all.
    await context.route(/\/index-\w+\.js$/, (route) => route.abort());
    await context.route(/\/(?!index|runtime)[^/]+\.js$/, () => undefined);
    await page.goto('/');
    // Both routes stay in force, and their patterns end at `.js`. The app can therefore come up
    // only through addresses they do not match, such as one with a query added.
    await expect(tab(page, '出货单')).toBeVisible({ timeout: 40_000 });
  });

  test.describe('who sees everything', () => {
    test.use({ role: 'admin' });

    test('a slow server holds back no page, only what is on it', async ({ page, sandbox }) => {
      await page.goto('/');
      sandbox.server.faults.add({ kind: 'delay', ms: '20000' });
      await page.reload();
      await page.getByRole('button', { name: '任务' }).tap();
      // Ten seconds are less than the delay of twenty, so the text must appear before any delayed
      // answer has come.
      await expect(page.getByText('类别筛选')).toBeVisible({ timeout: 10_000 });
    });
  });

  test.describe('who stands in for others', () => {
    test.use({ role: 'busadmin' });

    test('gets badge, accounts and notices once the server is back that was away at the start', async ({
      page,
      context,
      sandbox,
    }) => {
      const { channels, company } = sandbox.server;
      const answers = /\/(services_app|channel)\//;
      // The app itself still loads; only its data and its channel are answered with 503. The menu
      // has to open all the same.
      await context.route(answers, (route) => route.fulfill({ status: 503 }));
      await page.goto('/');
      await page.getByRole('button', { name: '账号', exact: true }).tap();
      await expect(page.getByText('切换账号')).toBeVisible();

      await context.unroute(answers);
      const listening = page.waitForResponse(/\/channel\//);
      // The browser was never offline, so it would not fire this event by itself. It tells the app
      // to try again.
      await page.evaluate(() => window.dispatchEvent(new Event('online')));
      await expect(page.getByRole('button', { name: '陈思远' })).toBeVisible();
      await page.getByRole('button', { name: '关闭菜单' }).tap({ position: { x: 370, y: 400 } });
      await expect(page.getByRole('button', { name: '消息' })).toHaveText(/\d/);
      // A notice published before the channel is answered might find nobody listening.
      await listening;
      channels.publish(channelOf(staffByNumber('busadmin')!), notices.arrival.write(company));
      await expect(page.getByRole('alert')).toBeVisible();
    });
  });

  /** What is told that the session has expired: a request, on a page, some at the tap on this. */
  const meetings: [what: string, path: string, address: string, button: string][] = [
    ['a list', 'chuhuodan.ashx?action=List_Detail', '/ChuHuoDan', ''],
    ['a tab press', 'isLogin', '/', '我的'],
    ['a picker', 'ListComb', '/SelectCus?type=companyname', ''],
    ['a form', 'action=Save', '/BugFeedback', '提交'],
    ['the start', 'Counts', '/', ''],
  ];
  for (const [what, path, address, button] of meetings) {
    test(`${what} that meets an expired session says so once and leads to the login`, async ({
      page,
      sandbox,
    }) => {
      // Tied to one path, so that the expiry is met at the step under test. The others can still
      // be answered as usual.
      sandbox.server.faults.add({ kind: 'expired', path });
      await page.goto(address);
      if (what === 'a form') await page.getByPlaceholder(/^请尽可能详细/).fill('打不开');
      if (button) await page.getByText(button, { exact: true }).last().tap();
      const alert = page.getByRole('alertdialog');
      await expect(alert).toHaveText(/登录失效，请重新登录/);
      // The dialog is the one place that says so; a toast beside it would tell the same thing
      // twice.
      await expect(page.getByRole('alert')).toHaveCount(0);

      sandbox.server.faults.clear();
      await page.getByRole('button', { name: '确认登录' }).tap();
      await expect(alert).toHaveCount(0);
      // The login must still be there after a reload. Another user then signs in, and a tab of his
      // shows that the new session has taken the place of the old.
      await page.reload();
      await logIn(page, 'pur');
      await expect(tab(page, '入库单')).toBeVisible();
    });
  }
});

test.describe('a row that is null', () => {
  test.use({ role: 'admin' });

  for (const [address, request, shown] of [
    ['/', 'qiehuan', (page) => page.getByRole('button', { name: '陈思远' })],
    ['/AnalyseDetail', '/data/', (page) => page.getByRole('row').nth(1)],
    ['/Week_Sales_Manager', 'action=Chart', (page) => page.getByRole('img', { name: /^折线图.*销售额/ })],
    ['/DDFenPei', 'sys_cell', (page) => page.getByRole('row').nth(1)],
  ] satisfies [string, string, (page: Page) => unknown][]) {
    test(`is left out on ${address}`, async ({ page }) => {
      await page.route(new RegExp(request), async (route) => {
        const response = await route.fetch();
        // Replaces the first match only: `{"rows":[{"id":1}]}` becomes `{"rows":[null,{"id":1}]}`.
        // The real rows remain, so the page still has something to show.
        await route.fulfill({ response, body: (await response.text()).replace('[{', '[null,{') });
      });
      await page.goto(address);
      if (address === '/') await page.getByRole('button', { name: '账号', exact: true }).tap();
      await expect(shown(page).first()).toBeVisible();
      await expect(page.getByText(/加载失败/)).toHaveCount(0);
    });
  }
});
