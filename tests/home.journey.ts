/*
 * Compares figures on the home page and the workbench with what lies behind them: a list, a page
 * of its own or the server's total. A figure is awaited until it shows digits and then read as
 * text, because the page opens before its figures are there. The remaining tests replace the
 * answers for the menu, or make the home requests fail and count in the journal what was asked.
 */
import { now } from '../sandbox/company/calendar';
import { expect, test } from './harness';

test.describe('a purchasing manager', () => {
  test.use({ role: 'puradmin' });

  test('finds behind an alert as many documents as it counts', async ({ page }) => {
    await page.goto('/');
    const alert = page.getByRole('button', { name: /待审核采购订单/ });
    await expect(alert).toHaveText(/\d$/);
    // Only the digits at the end count, so a label that ends in 12 gives 12.
    const waiting = Number(/\d+$/.exec(await alert.innerText()));
    expect(waiting).toBeGreaterThan(0);
    await alert.tap();

    const approve = page.getByRole('button', { name: '通过', exact: true }).filter({ visible: true });
    await expect(approve).toHaveCount(waiting);
    await approve.first().tap();
    await page.getByRole('button', { name: '确定' }).tap();
    await expect(approve).toHaveCount(waiting - 1);
    await page.goBack();
    // The non-digit in front keeps a longer number from passing: with 3 waiting at first, 2 is
    // expected now, and 12 would not do.
    await expect(alert).toHaveText(new RegExp(`\\D${waiting - 1}$`));
  });
});

test.describe('a manager', () => {
  test.use({ role: 'admin' });

  test('reads the same amount on the board, on its page and under the list', async ({ page }) => {
    await page.goto('/');
    await page.getByRole('tab', { name: '月', exact: true }).tap();
    const tile = page.getByRole('button', { name: /本月出货/ });
    await expect(tile).toHaveText(/\d\.\d\d/);
    const amount = /[\d,]+\.\d\d/.exec(await tile.innerText())![0];
    await tile.tap();
    await expect(page.getByRole('heading', { name: '本月出货', exact: true })).toBeVisible();
    await expect(page.getByText(amount).filter({ visible: true }).first()).toBeVisible();

    // The month comes from the sandbox's calendar and not from the machine's clock, cut to year
    // and month so that 01 can be added as the first day.
    const month = now().slice(0, 7);
    const totals = await page.request.post('/services_app/sale/chuhuodan.ashx?action=Total', {
      form: { appCookie: 'true', 'searchData[StartBillDate]': `${month}-01` },
    });
    const { 含税总额: total } = (await totals.json()) as Record<string, string>;
    // The server's plain number is brought into the form of the tile, 1234.5 becoming 1,234.50, so
    // that both compare as text.
    expect(Number(total).toLocaleString('en', { minimumFractionDigits: 2 })).toBe(amount);
  });

  test("finds the sections of the company's own menu under their titles", async ({ page }) => {
    const whole = ['销售管理', '采购管理', '客户管理', 'OA管理'];
    const few = { Name: '常用功能', checked: 'checked', list: [{ Name: '库存查询', checked: 'checked' }] };
    // With null for its list this section has to be left out, without taking the others along.
    const broken = { Name: '后勤管理', checked: 'checked', list: null };
    await page.route(/action=is_Work/, (route) => route.fulfill({ json: { is_Work: 'true' } }));
    // The role's menu stands there first.
    await page.route(/action=init_Work/, async (route) => {
      await new Promise((waited) => setTimeout(waited, 1500));
      await route.fulfill({ json: [few, broken, ...whole.map((Name) => ({ Name }))] });
    });
    await page.goto('/Workbench');
    const titles = page.getByRole('tablist').filter({ hasText: 'OA管理' }).getByRole('tab');
    await expect(titles).toHaveText(['常用功能', ...whole]);
    const placeOf = async (name: string) =>
      Math.round((await page.getByRole('heading', { name, exact: true }).boundingBox())!.y);
    const top = await placeOf('常用功能');
    for (const name of whole) {
      await titles.filter({ hasText: name }).tap();
      // Tapping a title has to bring its heading to the height where the first one stood; polling
      // allows for the movement.
      await expect.poll(() => placeOf(name)).toBe(top);
    }
  });

  test('is asked for nothing that is out of sight, and misses no figure that has failed once', async ({
    page,
    sandbox,
  }) => {
    const asked = (path: string) =>
      sandbox.server.journal.entries.filter((entry) => entry.path.includes(path)).length;
    // The fault has no limit of times, so it is lifted by hand before the figures are tried again.
    sandbox.server.faults.add({ kind: 'error', path: 'home/' });
    await page.goto('/');
    const tile = page.getByRole('button', { name: /今日出货/ });
    await expect(tile).toHaveText(/点击重试/);
    await expect.poll(() => asked('Count_Day')).toBe(6);
    await expect.poll(() => asked('chart_ruku')).toBe(1);
    // Zero means something here because the requests for the visible figures have been waited for
    // above.
    for (const path of ['Count_Week', 'mofang', 'action=Month', 'chart_shoukuan'])
      expect(asked(path)).toBe(0);

    sandbox.server.faults.clear();
    await page.getByRole('tab', { name: '工作台' }).tap();
    // Coming back to the home tab is enough to ask for the failed figure again; the tile itself is
    // not tapped.
    await page.getByRole('tab', { name: '首页' }).last().tap();
    await expect(tile).toHaveText(/\d\.\d\d/);
  });
});

test.describe('a driver', () => {
  test.use({ role: 'houqin' });

  test('sees on the workbench how many deliveries wait for a signature', async ({ page }) => {
    await page.goto('/Workbench');
    const entry = page.getByRole('button', { name: /送货签收/ });
    await expect(entry).toHaveText(/\d/);
    const waiting = Number(/\d+/.exec(await entry.innerText()));
    await entry.tap();
    await expect(page.getByText('签收', { exact: true }).filter({ visible: true })).toHaveCount(waiting);
  });
});
