/*
 * Follows a session through login, reload, logout and a second browser tab. The tests without a
 * role log in by hand on the page they have opened, which also lets them try a wrong password or
 * change the server's answer. The test with a role starts at work and looks at the way back
 * through the history.
 */
import { expect, logIn, test } from './harness';

test('the login opens the page that was asked for, and a reload keeps the session', async ({ page }) => {
  await page.goto('/CaiGouDD');
  // The refused attempt must not lose the page that was asked for, as the next login still has to
  // land there.
  await logIn(page, 'pur', 'wrong');
  await expect(page.getByText('密码错误')).toBeVisible();
  await logIn(page, 'pur');
  await expect(page.getByRole('heading', { name: '采购订单' })).toBeVisible();

  await page.goto('/');
  await expect(page.getByRole('tab', { name: '工作台' })).toBeVisible();
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByRole('button', { name: '退出登录' }).tap();
  await expect(page.getByText('用户登录')).toBeVisible();
  // A session that was merely hidden by the logout would come back with this reload.
  await page.reload();
  await expect(page.getByText('用户登录')).toBeVisible();
});

test.describe('somebody at work', () => {
  test.use({ role: 'bus' });

  test('finds the way back after a reload', async ({ page }) => {
    await page.goto('/Workbench');
    await page.getByRole('button', { name: '销售订单', exact: true }).tap();
    await page
      .getByRole('button', { name: /单号: XS/ })
      .first()
      .tap();
    await expect(page.getByRole('heading', { name: '单据信息' })).toBeVisible();
    // The reload wipes the app's memory, so the two steps back, to the list and then to the
    // workbench, must rest on something that outlasts it.
    await page.reload();
    await expect(page.getByRole('heading', { name: '单据信息' })).toBeVisible();
    await page.getByRole('button', { name: '返回' }).last().tap();
    await expect(page).toHaveURL(/\/XiaoShou$/);
    await page.getByRole('button', { name: '返回' }).last().tap();
    await expect(page).toHaveURL(/\/Workbench$/);

    // Nobody waits for the answer of a list any more.
    await page.goto('/CustomerVisitPlan');
    await page.getByText('选择客户名称').tap();
    await expect(page.getByText('客户列表')).toBeVisible();
    await page.reload();
    await expect(page.getByText('选择客户名称')).toBeVisible();
  });
});

test('whoever has no channel gets home, and back there after a reload', async ({ page }) => {
  await page.route(/_login.ashx/, async (route) => {
    const response = await route.fetch();
    // The real answer is kept except for app_channel: a later key wins over the same one from the
    // spread.
    await route.fulfill({ response, json: { ...(await response.json()), app_channel: null } });
  });
  await page.goto('/');
  await logIn(page, 'bus');
  const tab = page.getByRole('tab', { name: '工作台' });
  await expect(tab).toBeVisible();
  await page.reload();
  await expect(tab).toBeVisible();
});

test('a browser tab follows the login in another one', async ({ page, context }) => {
  await page.goto('/CaiGouDD');
  const other = await context.newPage();
  await other.goto('/');
  await logIn(other, 'pur');
  await expect(page.getByRole('heading', { name: '采购订单' })).toBeVisible();

  await other.getByRole('tab', { name: '我的' }).tap();
  await other.getByRole('button', { name: '退出登录' }).tap();
  await expect(page.getByText('用户登录')).toBeVisible();
  await logIn(other, 'bus');
  await expect(page.getByRole('tab', { name: '出货单' })).toBeVisible();
  // This tab last stood on the purchase orders of the previous user, and the next one must not be
  // led there.
  await expect(page).not.toHaveURL(/CaiGouDD/);
});
