import { expect, test } from './harness';

test.use({ role: 'admin' });

test('a notice of the server shows over the pages and opens what it is about', async ({ page, request }) => {
  const send = (kind: string) => request.post('/sandbox/notice', { data: { user: 'admin', kind } });
  const listening = page.waitForResponse('**/channel/*');
  await page.goto('/');
  await listening;

  await send('malformed');
  await send('approval');
  await page.getByRole('alert').getByText('等待您审核').click();
  await expect(page).toHaveURL(/ShenHePageDetail\?.*type=edit&offset=1&BillPage=\w+/);

  await send('arrival');
  await page.getByRole('alert').getByText('请安排取货').click();
  await expect(page).toHaveURL(/SignGoods/);
  await expect(page.getByRole('alert')).toHaveCount(0);
});
