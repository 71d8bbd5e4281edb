/*
 * Checks that going back, by the browser, the app's own button or Escape, first closes what is
 * open over a page and only then leaves the page. The first test covers drawers, menus, photos and
 * pages opened by address, the second a tab whose history begins with the app, the third a
 * question over a photo viewer.
 */
import { expect, test, type Page } from './harness';

test.use({ role: 'admin' });

/** At a person's pace. The browser isn't awaited: where the app answers in its place, no page comes. */
async function goBack(page: Page) {
  await page.waitForTimeout(400);
  // The promise may fail long after the test has moved on, so its error is swallowed here; what
  // the page shows afterwards is the actual check.
  void page.goBack().catch(() => undefined);
}

test('back closes what lies over a page, and leaves the page only after that', async ({ page, sandbox }) => {
  const photo = '合同签字页.png';
  const { archive, company } = sandbox.server;
  // The photo has to be among the order's attachments, or there would be nothing to open on that
  // tab.
  const order = company.bills.find(
    (bill) => bill.page === 'XiaoShou' && archive.attachmentsOf(bill.id).some(({ name }) => name === photo),
  )!;
  const button = (name: string) => page.getByRole('button', { name }).first();
  // Opens something by its button and goes back once. What opens counts as a dialog unless the
  // caller names another element.
  async function opensAndCloses(opener: string, over = page.getByRole('dialog')) {
    await button(opener).tap();
    await expect(over).toBeVisible();
    await goBack(page);
    await expect(over).toBeHidden();
  }

  await page.goto('/XiaoShou');
  await button('筛选').tap();
  await button('返回').tap();
  await expect(button('关闭筛选')).toBeHidden();
  await expect(page).toHaveURL(/XiaoShou$/);
  await page.getByRole('button', { name: `单号: ${order.head.PENO}` }).tap();
  await page.getByRole('tab', { name: /^附件/ }).tap();
  await opensAndCloses(photo);
  await goBack(page);
  await expect(page).toHaveURL(/XiaoShou$/);

  await page.goto('/CusTouSuList');
  await opensAndCloses('全部', page.getByRole('radiogroup'));
  // What is open beneath another page has to wait.
  await button('全部').tap();
  // A key press goes to the focused button, so the open choice lying over it can't catch it as it
  // would a tap.
  await button('新增投诉与建议').press('Enter');
  await expect(page).not.toHaveURL(/CusTouSuList$/);
  await goBack(page);
  await expect(page).toHaveURL(/CusTouSuList$/);
  await page.goto('/');
  await opensAndCloses('账号', button('关闭菜单'));
  // Nothing of the app lies behind a page that was opened by its address.
  await page.goto(`/XiaoShouBillCh?BillID=${order.id}&title=单据`);
  await opensAndCloses('更多操作');
  await goBack(page);
  await expect(page).toHaveURL(/Home_index$/);
});

test("back goes on working where the app is its tab's first entry", async ({ page, context, sandbox }) => {
  const opened = context.waitForEvent('page');
  // With `noopener` the new tab has no link to this one and starts a history of its own.
  await page.evaluate((address) => void window.open(address, '_blank', 'noopener'), sandbox.address);
  const tab = await opened;
  const back = async () => {
    await tab.waitForTimeout(400);
    // Calls the prototype's method, which passes over a `back` set on the `history` object itself.
    await tab.evaluate(() => History.prototype.back.call(history));
  };
  await tab.getByRole('button', { name: '账号' }).tap();
  await back();
  // The first step closes the menu; this one has nothing left to close, and the app must still
  // answer afterwards.
  await back();
  await tab.getByRole('button', { name: /^消息/ }).tap();
  await expect(tab).toHaveURL(/MessagePage/);
  await back();
  await expect(tab.getByRole('button', { name: /^消息/ })).toBeVisible();
});

test('Escape answers a question, and leaves open what it was asked over', async ({ page }) => {
  await page.goto('/CredPhotoGallery');
  await page.locator('canvas').first().tap();
  const viewer = page.getByRole('dialog');
  const question = page.getByRole('alertdialog');
  // Stands in for the long press that brings up the question.
  await viewer.locator('img').first().dispatchEvent('contextmenu');
  await expect(question).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(question).toBeHidden();
  await expect(viewer).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(viewer).toBeHidden();
});
