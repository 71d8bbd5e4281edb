import { expect, test } from './harness';

test.use({ role: 'bus' });

test('what a buyer has to get is no longer needed, until he is let off', async ({ page, sandbox }) => {
  const { faults } = sandbox.server;
  const said = (text: string) => expect(page.getByText(text, { exact: true })).toBeVisible();
  faults.add({ kind: 'error', path: 'tablename=FenPei', times: '1' });
  await page.goto('/DDFenPei');
  await page.getByRole('button', { name: '点击重试' }).tap();

  await page.getByRole('button', { name: '筛选', exact: true }).tap();
  await page.getByRole('checkbox', { name: '仅未分配' }).tap();
  await page.getByRole('button', { name: '应用筛选' }).tap();
  const lines = page.getByRole('row').filter({ has: page.getByRole('button', { name: '分配' }) });
  const partNo = await lines.first().getByRole('button').nth(1).textContent();
  const allocate = () => lines.first().getByRole('button', { name: '分配' }).tap();
  const confirm = () => page.getByRole('dialog').getByRole('button', { name: '分配', exact: true }).tap();

  await allocate();
  await confirm();
  await said('请选择分配的采购员');
  await page.getByText('邓佳怡').tap();
  await confirm();
  await said('分配成功');
  await expect(lines.first()).not.toContainText(partNo!);

  await page.getByRole('button', { name: '筛选', exact: true }).tap();
  await page.getByRole('checkbox', { name: '仅未分配' }).tap();
  await page.getByRole('button', { name: '应用筛选' }).tap();
  await page.getByRole('textbox', { name: '请输入型号' }).fill(partNo!);
  await page.getByRole('textbox', { name: '请输入型号' }).press('Enter');
  await expect(lines.filter({ hasNotText: partNo! })).toHaveCount(0);
  await allocate();
  await expect(page).toHaveURL(/DDFenPeiCancel/);

  faults.add({ kind: 'text', path: 'action=Delete', times: '1' });
  const letOff = page.getByRole('row').filter({ hasText: '邓佳怡' }).getByRole('button', { name: '取消' });
  await letOff.tap();
  await said('取消分配失败，请重试');
  await letOff.tap();
  await said('取消分配成功');
  await allocate();
  await expect(page.getByRole('dialog')).toBeVisible();
});
