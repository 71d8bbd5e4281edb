import { now } from '../sandbox/company/calendar';
import { spanOf } from '../sandbox/engine/periods';
import { expect, test, type Page } from './harness';
import { shipped } from './shipped';

test.use({ role: 'admin' });

const figureUnder = (page: Page, title: string) => page.getByText(title, { exact: true }).locator('..');

test('the part numbers of a week agree with the shipments, and open with that week again', async ({
  page,
}) => {
  const { from } = spanOf('Week', now());
  await page.goto('/AnalyseDetail');
  await page.getByRole('tab', { name: '本周' }).tap();
  await expect(figureUnder(page, '本周金额')).toContainText(await shipped(page, from, now().slice(0, 10)));

  await page.reload();
  await expect(page.getByRole('tab', { name: '本周' })).toHaveAttribute('aria-selected', 'true');
  await expect(figureUnder(page, '本周金额')).toContainText(/\d/);
});

test('a late answer never replaces the one to a later tab', async ({ page, sandbox }) => {
  await page.goto('/AnalyseDetail?type=BusinessRepresentativeAnalysis');
  const table = page.getByRole('table');
  await expect(table).toBeVisible();
  const month = await table.innerText();
  sandbox.server.faults.add({ kind: 'delay', ms: '1500', path: 'OwnerID.ashx?action=TOP_Week' });
  await page.getByRole('tab', { name: '本周' }).tap();
  await expect(page.getByText('加载中...').first()).toBeVisible();
  const late = page.waitForResponse(/TOP_Week/);
  await page.getByRole('tab', { name: '本月' }).tap();
  await late;
  await expect(page.getByText('加载中...')).toHaveCount(0);
  expect(await table.innerText()).toBe(month);
});

test('days of one’s own choice take the place of a period until a tab is pressed', async ({
  page,
  sandbox,
}) => {
  await page.goto('/AnalyseDetail?type=TypeCount');
  await page.getByRole('button', { name: '自定义时间' }).tap();
  await page.getByRole('button', { name: '应用筛选' }).tap();
  await expect(page.getByText('请选择开始日期')).toBeVisible();
  for (const name of ['开始日期', '结束日期']) {
    await page.getByRole('button', { name }).tap();
    await page.getByRole('button', { name: '确定' }).tap();
  }
  await page.getByRole('button', { name: '应用筛选' }).tap();
  const today = now().slice(0, 10);
  await expect(page.getByText(`自定义时间：${today} 至 ${today}`)).toBeVisible();
  await expect(figureUnder(page, '金额').filter({ hasText: /\d/ }).first()).toContainText(
    await shipped(page, today, today),
  );
  const last = sandbox.server.journal.entries.filter(({ path }) => path.startsWith('data/')).at(-1);
  expect(last?.fields).toMatchObject({ StartDate: today, EndDate: today });

  await page.getByRole('tab', { name: '本月' }).tap();
  await expect(page.getByText('自定义时间：')).toHaveCount(0);
  await expect(page.getByText('本月金额', { exact: true })).toBeVisible();
});

test('an analysis that has failed can be tried again, and taken along', async ({ page, sandbox }) => {
  sandbox.server.faults.add({ kind: 'error', path: 'data/cus' });
  await page.goto('/AnalyseDetail?type=CustomerAnalysis');
  const retry = page.getByRole('button', { name: '点击重试' });
  await expect(retry.first()).toBeVisible();
  sandbox.server.faults.clear();
  await retry.first().tap();
  await expect(retry).toHaveCount(0);
  const file = page.waitForEvent('download');
  await page.getByRole('button', { name: '表格下载' }).tap();
  expect((await file).suggestedFilename()).toBe('客户Top30.xlsx');
});

test('the stock of shipped parts is narrowed down to a warehouse', async ({ page, sandbox }) => {
  await page.goto('/AnalyseDetail?type=InventoryCheckForShipment');
  await page.getByRole('button', { name: '筛选', exact: true }).tap();
  await page.getByRole('button', { name: '仓库' }).tap();
  await page.getByText('香港仓').tap();
  await page.getByRole('button', { name: '关闭', exact: true }).tap();
  await page.getByRole('button', { name: '应用筛选' }).tap();
  await expect
    .poll(() => sandbox.server.journal.entries.at(-1)?.fields)
    .toEqual({
      appCookie: 'true',
      'searchData[StartBillDate]': '',
      'searchData[EndBillDate]': '',
      'searchData[WareHouse]': '香港仓',
    });
});

test('customers can be analysed by the day on which they were entered', async ({ page }) => {
  await page.goto('/AnalyseDetail?type=CustomerAnalysis&screen=AnalyseDetailBottomDrawer&initial=false');
  await expect(page.getByText('客户新建日期')).toBeVisible();
  await page.getByRole('button', { name: '应用筛选' }).tap();
  // Nobody was entered today.
  await expect(page.getByText('暂无数据。').first()).toBeVisible();
});
