import { expect, test } from './harness';

test.use({ role: 'bus' });

test('a search finds documents, follows the typing, and is remembered', async ({ page, sandbox }) => {
  await page.goto('/SearchPage');
  const box = page.getByPlaceholder('请输入关键词');
  await box.fill('CQ');
  // An answer to the former text comes last.
  sandbox.server.faults.add({ kind: 'delay', ms: '1500', path: 'chuhuodan.ashx', times: '1' });
  await box.press('Enter');
  await expect(page.getByText('库存查询')).toBeVisible();
  await expect(page).toHaveURL(/PartNo=CQ$/);
  // Pasting leaves a blank behind it.
  await box.fill('MDX ');
  const shipments = page.getByRole('heading', { name: '出货单' }).locator('..');
  await shipments.getByRole('button', { name: /^共[1-9]\d*条记录$/ }).tap();
  await expect(page.getByRole('tab', { name: /^出货单/ })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText(/型号: MDX/).first()).toBeVisible();
  await expect(page.getByText(/型号: CQ/)).toHaveCount(0);

  await page
    .getByText(/型号: MDX/)
    .first()
    .tap();
  await expect(page).toHaveURL(/ChuHuoDanBillCh/);
  await page.goBack();
  await page.getByRole('button', { name: '返回' }).tap();
  await expect(page.getByRole('button', { name: 'CQ', exact: true })).toBeVisible();
});

test('a price changed behind the results is seen in them', async ({ page }) => {
  await page.goto('/SearchPage?PartNo=LM-SS34');
  // The other results may be there before it.
  await expect(page.getByRole('heading', { name: '库存查询' })).toBeVisible();
  await page
    .getByRole('button', { name: /LM-SS34.*¥/ })
    .first()
    .tap();
  await page.getByRole('button', { name: '更多操作' }).tap();
  await page.getByText('修改标准售价').tap();
  await page.getByRole('textbox').last().fill('9.8765');
  await page.getByRole('button', { name: '确定' }).tap();
  // With the tax on it.
  await expect(page.getByText('11.1604')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('¥9.8765')).toBeVisible();
});
