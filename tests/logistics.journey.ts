import { expect, test } from './harness';

test.use({ role: 'houqin' });

test('what a customer has signed for goes on to the next list', async ({ page, sandbox }) => {
  await page.goto('/DeliveryAndReceipt');
  const signFor = page.getByRole('button', { name: '签收', exact: true });
  await expect(signFor.first()).toBeVisible();
  const waiting = await signFor.count();
  const number = /单号: (\w+)/.exec(
    (await page
      .getByText(/单号: /)
      .first()
      .textContent())!,
  )![1];

  sandbox.server.faults.add({ kind: 'error', path: 'action=Proce' });
  await signFor.first().tap();
  await expect(page.getByText(/^签收失败，\d+$/)).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(signFor).toHaveCount(waiting);

  sandbox.server.faults.clear();
  await signFor.first().tap();
  await expect(page.getByText(/^\d+ 已签收$/)).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(signFor).toHaveCount(waiting - 1);
  await page.getByRole('tab', { name: '已签收' }).tap();
  await expect(page.getByText(number)).toBeInViewport();
});
