import { expect, tapAtSight, test } from './harness';

test.use({ role: 'bus' });

test('what a buyer has to get is no longer needed, until he is let off', async ({ page, sandbox }) => {
  const { company, faults, journal } = sandbox.server;
  const said = (text: string) => expect(page.getByText(text, { exact: true })).toBeVisible();
  faults.add({ kind: 'error', path: 'tablename=FenPei', times: '1' });
  // Most of each line has been allocated before.
  for (const { lines } of company.bills.filter((bill) => bill.page === 'XiaoShou'))
    for (const line of lines) if (Number(line.NeedQty) > 0) line.NeedQty = 7;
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
  await expect(page.getByRole('dialog')).toContainText(partNo!);
  const search = page.getByPlaceholder('请输入姓名或编码');
  await search.fill('查无此人');
  // The server hasn't been asked yet.
  await expect(page.getByRole('dialog')).not.toContainText('暂无数据');
  await search.press('Enter');
  await expect(page.getByRole('dialog')).toContainText('暂无数据');
  await search.fill('');
  await page.getByText('邓佳怡').tap();
  // The line goes also where the list can't be read anew.
  faults.add({ kind: 'error', path: 'action=List_Detail', times: '1' });
  await confirm();
  await said('分配成功');
  await expect(lines.first()).not.toContainText(partNo!);
  expect(journal.entries.find(({ path }) => path.includes('action=FenPei&'))?.path).toMatch(/FenPeiQty=7$/);

  await page.getByRole('button', { name: '筛选', exact: true }).tap();
  await page.getByRole('checkbox', { name: '仅未分配' }).tap();
  await page.getByRole('button', { name: '应用筛选' }).tap();
  await page.getByRole('textbox', { name: '请输入型号' }).fill(partNo!);
  await page.getByRole('textbox', { name: '请输入型号' }).press('Enter');
  await expect(lines.filter({ hasNotText: partNo! })).toHaveCount(0);
  await Promise.all([tapAtSight(page, '取消', '邓佳怡'), allocate()]);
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
