/*
 * Follows the draft of a delivery note through the three answers to leaving it. 确定 leaves and
 * keeps the goods for the next opening, 取消 stays on the form, and 不保存 leaves and drops them.
 */
import { expect, test } from './harness';

test.use({ role: 'bus' });

test('a delivery note keeps its goods until the draft is discarded', async ({ page, sandbox }) => {
  await page.goto('/ChuHuoDan');
  await expect(page.getByText('按单')).toBeVisible();
  // Changes the address without loading the page anew, so whatever the app holds in memory is
  // still there.
  const open = () =>
    page.evaluate(() => {
      window.history.pushState({}, '', '/ChuHuoDanBillForm');
      window.dispatchEvent(new PopStateEvent('popstate'));
    });
  // A place that only one of the first rows has.
  const places = sandbox.server.company.bills
    .filter((bill) => bill.page === 'Stock' && Number(bill.head.StockQty) > 0)
    .slice(0, 20)
    .map(({ head }) => String(head.KuWei));
  // First and last position agree only for a value that occurs once: of A, B, A it finds B.
  const place = places.find(
    (one, index) => places.indexOf(one) === index && places.lastIndexOf(one) === index,
  )!;
  const goods = page.getByText(place).filter({ visible: true });
  const leave = async (answer: string) => {
    await page.getByRole('button', { name: '返回' }).last().tap();
    await page.getByRole('button', { name: answer, exact: true }).last().tap();
  };

  await open();
  await page.getByRole('button', { name: '插入库存' }).tap();
  // The part number stays in place while the others scroll, and ticks its row all the same.
  await page.getByRole('row').filter({ has: goods }).getByRole('cell').first().tap();
  await page.getByRole('button', { name: '插入库存' }).last().tap();
  await expect(goods).toHaveCount(1);
  await leave('确定');
  await open();
  await expect(goods).toHaveCount(1);
  await leave('取消');
  await expect(goods).toHaveCount(1);
  await leave('不保存');
  await open();
  // Waits for the form, since the goods would also be missing from a page that is still opening.
  await expect(page.getByText('商品明细')).toBeVisible();
  await expect(goods).toHaveCount(0);
});
