import { expect, test, type Page } from './harness';

const dot = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

const pick = async (page: Page, name: string) => {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '添加图片' }).tap();
  await (await chooser).setFiles([{ name, mimeType: 'image/png', buffer: dot }]);
};
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().tap();
const choose = async (page: Page, party: string) => {
  await page.getByRole('checkbox', { name: party }).tap();
  await press(page, /确定/);
};

test.describe('a salesman', () => {
  test.use({ role: 'bus' });

  test('looks at a customer, and at whatever belongs to the one that he has moved on to', async ({
    page,
    sandbox,
  }) => {
    await page.goto('/CusList');
    await page
      .getByRole('button', { name: /客户ID: 5\d+/ })
      .nth(4)
      .tap();
    const customer = /BillID=(\d+)/.exec(page.url())![1];
    await press(page, '下一单');
    const next = page.getByText(/^单据ID/);
    await press(page, '更多操作');
    await expect(next).not.toContainText(customer);
    const id = /\d+/.exec((await next.textContent())!)![0];
    await page.keyboard.press('Escape');

    // One count that fails leaves the others.
    sandbox.server.faults.add({ kind: 'error', path: 'action=Count&tabs=32' });
    await press(page, '单据');
    await expect(page).toHaveURL(new RegExp(`/CusListBill\\?BillID=${id}`));
    const orders = sandbox.server.company.bills.filter(
      (bill) => bill.page === 'XiaoShou' && String(bill.party.id) === id,
    );
    await expect(page.getByRole('tab', { name: /^销售订单/ })).toHaveText(`销售订单${orders.length}`);
    await page.getByRole('button', { name: String(orders[0].head.PENO) }).tap();
    await expect(page).toHaveURL(/\/XiaoShouBillCh/);
  });

  test('records a follow-up, changes it and deletes it', async ({ page, sandbox }) => {
    const stored = () => sandbox.server.company.newest('GenJin');
    const customer = stored().party.CompanyName;
    await page.goto('/CustomerVisit');
    await press(page, '新增客户跟进');
    await page.getByRole('button', { name: /^客户名称/ }).tap();
    await choose(page, customer);
    await pick(page, '门店 #1.png');
    await page.getByPlaceholder('请填写跟进内容').fill('带样品拜访');
    sandbox.server.faults.add({ kind: 'error', path: 'cus_genjin.ashx', times: '1' });
    await press(page, '保存');
    await expect(page.getByText(/^演练：/)).toBeVisible();
    await press(page, '保存');
    await expect(page.getByText('成功', { exact: true })).toBeVisible();
    const card = page.getByRole('button', { name: String(stored().head.Date_Begin) });
    await card.tap();
    await expect(page.getByText('带样品拜访')).toBeVisible();
    await expect(page.getByRole('button', { name: '附件0' })).toBeVisible();

    await press(page, '更多');
    await page.getByText('编辑跟进').tap();
    await page.getByPlaceholder('请填写跟进内容').fill('样品已通过测试');
    await press(page, '保存');
    await expect(page.getByText('样品已通过测试').filter({ visible: true })).toBeVisible();

    await press(page, '更多');
    await page.getByText('删除跟进').tap();
    await press(page, '删除');
    await expect(page.getByText('删除成功')).toBeVisible();
    await expect(card).toHaveCount(0);
  });
});

test.describe('a purchasing manager', () => {
  test.use({ role: 'puradmin' });

  test('complains about a supplier: the choice of whom leaves the pictures', async ({ page, sandbox }) => {
    await page.goto('/SupTouSuList');
    await press(page, '新增投诉与建议');
    await pick(page, '外箱.png');
    await page.getByPlaceholder(/投诉该供应商/).fill('外箱破损');
    await press(page, '提交');
    await expect(page.getByText('供应商名称不能为空')).toBeVisible();
    await press(page, '请选择供应商名称');
    await choose(page, '上海启岩半导体有限公司');
    await press(page, '提交');
    await page.getByRole('button', { name: /外箱破损/ }).tap();
    await expect(page.getByText('上海启岩半导体有限公司').filter({ visible: true })).toBeVisible();
    await expect(page.getByRole('button', { name: /外箱.png/ })).toBeEnabled();
    expect(sandbox.server.feedback[0].fields).toEqual({ VendorID: '8002', Content: '外箱破损', Type: '' });
  });

  test('ranks suppliers by what they have delivered less', async ({ page }) => {
    await page.goto('/SupAnalysis');
    await press(page, '采购下降分析');
    const amounts = async () =>
      (await page.getByText(/^下降金额:/).allTextContents()).map((text) => parseFloat(text.split(':')[1]));
    await expect(page.getByText(/^下降金额:/).first()).toBeVisible();
    const found = await amounts();
    expect(found).toEqual([...found].sort((one, other) => other - one));
    await press(page, '下降金额');
    await page.getByRole('radio', { name: '订单数' }).tap();
    await expect(page.getByRole('button', { name: '订单数' })).toBeVisible();
  });
});
