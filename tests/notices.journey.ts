import { notices } from '../sandbox/notices';
import { channelOf, staffByNumber } from '../sandbox/sessions';
import { expect, test } from './harness';

test.use({ role: 'admin' });

test('notices open their pages, and a broken one does no harm', async ({ page, sandbox }) => {
  const { channels, company } = sandbox.server;
  const send = (kind: string) =>
    channels.publish(channelOf(staffByNumber('admin')!), notices[kind].write(company));
  const listening = page.waitForResponse(/\/channel\//);
  await page.goto('/');
  await listening;

  send('malformed');
  send('arrival');
  await page.getByRole('button', { name: /的货已到/ }).tap();
  await expect(page).toHaveURL(/\/SignGoods/);
  send('approval');
  await page.getByRole('button', { name: /等待您审核/ }).tap();
  await expect(page).toHaveURL(/\/ShenHePageDetail\?.*BillPage=caigoudd/);
});
