import { expect, test } from './harness';

test.use({ role: 'bus' });

test('a report reaches its readers, who comment on it', async ({ page }) => {
  await page.goto('/ReportList?type=week');
  await page.getByRole('button', { name: '写周报' }).tap();
  await page.locator('[contenteditable]').fill('签了三个新客户');
  await page.getByPlaceholder('请输入汇报内容').first().fill('交期 <3天 的先发');
  await page.getByText('请选择汇报给谁').tap();
  await page.getByText('林建川', { exact: true }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByRole('button', { name: '提交' }).tap();

  await page.getByText('签了三个新客户').tap();
  await expect(page.getByText('交期 <3天 的先发')).toBeVisible();
  await page.getByPlaceholder('写下你的评论...').fill('好 & 继续');
  await page.getByRole('button', { name: '发送评论' }).tap();
  await expect(page.getByText('好 & 继续')).toBeVisible();

  await page.getByRole('button', { name: '编辑' }).tap();
  await expect(page.locator('[contenteditable]')).toHaveText('签了三个新客户');
  await expect(page.getByText('林建川', { exact: true })).toBeVisible();
});
