import { expect, test } from './harness';

test.use({ role: 'bus' });

test('a searched part is found in the whole stock, and its cards show what the user chooses', async ({
  page,
}) => {
  await page.goto('/StockQuery?SearchTextID=NV5');
  const rows = page.getByRole('button', { name: /批号/ });
  await expect(rows.first()).toContainText('SOIC-8');
  await page.getByRole('button', { name: '自定义' }).tap();
  await page.getByRole('checkbox', { name: '封装' }).tap();
  await page.getByRole('checkbox', { name: '仓库' }).tap();
  await page.getByRole('button', { name: '完成' }).tap();
  await expect(rows.first()).toContainText('仓库');
  await expect(rows.first()).not.toContainText('SOIC-8');
});
