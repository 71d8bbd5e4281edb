import { channelOf, staffByNumber } from '../sandbox/sessions';
import { expect, test } from './harness';
import { sessionOf } from './session';

test.use({ role: 'admin' });

test('two colleagues talk, and nobody else hears it', async ({ page, browser, sandbox }) => {
  const partner = staffByNumber('bus')!;
  const other = await browser.newContext({
    baseURL: sandbox.address,
    storageState: await sessionOf(sandbox.address, 'bus'),
  });
  const theirs = await other.newPage();
  const say = async (where: typeof page, text: string) => {
    await where.getByPlaceholder('请输入关键词').fill(text);
    await where.getByText('发送', { exact: true }).tap();
  };

  await page.goto('/MessagePage');
  await page.getByRole('button', { name: partner.name }).tap();
  await say(page, '样品到了吗？');
  await expect(page.getByText('样品到了吗？').filter({ visible: true })).toHaveCount(1);

  await theirs.goto('/');
  await theirs.getByRole('button', { name: '消息 1' }).tap();
  await expect(theirs.getByRole('button', { name: '[未读] 样品到了吗？' })).toBeVisible();
  await theirs.getByRole('button', { name: staffByNumber('admin')!.name }).tap();
  await expect(theirs.getByText('样品到了吗？').filter({ visible: true })).toHaveCount(1);
  await theirs.getByPlaceholder('请输入关键词').fill('今天到的');
  await theirs.getByPlaceholder('请输入关键词').press('Enter');
  await expect(page.getByText('今天到的').filter({ visible: true })).toHaveCount(1);
  await expect(theirs.getByPlaceholder('请输入关键词')).toBeFocused();

  // What was sent stays on the phone; another conversation knows nothing of it.
  await page.reload();
  await expect(page.getByText('样品到了吗？').filter({ visible: true })).toHaveCount(1);
  await page.goto('/MessagePage');
  await expect(page.getByText('今天到的')).toBeVisible();
  await expect(page.getByText('[未读]')).toHaveCount(0);
  await page.getByRole('button', { name: staffByNumber('pur')!.name }).tap();
  await expect(page.getByPlaceholder('请输入关键词')).toBeVisible();
  await expect(page.getByText('今天到的').filter({ visible: true })).toHaveCount(0);
  await other.close();
});

test('the newest approvals come first, also where the server sends them last', async ({ page }) => {
  const json = ['2026-01-05', '2026-03-09'].map((time, id) => ({
    id,
    type: 'chat',
    time,
    content: `审批${id}`,
  }));
  await page.route(/List_ShenHe/, (route) => route.fulfill({ json }));
  await page.goto('/IMPage?id=sys.shenhe&username=审核审批');
  await expect(page.getByText(/^审批\d$/)).toHaveText(['审批1', '审批0']);
});

test.describe('a purchasing manager', () => {
  test.use({ role: 'puradmin' });

  test('who reads in a chat that his orders are approved finds none waiting', async ({ page, sandbox }) => {
    const colleague = staffByNumber('admin')!;
    await page.goto('/');
    const waiting = page.getByRole('button', { name: /待审核采购订单/ });
    await expect(waiting).toHaveText(/[1-9]$/);
    await page.getByRole('button', { name: '消息' }).tap();
    await page.getByRole('button', { name: colleague.name }).tap();
    await expect(page.getByPlaceholder('请输入关键词')).toBeVisible();

    // Nothing that the app has sent, as if the colleague had done it.
    const post = async (path: string) =>
      (await page.request.post(`/services_app/${path}`, { form: { appCookie: 'true' } })).json();
    const { rows } = await post('shenhe/caigoudd.ashx?action=List&isnoshenhe=1&pageindex=1');
    for (const { BillID } of rows)
      await post(`comm/shenhe.ashx?action=ShenQingPast&BillID=${BillID}&BillPage=CaiGouDD`);
    const { id, name: username } = colleague;
    const message = { TypeIM: '0', id: String(id), username, content: '都审了' };
    sandbox.server.channels.publish(channelOf(staffByNumber('puradmin')!), JSON.stringify(message));

    await expect(page.getByText('都审了').filter({ visible: true })).toHaveCount(1);
    await page.goBack();
    await page.goBack();
    await expect(waiting).toHaveText(/\D0$/);
  });
});
