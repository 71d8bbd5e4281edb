import type { BrowserContext } from '@playwright/test';
import { notices } from '../sandbox/notices';
import { channelOf, staffByNumber } from '../sandbox/sessions';
import { expect, test, type Page } from './harness';

test.use({ role: 'houqin' });

const channel = channelOf(staffByNumber('houqin')!);

async function openTab(context: BrowserContext): Promise<Page> {
  const tab = await context.newPage();
  const listening = tab.waitForResponse(/\/history$/);
  await tab.goto('/MessagePage');
  await listening;
  await expect(tab.getByRole('button', { name: staffByNumber('pur')!.name })).toBeVisible();
  return tab;
}

/** A browser without windows has all its tabs in front. */
const show = (tab: Page, value: DocumentVisibilityState) =>
  tab.evaluate((state) => {
    Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, value);

test('seven tabs load, and one that comes to the front reads what it has missed', async ({
  context,
  sandbox,
}) => {
  const { channels, company } = sandbox.server;
  const first = await openTab(context);
  await show(first, 'hidden');
  channels.publish(channel, notices.arrival.write(company));
  await expect(first.getByRole('alert')).toBeVisible();

  for (let more = 0; more < 6; more++) await openTab(context);
  const { id, name } = staffByNumber('pur')!;
  const say = (content: string) =>
    channels.publish(channel, JSON.stringify({ TypeIM: '0', id: String(id), username: name, content }));
  say('样品到了');
  await expect(context.pages().at(-1)!.getByText('样品到了')).toBeVisible();
  await expect(first.getByText('样品到了')).toHaveCount(0);

  await show(first, 'visible');
  await expect(first.getByText('样品到了')).toBeVisible();
  say('请来取');
  await expect(first.getByText('请来取')).toBeVisible();
});

test('tabs whose session has ended ask again after a pause', async ({ context, sandbox }) => {
  const tabs = [await openTab(context), await openTab(context)];
  let asked = 0;
  context.on('request', (request) => void (request.url().includes('/channel/') && asked++));
  sandbox.server.sessions.expire('houqin');
  await tabs[1].waitForTimeout(8000);
  expect(asked).toBeGreaterThan(2);
  expect(asked).toBeLessThan(12);
});

test('a page that the browser has kept for "back" follows a logout that it has missed', async ({ page }) => {
  await page.goto('/SignGoods');
  await expect(page.getByRole('tab', { name: '待拿货' })).toBeVisible();
  await page.evaluate(() => {
    // A page hears nothing of what it stores itself.
    localStorage.setItem('userinfo', 'null');
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  });
  await expect(page.getByText('用户登录')).toBeVisible();
});
