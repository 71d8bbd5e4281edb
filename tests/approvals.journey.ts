/*
 * Drives the approval pages in a browser and compares what they show with what the sandbox server
 * has received. The number of waiting documents is taken from the page first; after a decision the
 * buttons and counts must have gone down to match. `sandbox.server.journal.entries` tells which
 * requests were sent, so a doubled decision comes to light, while `sandbox.server.faults` delays
 * or fails requests by a part of their path. A fault has to be added before the tap whose request
 * it is meant for.
 */
import { expect, tapAtSight, test } from './harness';

test.use({ role: 'admin' });

test('an approval moves the document, and every count with it', async ({ page, sandbox }) => {
  await page.goto('/ShenHePage');
  const orders = page.getByRole('button', { name: /^\d+ ?销售订单$/ }).first();
  // Later checks are relative to this number: a label that begins with 5 means five buttons, then
  // 4 after the first approval and 3 after the second. At least two documents must be waiting.
  const waiting = Number(/\d+/.exec(await orders.innerText()));
  await orders.tap();

  // Without `exact`, 不通过 would match as well, since it contains 通过. The locator is looked up anew
  // at each use, so it serves the list, the document and the list again.
  const approve = page.getByRole('button', { name: '通过', exact: true }).filter({ visible: true });
  await expect(approve).toHaveCount(waiting);
  await approve.first().tap();
  await expect(page.getByText('审核通过', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(approve).toHaveCount(waiting - 1);

  // From the document, which the server judges first.
  await page
    .getByText(/^日期：.*单号/s)
    .first()
    .tap();
  await expect(page.getByRole('heading', { name: '单据信息' })).toBeVisible();
  // Holds this answer for two seconds, so that the second tap falls while the first is still being
  // dealt with.
  sandbox.server.faults.add({ kind: 'delay', ms: '2000', path: 'ShenHeState' });
  await approve.tap();
  // `force` skips the wait for a button that can be tapped, which might otherwise put off the tap
  // until the first one is over.
  await approve.tap({ force: true });
  await page.getByRole('button', { name: '确定' }).tap();
  // One decision came from the list and one from the document; a third would mean that the double
  // tap had got through.
  const sent = sandbox.server.journal.entries.filter(({ path }) => path.includes('ShenQingPast'));
  expect(sent).toHaveLength(2);
  await expect(page.getByText('已通过', { exact: true })).toBeVisible();
  const { entries } = sandbox.server.journal;
  // Counts the reads from the second decision onwards. `filter` kept the journal's own objects, so
  // `indexOf` finds the entry. The ampersand keeps out actions whose names merely begin with View.
  for (const read of ['action=Counts', 'action=View&'])
    await expect
      .poll(() => entries.slice(entries.indexOf(sent[1])).filter(({ path }) => path.includes(read)).length)
      .toBe(1);
  await expect(approve).toHaveCount(0);
  await page.goBack();
  await expect(approve).toHaveCount(waiting - 2);
  await page.goBack();
  await expect(page.getByRole('button', { name: `${waiting - 2} 销售订单` }).first()).toBeVisible();
});

test('a second tap that comes with the answer meets its dialog', async ({ page, sandbox }) => {
  await page.goto('/ShenHePageDetail?BillPage=xiaoshou');
  const approve = page.getByRole('button', { name: '通过', exact: true }).first();
  const { x, y, width, height } = (await approve.boundingBox())!;
  // The observer runs right after the change that adds the dialog, sooner than a tap sent from the
  // test could arrive. It clicks whatever then lies where the button's centre was.
  await page.evaluate(
    ([left, top]) =>
      new MutationObserver((_, once) => {
        if (!document.querySelector('[role=alertdialog]')) return;
        // Comes before the click, which may change the page itself and would set off the observer
        // again.
        once.disconnect();
        (document.elementFromPoint(left, top) as HTMLElement).click();
      }).observe(document.body, { childList: true, subtree: true }),
    [x + width / 2, y + height / 2],
  );
  await approve.tap();
  await expect(page.getByText('审核通过', { exact: true })).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(1);
  const sent = sandbox.server.journal.entries.filter(({ path }) => path.includes('ShenQingPast'));
  expect(sent).toHaveLength(1);
});

test('an approved row goes at the tap, and what moves up takes none until it has stood', async ({
  page,
  sandbox,
}) => {
  await page.goto('/ShenHePageDetail?BillPage=xiaoshou');
  const approve = page.getByRole('button', { name: '通过', exact: true }).filter({ visible: true });
  await expect(approve.first()).toBeVisible();
  // `count()` doesn't wait for anything, so the line before has to see the first button.
  const waiting = await approve.count();
  const { x, y, width, height } = (await approve.nth(1).boundingBox())!;
  // Keeps the answer away for 1.5 seconds, so that the row can be seen to go at the tap and not at
  // the answer.
  sandbox.server.faults.add({ kind: 'delay', ms: '1500', path: 'ShenQingPast' });
  // A finger on its way to the second row.
  await page.evaluate(
    ([clientX, clientY]) => {
      const aimedAt = document.elementFromPoint(clientX, clientY);
      new MutationObserver((_, once) => {
        const hit = document.elementFromPoint(clientX, clientY)!;
        // Other changes to the page come first; only a different element under the point shows
        // that the rows have moved up.
        if (hit === aimedAt) return;
        once.disconnect();
        hit.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1, clientX, clientY }));
      }).observe(document.body, { childList: true, subtree: true });
    },
    [x + width / 2, y + height / 2],
  );
  await approve.first().tap({ trial: true });
  await approve.first().dispatchEvent('click');
  await expect(approve).toHaveCount(waiting - 1);
  await expect(page.getByText('审核通过', { exact: true })).toBeVisible();
  const sent = sandbox.server.journal.entries.filter(({ path }) => path.includes('ShenQingPast'));
  expect(sent).toHaveLength(1);
  await page.getByRole('button', { name: '确定' }).tap();

  // What the server refuses comes back.
  sandbox.server.faults.add({ kind: 'error', path: 'ShenQingPast' });
  await approve.first().tap();
  // The row has to go before it comes back: with five at first, four are left by now, then three,
  // then four again.
  await expect(approve).toHaveCount(waiting - 2);
  await expect(approve).toHaveCount(waiting - 1);

  // So does what it answers with a reason.
  await page.route(/ShenQingPast/, (route) => route.fulfill({ json: [{ MsgText: '[您没有审核权限]' }] }));
  await approve.first().tap();
  await page.getByText('您没有审核权限').waitFor();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(approve).toHaveCount(waiting - 1);
});

test('a document is decided only once it has been there to be read', async ({ page, sandbox }) => {
  const { faults, journal } = sandbox.server;
  // A function, because the journal grows between the two checks.
  const decisions = () =>
    journal.entries.map(({ path }) => path).filter((path) => path.includes('ShenQingPast'));
  const tile = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  await page.goto('/ShenHePageDetail?BillPage=cus');
  faults.add({ kind: 'error', path: 'View_Comm' });
  await tile('通过').first().waitFor();
  await page
    .getByText(/^日期：/)
    .first()
    .tap();
  await tile('点击重试').waitFor();
  for (const name of ['通过', '不通过']) await tile(name).tap();
  await expect(page.getByText('单据加载失败，请重试后再审核')).toBeVisible();

  faults.clear();
  // Neither is awaited before both have started, so `tapAtSight` is already under way when the
  // retry is tapped.
  await Promise.all([tapAtSight(page, '不通过', '财务信息'), tile('点击重试').tap()]);
  // Gives a decision sent by mistake time to reach the journal; an immediate check could miss it.
  await page.waitForTimeout(300);
  expect(decisions()).toEqual([]);

  await tile('不通过').tap();
  await expect(page.getByRole('alertdialog')).toContainText('审核不通过');
  expect(decisions()).toEqual([expect.stringMatching(/&AuditValue=0$/)]);
});

test.describe('a salesman', () => {
  test.use({ role: 'bus' });

  test('is offered no approvals', async ({ page }) => {
    await page.goto('/ShenHePage');
    await expect(page.getByText('没有需要您审核的单据')).toBeVisible();
  });
});

test('the centre shows what the user has chosen', async ({ page }) => {
  await page.goto('/ShenHePage');
  await page.getByRole('button', { name: '自定义审核列表' }).tap();
  await page.getByRole('switch', { name: '样品订单' }).first().tap();
  await page.getByRole('button', { name: '保存配置' }).tap();
  await expect(page.getByText('保存成功！')).toBeVisible();
  // Waits for a kind that is still listed, since a count of zero would also hold on a page that
  // hasn't loaded.
  await expect(page.getByRole('button', { name: /报价单/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /样品订单/ })).toHaveCount(0);
});
