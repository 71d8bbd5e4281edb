import { inlined } from '../plugins/inlinePages';
import { now } from '../sandbox/company/calendar';
import { spanOf } from '../sandbox/engine/periods';
import { expect, slide, test, type Page } from './harness';
import { shipped } from './shipped';

test.use({ role: 'admin' });

const chart = (page: Page) => page.getByRole('img', { name: /^折线图/ });

test('a month back, the sales report agrees with the list of shipments', async ({ page }) => {
  await page.goto('/Week_Sales_Manager');
  await page.getByRole('tab', { name: '月报' }).tap();
  await page.getByRole('button', { name: '上一月' }).filter({ visible: true }).tap();
  const { from, until } = spanOf('Month', now(), 1);
  const last = new Date(Date.parse(until) - 86_400_000).toISOString().slice(0, 10);
  await expect(page.getByText(await shipped(page, from, last))).toBeVisible();
});

test('a chart tells what is under a finger, and lets the page scroll', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 600 });
  await page.goto('/Week_Sales_Manager');
  await expect(chart(page)).toHaveAccessibleName(/销售额 [\d,.]+，利润 [\d,.]+/);

  const sales = page.getByRole('checkbox', { name: '销售额' });
  await expect(async () => {
    await chart(page).tap({ position: { x: 150, y: 60 } });
    await expect(sales).toHaveText(/销售额[\d,.]+/, { timeout: 500 });
  }).toPass();

  // The tap has brought the page's end into view: it can be scrolled back.
  const before = (await chart(page).boundingBox())!;
  const x = before.x + 150;
  await slide(page, [{ from: [x, before.y + 50], to: [x, before.y + 150] }]);
  await expect.poll(async () => (await chart(page).boundingBox())!.y).toBeGreaterThan(before.y);
});

test('a report that the server fails can be read once it is back', async ({ page, sandbox }) => {
  sandbox.server.faults.add({ kind: 'error', path: 'action=Chart_' });
  await page.goto('/Week_Buy_Manager');
  await page.getByText('点击重试').tap();
  await expect(page.getByText('加载失败')).toBeVisible();
  sandbox.server.faults.clear();
  await page.getByText('点击重试').tap();
  await expect(chart(page)).toBeVisible();

  await page.getByRole('button', { name: '筛选' }).tap();
  await page.getByRole('checkbox', { name: '型号数' }).tap();
  await page.getByRole('button', { name: '确认选择' }).tap();
  await expect(chart(page)).toHaveAccessibleName(/付款金额 [\d,.]+，型号数 \d+/);

  // The figures of a period that have failed don't pass for those of another one.
  sandbox.server.faults.add({ kind: 'error', path: 'Count_' });
  await page.getByRole('button', { name: '上一周' }).tap();
  await expect(page.getByText('加载失败')).toBeVisible();
  sandbox.server.faults.clear();
  await page.getByText('点击重试').tap();
  await expect(
    page
      .getByText(/^[\d,]+\.\d\d$/)
      .filter({ visible: true })
      .first(),
  ).toBeVisible();
});

test('the page that draws the charts starts without an origin, as on phones', async ({ page }) => {
  const said: string[] = [];
  await page.exposeFunction('say', (text: string) => said.push(text));
  await page.addInitScript('window.ReactNativeWebView = { postMessage: (text) => window.say(text) }');
  await page.goto('about:blank');
  await page.setContent(inlined('src/components/chart/page/chart.html'));
  await expect.poll(() => said).toContain('{"event":"ready"}');
});
