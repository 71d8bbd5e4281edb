/*
 * Checks two finance pages: a customer's overdue shipments against the sandbox's own bills, and
 * the balance sheet against a total that must appear on both sides.
 */
import { now } from '../sandbox/company/calendar';
import { expect, test } from './harness';

test.use({ role: 'finance' });

test('what is overdue with one customer stands in RMB, whatever he pays in', async ({ page, sandbox }) => {
  const { company } = sandbox.server;
  // Dates are compared as text from the year down, so a shipment due today does not count as
  // overdue yet.
  const today = now().slice(0, 10);
  const shipment = company.bills.find(
    ({ page: type, states, head }) =>
      type === 'ChuHuoDan' &&
      !states.has('paid') &&
      head.CurrencyID === 'USD' &&
      String(head.PayMoneyDate) < today,
  )!;
  await page.goto(`/CusYuQi?BillID=${shipment.party.id}`);
  const card = page.getByRole('button', { name: new RegExp(`单号: ${shipment.head.PENO}`) });
  // Grouped and with at least two decimals: 1234.5 becomes `1,234.50`. The bill is in USD, yet its
  // RMB amount is expected.
  const amount = Number(shipment.head.RMBPayAmount).toLocaleString('en', { minimumFractionDigits: 2 });
  await expect(card).toContainText(`¥${amount}`);
});

test('both sides of the balance sheet are equal, and its groups close when it is left', async ({ page }) => {
  await page.goto('/AssetsLiabilities');
  await expect(page.getByText('10,471,926.71')).toHaveCount(2);
  const member = page.getByText('营业税');
  await page.getByRole('tab', { name: '明细' }).tap();
  await expect(member).toHaveCount(0);
  await page.getByRole('button', { name: /流动资产合计/ }).tap();
  await expect(member).toBeVisible();
  // Leaving the tab and returning must close the opened group again.
  await page.getByRole('tab', { name: '概览' }).tap();
  await page.getByRole('tab', { name: '明细' }).tap();
  await expect(page.getByText('流动资产合计')).toBeVisible();
  await expect(member).toHaveCount(0);
});
