import { expect, test, type Page } from './harness';

test.use({ role: 'admin' });

const notYet = (page: Page) => expect(page.getByText('正在内测，稍后上线。')).toBeVisible();

test('each kind of application leads to its own pages, and claims nothing that it does not do', async ({
  page,
}) => {
  await page.goto('/LeaveApplication');
  await page.getByRole('tab', { name: '未通过' }).tap();
  await page
    .getByRole('button', { name: /已拒绝/ })
    .last()
    .tap();
  await expect(page.getByText('陈晓晨的请假详情')).toBeVisible();
  await expect(page.getByText('已拒绝').last()).toBeVisible();

  await page.getByRole('button', { name: '更多' }).tap();
  await page.getByText('编辑', { exact: true }).tap();
  await expect(page).toHaveURL(/LeaveApplicationAdd/);
  await page.getByText('请选择类型').tap();
  await page.getByText('客户拜访', { exact: true }).last().tap();
  await page.getByRole('button', { name: '提交' }).tap();
  await notYet(page);
});

test('who decides on applications finds the buttons on those that wait', async ({ page }) => {
  await page.goto('/ChuChaiApplication?type=edit&offset=1');
  await expect(page.getByRole('tab', { name: /^待审核/ })).toHaveAttribute('aria-selected', 'true');
  const agree = page.getByRole('button', { name: '同意' }).filter({ visible: true });
  await agree.last().tap();
  await notYet(page);
  await expect(page.getByRole('button', { name: '新建出差申请' })).toHaveCount(0);
  await page.getByText('审批中').last().tap();
  await expect(page.getByText('陈晓晨的出差详情')).toBeVisible();
  await expect(agree).toBeVisible();
});

test('the staff home counts what its lists show, and a colleague opens his own record', async ({ page }) => {
  await page.goto('/PersonnelManagement');
  await page.getByRole('button', { name: /^待转正\s*1人/ }).tap();
  await expect(page.getByRole('tab', { name: /^待转正/ })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('共1条记录').first()).toBeVisible();
  await page.goto('/Roster');
  await page.getByPlaceholder('通过姓名、工作邮箱、手机号码搜索人员').fill('ZHOUM@');
  await page.getByRole('button', { name: '搜索' }).tap();
  await expect(page.getByText('林晓').filter({ visible: true })).toHaveCount(0);
  await page.getByRole('button', { name: /周敏/ }).first().tap();
  await expect(page.getByText('zhoum@example.com')).toBeVisible();

  await page.getByRole('button', { name: '编辑' }).tap();
  await page.getByRole('textbox', { name: '备注' }).fill('新的备注');
  await page.getByRole('button', { name: '完成' }).tap();
  await notYet(page);
});

test('expenses are applied for with suppliers, whom no filter narrows', async ({ page, sandbox }) => {
  await page.goto('/FeiYongApplication');
  await page.getByText('合肥江淮集成电路销售有限公司').tap();
  await expect(page.getByText('费用申请 - 合肥江淮集成电路销售有限公司')).toBeVisible();
  const asked = sandbox.server.journal.entries.find(({ path }) =>
    path.startsWith('sup/sup.ashx?action=List'),
  );
  expect(asked?.fields).toEqual({ appCookie: 'true' });
});

test('a person of a KPI list opens the figures of his kind', async ({ page }) => {
  await page.goto('/CaiWuListKPI');
  await page.getByRole('button', { name: /陈晨/ }).tap();
  await expect(page.getByRole('heading', { name: '财务KPI' }).last()).toBeVisible();
  await expect(page.getByText('0/5风险性')).toBeVisible();
});
