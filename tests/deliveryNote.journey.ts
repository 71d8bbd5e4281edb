import { expect, test } from './harness';

test.use({ role: 'bus' });

test('a delivery note keeps its goods until the draft is discarded', async ({ page }) => {
  await page.goto('/ChuHuoDan');
  const open = () =>
    page.evaluate(() => {
      window.history.pushState({}, '', '/ChuHuoDanBillForm');
      window.dispatchEvent(new PopStateEvent('popstate'));
    });
  const goods = page.getByText('C-22-1').filter({ visible: true });
  const leave = async (answer: string) => {
    await page.getByRole('button', { name: '返回' }).last().tap();
    await page.getByRole('button', { name: answer, exact: true }).last().tap();
  };

  await open();
  await page.getByRole('button', { name: '插入库存' }).tap();
  await goods.tap();
  await page.getByRole('button', { name: '插入库存' }).last().tap();
  await expect(goods).toHaveCount(1);
  await leave('确定');
  await open();
  await expect(goods).toHaveCount(1);
  await leave('取消');
  await open();
  await expect(page.getByText('商品明细')).toBeVisible();
  await expect(goods).toHaveCount(0);
});
