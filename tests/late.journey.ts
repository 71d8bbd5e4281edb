/*
 * Holds answers back, by a fault with a delay or by a route that waits, and moves on in the app
 * before they arrive; one test has notices pushed over open approvals instead. A late answer may
 * report its result, but must not close a dialog, open a page or show up for another user. The
 * wait for a response is registered before the action that causes it, and its effect is judged
 * after it has been awaited.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { notices } from '../sandbox/notices';
import { channelOf, staffByNumber } from '../sandbox/sessions';
import { expect, logIn, test, type Page } from './harness';

// An answer that comes late acts on what asked for it, and leaves alone whatever is there by then.

test.use({ role: 'admin' });

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

test('a price that is saved late leaves the next dialog open', async ({ page, sandbox }) => {
  const { company, faults } = sandbox.server;
  // This is the server's own record and not a copy, so the last poll sees the new place once the
  // save has reached it.
  const row = company.newest('Stock');
  const dialog = page.getByRole('dialog');
  const edit = async (what: string, text: string) => {
    await button(page, '更多操作').tap();
    await button(page, what).tap();
    await dialog.getByRole('textbox').fill(text);
  };
  await page.goto(`/StockQueryViewBill?BillID=${row.id}`);
  await page.getByText('库存信息').waitFor();
  faults.add({ kind: 'delay', ms: '4000', path: 'Edit_LowSalePrice' });
  const answer = page.waitForResponse(/Edit_LowSalePrice/);
  await edit('修改最低售价', '100');
  await dialog.getByRole('button', { name: '确定' }).tap();
  // Cancelling closes the first dialog while its price is still on the way; the four seconds leave
  // room to open and fill the second.
  await dialog.getByRole('button', { name: '取消' }).tap();
  await edit('修改库位', 'Z-99');
  await answer;
  await expect(page.getByText('修改成功')).toBeVisible();
  // There is something to confirm only if the second dialog has survived the answer, and Z-99
  // arrives only if its text has too.
  await dialog.getByRole('button', { name: '确定' }).tap();
  await expect.poll(() => row.head.KuWei).toBe('Z-99');
});

test('the allocations of a line open over their list only', async ({ page, sandbox }) => {
  const { company, faults } = sandbox.server;
  // Changed on the server before the page loads, so that the page is built from sales lines with
  // no NeedQty left.
  for (const { lines } of company.bills.filter((bill) => bill.page === 'XiaoShou'))
    for (const line of lines) line.NeedQty = 0;
  await page.goto('/DDFenPei');
  faults.add({ kind: 'delay', ms: '2000', path: 'FenPei_BH' });
  const answer = page.waitForResponse(/FenPei_BH/);
  await button(page, '分配').first().tap();
  await button(page, '返回').tap();
  await answer;
  // A page opened by the answer would need a moment to show in the address; without this pause the
  // check could pass too early.
  await wait(700);
  await expect(page).not.toHaveURL(/DDFenPei/);
});

test('a notice opens above the approvals in front, which stay as they are', async ({ page, sandbox }) => {
  const { channels, company } = sandbox.server;
  const listening = page.waitForResponse(/\/channel\//);
  await page.goto('/ShenHePageDetail?BillPage=xiaoshou');
  // A notice published before the page listens on its channel could be missed, so the channel's
  // first response is awaited.
  await listening;
  await button(page, '通过').first().waitFor();
  const tell = () => channels.publish(channelOf(staffByNumber('admin')!), notices.approval.write(company));
  const banner = page.getByRole('button', { name: /等待您审核/ });
  tell();
  await banner.tap();
  await expect(page).toHaveURL(/BillPage=caigoudd/);
  // About what is in front already, another one opens nothing.
  tell();
  const again = page.waitForRequest(/shenhe\/caigoudd/);
  await banner.tap();
  await again;
  // One step back is enough only because the second notice has added no entry to the history.
  await page.goBack();
  await expect(page).toHaveURL(/BillPage=xiaoshou/);
});

test('whoever has asked for the next document sends his photo there', async ({ page, sandbox }) => {
  const { company, archive, faults } = sandbox.server;
  const [one, next] = company.bills.filter((bill) => bill.page === 'XiaoShou');
  await page.goto(`/XiaoShouBillCh?BillID=${one.id}&title=销售订单`);
  const camera = button(page, '拍照上传').first();
  await page.getByText(String(one.head.PENO)).first().waitFor();
  // For three seconds the next order has been asked for but is not there, and a tap on the camera
  // in that time has to be refused.
  faults.add({ kind: 'delay', ms: '3000', path: 'ViewDown' });
  await button(page, '下一单').tap();
  await camera.tap();
  await expect(page.getByText('单据加载中，请稍后上传')).toBeVisible();
  await page.getByText(String(next.head.PENO)).first().waitFor();
  await camera.tap();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '从相册选择' }).tap();
  await (await chooser).setFiles({ name: 'next.png', mimeType: 'image/png', buffer: Buffer.from('photo') });
  await expect(page.getByText('上传成功')).toBeVisible();
  // The photo must be found once, under the second order; an upload to the first would show up in
  // this list too.
  expect(archive.find(({ name }) => name === 'next.png').map(({ bill }) => bill)).toEqual([next.id]);
});

test('an approval that is under way rests its document, and then tells what it was', async ({
  page,
  sandbox,
}) => {
  const open = () =>
    page
      .getByText(/^日期：/)
      .filter({ visible: true })
      .first()
      .tap();
  await page.goto('/ShenHePageDetail?BillPage=cus');
  await open();
  await expect(page.getByRole('heading', { name: '单据信息' })).toBeVisible();
  // Five seconds are enough to leave the document and open it again while the refusal is still
  // under way, which is when its approval button has to be locked.
  sandbox.server.faults.add({ kind: 'delay', ms: '5000', path: 'ShenQingPast' });
  await button(page, '不通过').tap();
  await button(page, '返回').tap();
  await open();
  await expect(button(page, '通过')).toBeDisabled();
  await expect(page.getByText('未通过', { exact: true })).toBeVisible();
});

test('a document shows the columns that are still being saved', async ({ page, sandbox }) => {
  const { company, faults } = sandbox.server;
  const column = (name: string) => page.getByText(name, { exact: true }).filter({ visible: true });
  const open = () => button(page, new RegExp(`单号: ${company.newest('RuKu').head.PENO}`)).tap();
  await page.goto('/RuKu');
  await open();
  await expect(column('批号')).toBeVisible();
  await button(page, '更多操作').tap();
  await button(page, '自定义明细表格').tap();
  await page.getByRole('checkbox', { name: '批号，查看' }).tap();
  // The save is slow enough for the document to be closed and opened again before it is through,
  // so the new choice of columns can't come from the server yet.
  faults.add({ kind: 'delay', ms: '4000', path: 'sys_cell.ashx?action=Save' });
  const saved = page.waitForResponse(/sys_cell.ashx\?action=Save/);
  await button(page, '完成').tap();
  await button(page, '返回').tap();
  await button(page, '返回').tap();
  await open();
  await saved;
  faults.clear();
  await expect(column('批号')).toHaveCount(0);
  // A table that has not loaded would lack the hidden column as well, so one that stays is checked
  // too.
  await expect(column('品牌')).toBeVisible();
});

test('a courier who was ordered is nothing to the next user', async ({ page }) => {
  await page.goto('/expressPage');
  for (const [book, name] of [
    ['地址簿2', '陈晓雯'],
    ['地址簿', '王志强'],
  ]) {
    await button(page, book).tap();
    await page.getByText(name).last().tap();
  }
  await button(page, /^期望上门时间/).tap();
  await page.getByRole('radio', { name: '明天' }).tap();
  await page.keyboard.press('Escape');
  // The promise's executor runs at once, so release holds the real resolver before it is called.
  // The route fetches first and waits afterwards: the order does reach the server, and only its
  // answer is kept back.
  let release = () => {};
  const released = new Promise<void>((end) => (release = end));
  await page.route(/courier\/orders/, async (route) => {
    const response = await route.fetch();
    await released;
    await route.fulfill({ response });
  });
  const ordered = page.waitForRequest(/courier\/orders/);
  await button(page, '下单').tap();
  await ordered;
  await button(page, '返回').tap();
  const logOut = async () => {
    await page.getByRole('tab', { name: '我的' }).tap();
    await button(page, '退出登录').tap();
  };
  await logOut();
  await logIn(page, 'bus');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  const answer = page.waitForResponse(/courier\/orders/);
  // The order was placed by admin, and its answer comes in while bus is logged in.
  release();
  await answer;
  await logOut();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await logIn(page, 'admin');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  // Changing the history and firing popstate moves the app without loading it anew; a real load
  // would drop whatever it holds in memory about the order.
  await page.evaluate(() => {
    history.pushState(null, '', '/expressPage');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  await button(page, '下单').tap();
  // Back with the first user, the order without an answer is still known, and ordering again
  // brings the warning that it may have gone through.
  await expect(page.getByText(/^上一单可能已经下单成功/)).toBeVisible();
});
