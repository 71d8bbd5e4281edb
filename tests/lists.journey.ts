/*
 * Exercises the document lists: paging, filter drawers, the customer picker, pulling to reload,
 * and a table of list types that share one test body. What the screen shows is checked against the
 * sandbox server's journal, where the fields and the page of a request can be read back. The
 * journal is read after the list has drawn or by polling, because a tap returns before the request
 * it causes has been recorded.
 */
import { expect, slide, test, type Page } from './harness';

test.use({ role: 'admin' });

/**
 * Cards have a plain colon and a blank after 单号, while the lines of the detail tab have a
 * full-width colon, so this pattern finds cards alone.
 */
const documents = (page: Page) => page.getByRole('button', { name: /单号: / });
const pageButton = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first();

test('shipments: pages, lines, and the document behind a card', async ({ page }) => {
  await page.goto('/ChuHuoDan');
  await expect(documents(page)).toHaveCount(20);
  await expect(page.getByText('含税总额')).toBeVisible();

  // Kept as text because a locator is resolved afresh on each use: after paging, the first card is
  // another one and must read differently.
  const newest = await documents(page).first().textContent();
  await pageButton(page, '下一页').tap();
  await expect(pageButton(page, '2')).toHaveAttribute('aria-current', 'page');
  await expect(documents(page).first()).not.toHaveText(newest!);
  // From page 2 the dots lead five pages on, hence 7.
  await pageButton(page, '...').tap();
  await expect(pageButton(page, '7')).toHaveAttribute('aria-current', 'page');

  await page.getByRole('tab', { name: '按明细' }).tap();
  const lines = page.getByRole('button', { name: /单号：/ }).first();
  await expect(lines).toBeInViewport();
  await lines.tap();
  await expect(page).toHaveURL(/\/ChuHuoDanBillCh\?BillID=\d+/);
  await page.goBack();
  // The way back has to restore the detail tab with its lines and not start again with the cards.
  await expect(lines).toBeInViewport();
});

test('a drawer narrows its list, and its toggles outlive the page', async ({ page, sandbox }) => {
  // The latest request is the one that matters, so the journal is searched from its end; before
  // any list has been asked for, the result is undefined.
  const criteria = () =>
    sandbox.server.journal.entries.findLast(({ path }) => path.startsWith('sale/chuhuodan.ashx?action=List&'))
      ?.fields;
  const unpaid = page.getByRole('checkbox', { name: '未收款' });
  const openDrawer = () => page.getByRole('button', { name: '筛选', exact: true }).tap();
  const apply = () => page.getByRole('button', { name: '应用筛选' }).tap();

  await page.goto('/ChuHuoDan');
  const oldest = documents(page).last();
  const number = /单号: (\w+)/.exec((await oldest.textContent())!)![1];
  await openDrawer();
  // Even with the blank at its end, the number has to find exactly one document.
  await page.getByPlaceholder('请输入单号搜索').fill(`${number} `);
  await apply();
  await expect(documents(page)).toHaveCount(1);
  await expect(documents(page)).toContainText(number);

  await openDrawer();
  await unpaid.tap();
  await page.getByPlaceholder('请输入单号搜索').fill('');
  await apply();
  await expect(documents(page)).toHaveCount(20);
  // A cleared field is sent as an empty string and not left out, while the toggle goes along as
  // on.
  expect(criteria()).toMatchObject({ 'searchData[noshoukuan]': 'on', 'searchData[PENO]': '' });

  await page.reload();
  await expect(documents(page)).toHaveCount(20);
  // The page's memory is gone after the reload, so a toggle that is still sent must have been kept
  // elsewhere.
  expect(criteria()).toMatchObject({ 'searchData[noshoukuan]': 'on' });
  await openDrawer();
  await expect(unpaid).toBeChecked();
  await page.getByRole('button', { name: '重置' }).tap();
  await expect(unpaid).not.toBeChecked();
  await apply();
  // Polled because the list may look the same before and after, and so can't tell that the new
  // request is out. The reload below then shows that the cleared toggle is remembered as well.
  await expect.poll(criteria).toMatchObject({ 'searchData[noshoukuan]': '' });
  await page.reload();
  await expect(documents(page)).toHaveCount(20);
  expect(criteria()).toMatchObject({ 'searchData[noshoukuan]': '' });
});

test('a drawer takes its customer from the party picker', async ({ page }) => {
  await page.goto('/XiaoShou');
  await page.getByRole('button', { name: '筛选', exact: true }).tap();
  // Entered before the picker opens and checked after it closes, blank included: the trip to the
  // picker must not lose what the drawer holds.
  await page.getByRole('textbox', { name: '请输入型号' }).fill('M ');
  await page.getByRole('button', { name: '请选择客户名称' }).tap();
  await page.getByRole('textbox', { name: '请输入...' }).fill('旭野 ');
  await page.getByRole('button', { name: '搜索', exact: true }).last().tap();
  const customer = page.getByRole('checkbox', { name: '旭野' });
  await customer.tap();
  await page.getByRole('button', { name: '已确定(1)人' }).tap();

  await expect(page.getByRole('textbox', { name: '请输入型号' })).toHaveValue('M ');
  await page.getByRole('button', { name: '旭野' }).tap();
  await expect(customer).toBeChecked();
  await page.goBack();
  await page.getByRole('button', { name: '应用筛选' }).tap();
  // An empty list would satisfy the next line, which counts the documents without the customer's
  // name, so there must be some first.
  await expect(documents(page)).not.toHaveCount(0);
  await expect(documents(page).filter({ hasNotText: '旭野' })).toHaveCount(0);
});

test('a wheel turns back to a choice that is no longer on offer', async ({ page, sandbox }) => {
  // The number 98 and its text come in with the address, and both have to go out again as a pair
  // when the drawer is applied.
  const sent = { 'searchData[GroupID]': '98', 'searchData[GroupID_text]': '旧部门' };
  const lists = () => sandbox.server.journal.entries.filter(({ path }) => path.includes('action=List&'));
  await page.goto('/ChuHuoDan?GroupID=98&GroupID_text=旧部门');
  await page.getByRole('button', { name: '筛选', exact: true }).tap();
  await page.getByRole('button', { name: '旧部门' }).tap();
  const options = page.getByRole('listbox').getByRole('option');
  await expect(page.getByRole('option', { selected: true })).toHaveText('旧部门');
  // Turning to another option and back shows that the old one stays on the wheel after it has lost
  // its selection.
  await options.nth(1).tap();
  await expect(options.nth(1)).toHaveAttribute('aria-selected', 'true');
  await options.first().tap();
  await expect(page.getByRole('option', { selected: true })).toHaveText('旧部门');
  await page.keyboard.press('Escape');
  // The list was already requested when the page opened, so only a higher count shows that the
  // drawer's own request has been recorded.
  const before = lists().length;
  await page.getByRole('button', { name: '应用筛选' }).tap();
  await expect.poll(() => lists().length).toBeGreaterThan(before);
  expect(lists().at(-1)!.fields).toMatchObject(sent);
});

test('a pull loads the page in front again', async ({ page, sandbox }) => {
  const requests = () => sandbox.server.journal.entries.filter(({ path }) => path.includes('=List&'));
  await page.goto('/ChuHuoDan');
  await expect(documents(page)).toHaveCount(20);
  const newest = await documents(page).first().textContent();
  await pageButton(page, '下一页').tap();
  await expect(documents(page).first()).not.toHaveText(newest!);

  await slide(page, [{ from: [200, 200], to: [200, 480] }]);
  // The last character of the path is the page number: 1 on opening, 2 after paging, and 2 again
  // for the pull, which must not fall back to the first page.
  await expect.poll(() => requests().map(({ path }) => path.slice(-1))).toEqual(['1', '2', '2']);
});

/** By address: the type that a list shows, and a toggle that some of its documents pass. */
const lists: Record<string, Record<string, [BillPage: string, toggle?: string]>> = {
  sales: {
    BaoJiaDan: ['BaoJiaDan', '精确'],
    ChuHuo: ['ChuHuo', '仅已出货'],
    KaiDan: ['KaiDan', '已出货'],
    XiaoShou: ['XiaoShou', '已出货'],
    XSFaPiao: ['XSFaPiao', '已认证'],
    XSTuiHuo: ['XSTuiHuo', '锁定'],
    XSTuiHuoSQ: ['XSTuiHuoSQ', '已退货'],
    XSYongJin: ['XSYongJin', '已锁'],
    YangPingDan: ['YangPin', '精确'],
  },
  purchasing: {
    CaiGouDD: ['CaiGouDD', '已入库'],
    CaiGouZJ: ['ZhiJian', '已入库'],
    CGFaPiao: ['CGFaPiao', '已认证'],
    CGYongJin: ['CGYongJin', '已锁'],
    TuiHuo: ['TuiHuo', '锁定'],
    TuiHuoSQ: ['TuiHuoSQ', '已入库'],
    VenQuote: ['VenQuote'],
  },
  'receipts and processing': {
    BGDan: ['BGDan', '已入库'],
    BGRuKu: ['BGRuKu'],
    JGChuKu: ['JGChuKu', '已完成'],
    JGDingDan: ['JGDingDan', '仅已完工'],
    JGRuKu: ['JGRuKu', '共享订单'],
    RuKu: ['RuKu', '已对帐'],
    RuKuTZ: ['RuKuTZ', '已拿'],
  },
  money: {
    CollectionReminder: ['RuKu'],
    QiTaSR: ['QiTaSR', '锁定'],
    QiTaYF: ['QiTaYF', '仅已付款'],
    QiTaYS: ['QiTaYS', '仅已收款'],
    QiTaZC: ['QiTaZC', '锁定'],
    YingFu: ['RuKu', '已付款'],
    YingShou: ['ChuHuoDan', '已收款'],
    YuFu: ['YuFu', '仅已取用'],
    YuShou: ['YuShou', '仅已取用'],
  },
  'payments and reconciliations': {
    CGSgFaPiaoSQ: ['SGFaPiaoCG', '已付款'],
    DuiZhangCG: ['DuiZhangCG', '已开票'],
    DuiZhangJG: ['DuiZhangJG', '已开票'],
    DuiZhangXS: ['DuiZhangXS', '已开票'],
    FuKuan: ['FuKuan', '已锁'],
    SgFaPiaoSQ: ['SGFaPiao', '已收款'],
    ShouKuan: ['ShouKuan', '已锁'],
  },
  applications: {
    CGFaPiaoSQ: ['CGFaPiaoSQ', '仅已处理'],
    CGFuKuanSQ: ['CGFuKuanSQ', '超期未付'],
    QiTaZCSQ: ['QiTaZCSQ', '锁定'],
    XSFaPiaoSQ: ['XSFaPiaoSQ', '仅已处理'],
  },
};

// Each family becomes a test and each address a step in it, so the app is loaded once per family
// and a failure still names its list.
for (const [family, types] of Object.entries(lists)) {
  test(`every list of ${family} shows its documents, opens one, and heeds its drawer`, async ({
    page,
    sandbox,
  }) => {
    const { company, journal } = sandbox.server;
    await page.goto('/ChuHuoDan');
    await expect(documents(page)).toHaveCount(20);
    for (const [address, [BillPage, toggle]] of Object.entries(types)) {
      await test.step(address, async () => {
        // The type can differ from the address, as with YingShou, which shows ChuHuoDan; the
        // newest document of that type gives the name to look for on the first page.
        const name = String(company.newest(BillPage).head.CompanyName);
        // As the browser's own buttons do it, without loading the app anew.
        await page.evaluate((path) => {
          history.pushState(null, '', path);
          dispatchEvent(new PopStateEvent('popstate'));
        }, `/${address}`);
        await page.getByRole('button', { name }).first().tap();
        await expect(page.getByRole('heading', { name: `- ${name}` })).toBeVisible();
        await page.goBack();
        // Lists without a toggle, such as VenQuote, are done once a document has been opened and
        // left.
        if (!toggle) return;

        const asked = () => journal.entries.filter(({ path }) => path.includes('=List&'));
        // Taken before the toggle is tapped, for the drawer counts as heeded when the fields of
        // the last request differ from these.
        const before = asked().at(-1)!.fields;
        await page.getByRole('button', { name: '筛选', exact: true }).tap();
        await page.getByRole('checkbox', { name: toggle, exact: true }).tap();
        await page.getByRole('button', { name: '应用筛选' }).tap();
        await expect(pageButton(page, '1')).toBeVisible();
        expect(asked().at(-1)!.fields).not.toEqual(before);
      });
    }
  });
}
