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

test('a notice can be put away, and shows on the page where the browser refuses it', async ({
  page,
  sandbox,
}) => {
  const { channels, company } = sandbox.server;
  const send = () => channels.publish(channelOf(staffByNumber('admin')!), notices.arrival.write(company));
  await page.addInitScript(() => {
    // As on Android, where only a service worker may notify.
    const refuse = () => {
      throw new TypeError('Illegal constructor');
    };
    Object.assign(window, { Notification: Object.assign(refuse, { permission: 'granted' }) });
    Object.defineProperty(document, 'hidden', { get: () => true });
  });
  const listening = page.waitForResponse(/\/channel\//);
  await page.goto('/');
  await listening;

  const notice = page.getByRole('alert');
  send();
  await notice.getByRole('button', { name: '关闭' }).tap();
  await expect(notice).toHaveCount(0);

  send();
  await notice.getByRole('button', { name: '关闭' }).tap({ trial: true });
  const { x, y, width, height } = (await notice.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width, y + height / 2, { steps: 5 });
  await page.mouse.up();
  await expect(notice).toHaveCount(0);
  await expect(page).not.toHaveURL(/SignGoods/);
});
