import { doubleTap, expect, logIn, test } from './harness';

test.use({ role: 'bus' });

test('a report reaches its readers, who comment on it', async ({ page, sandbox }) => {
  await page.goto('/ReportList?type=week');
  await page.getByRole('button', { name: '写周报' }).tap();
  await page.locator('[contenteditable]').fill('签了三个新客户');
  await page.getByPlaceholder('请输入汇报内容').first().fill('交期 <3天 的先发');
  await page.getByText('请选择汇报给谁').tap();
  await page.getByText('林建川', { exact: true }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByRole('button', { name: '提交' }).tap();

  await page.getByText('签了三个新客户').tap();
  await expect(page.getByText('交期 <3天 的先发')).toBeVisible();
  await page.getByPlaceholder('写下你的评论...').fill('好 & 继续');
  sandbox.server.faults.add({ kind: 'error', path: 'List_Week_Reply' });
  await doubleTap(page.getByRole('button', { name: '发送评论' }));
  await expect(page.getByText('好 & 继续')).toBeVisible();
  expect(sandbox.server.journal.entries.filter(({ path }) => path.includes('Save_Week_Reply'))).toHaveLength(
    1,
  );

  await page.getByRole('button', { name: '编辑' }).tap();
  await expect(page.locator('[contenteditable]')).toHaveText('签了三个新客户');
  await expect(page.getByText('林建川', { exact: true })).toBeVisible();
});

test('a report that is saved again keeps every sign and every reader that nobody has changed', async ({
  page,
}) => {
  const stored = { Content: '"<table><tr><td>3</td></tr></table>"', Content_Next: '型号 <STM32>\n 已到' };
  await page.route(/action=View&/, (route) =>
    route.fulfill({ json: { ...stored, Help: '""', ToUserId: '103, 999' } }),
  );
  await page.goto('/ReportAdd?type=date&BillID=1');
  // One has left the company.
  await page.getByText('999').tap();
  await page.getByText('林建川', { exact: true }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByPlaceholder('请输入汇报内容').last().fill('请确认');
  const saved = page.waitForRequest(/action=Save/);
  await page.getByRole('button', { name: '提交' }).tap();
  expect((await saved).postDataJSON()).toMatchObject({
    ...stored,
    Help: '"请确认"',
    ToUserId: '103,999,101',
  });
});

test('a report that is saved late leaves the page alone to which its writer has gone', async ({
  page,
  sandbox,
}) => {
  await page.goto('/ReportList?type=week');
  await page.getByRole('button', { name: '写周报' }).tap();
  await page.locator('[contenteditable]').fill('签了三个新客户');
  await page.getByText('请选择汇报给谁').tap();
  await page.getByText('林建川', { exact: true }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  sandbox.server.faults.add({ kind: 'delay', ms: '2000', path: 'action=Save_Week' });
  await page.getByRole('button', { name: '提交' }).tap();
  await page.getByRole('button', { name: '返回' }).tap();
  await expect(page.getByText('提交成功')).toBeVisible();
  await expect(page.getByRole('button', { name: '写周报' })).toBeVisible();
});

test('what is typed waits for its writer: on "back", after a reload and after a new login', async ({
  page,
  sandbox,
}) => {
  await page.goto('/GongGaoList');
  await page.getByRole('button', { name: '发布公告' }).tap();
  const title = page.getByPlaceholder('请输入公告标题');
  await title.fill('放假通知');
  // The browser asks the page, and never says that it has stayed.
  void page.goBack().catch(() => undefined);
  await page.getByRole('button', { name: '继续填写' }).tap();
  await page.reload();
  await expect(title).toHaveValue('放假通知');
  await page.getByRole('button', { name: '返回' }).tap();
  await page.getByRole('button', { name: '继续填写' }).tap();

  sandbox.server.faults.add({ kind: 'expired', path: 'Notice.ashx?action=Save' });
  await page.getByRole('button', { name: '提交' }).tap();
  await page.getByRole('button', { name: '确认登录' }).tap();
  sandbox.server.faults.clear();
  await logIn(page, 'bus');
  await expect(title).toHaveValue('放假通知');
  await page.getByRole('button', { name: '提交' }).tap();
  await expect(page.getByText('放假通知')).toBeVisible();
});

test('the company disk takes a folder and a file, and gives them new names', async ({ page, sandbox }) => {
  await page.goto('/storeDiskPage');
  const choose = async (action: string) => {
    await page.getByRole('button', { name: '更多操作' }).last().tap();
    await page.getByText(action, { exact: true }).tap();
  };
  await choose('新建文件夹');
  await page.getByPlaceholder('新建文件夹').fill('报价');
  await page.getByRole('button', { name: '创建' }).tap();
  await page.getByRole('button', { name: /^报价/ }).tap();
  await expect(page.getByText('企业网盘-报价')).toBeVisible();

  const chooser = page.waitForEvent('filechooser');
  await choose('上传文件');
  await (await chooser).setFiles({ name: '一月.txt', mimeType: 'text/plain', buffer: Buffer.from('价格') });
  await expect(page.getByText('一月.txt')).toBeVisible();
  await page.getByRole('button', { name: '更多：一月.txt' }).tap();
  await page.getByText('重命名', { exact: true }).tap();
  await page.getByPlaceholder('重命名').fill('二月.txt');
  await page.getByRole('button', { name: '完成' }).tap();
  await expect(page.getByText('二月.txt')).toBeVisible();

  sandbox.server.faults.add({ kind: 'error', path: 'List_Folder' });
  await page.getByPlaceholder('请输入文件夹、文件名').last().fill('三月');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: '点击重试' })).toBeVisible();
});

test('a task is given, changed, answered and done', async ({ page, sandbox }) => {
  await page.goto('/Backlog');
  await page.getByRole('button', { name: '新增任务' }).tap();
  await page.getByRole('button', { name: '提交' }).tap();
  await expect(page.getByText('请输入任务名称', { exact: true })).toBeVisible();
  await page.getByPlaceholder('请输入任务名称').fill('核对盘点表');
  await page.getByText('请选择协作人').tap();
  await page.getByRole('checkbox', { name: '陈思远' }).tap();
  await page.getByRole('button', { name: '确认' }).tap();
  await page.getByText('请选择负责人').tap();
  await page.getByText('林建川', { exact: true }).last().tap();
  await page.getByRole('button', { name: '提交' }).tap();
  await page.getByRole('button', { name: /^核对盘点表/ }).tap();

  await page.getByPlaceholder('写回复').fill('差两件');
  await page.getByRole('button', { name: '发送回复' }).tap();
  await page.getByRole('button', { name: '删除', exact: true }).tap();
  sandbox.server.faults.add({ kind: 'error', path: 'Get_Message' });
  await page.getByRole('button', { name: '确认' }).tap();
  await expect(page.getByText('差两件')).toHaveCount(0);
  await page.getByRole('button', { name: '更多', exact: true }).last().tap();
  await page.getByText('编辑任务').tap();
  await page
    .getByRole('button', { name: /陈思远/ })
    .last()
    .tap();
  await page.getByRole('checkbox', { name: '邓佳怡' }).tap();
  await page.getByRole('button', { name: '确认' }).tap();
  await page.getByText('请选择标签').tap();
  await page.getByText('非常紧急', { exact: true }).last().tap();
  await page.getByRole('button', { name: '提交' }).last().tap();
  await expect(page.getByText('任务详情')).toBeVisible();
  await expect(page.getByText('陈思远,邓佳怡').first()).toBeVisible();
  await page.getByRole('button', { name: '标记完成' }).tap();
  await page.goBack();
  await page.getByRole('tab', { name: '已完成' }).tap();
  await expect(page.getByRole('button', { name: /^核对盘点表.*非常紧急/s })).toBeVisible();
});

test('a choice of a task is sent until the server has it, and its project with its state', async ({
  page,
}) => {
  const row = (name: string) => page.getByRole('button', { name: new RegExp(`^${name} `) });
  const choose = async (name: string, option: string) => {
    await row(name).tap();
    await page.getByRole('radio', { name: option, exact: true }).tap();
  };
  const sent: string[] = [];
  let release = () => {};
  const released = new Promise<void>((end) => (release = end));
  await page.route(/Update_Task_Plan_/, async (route) => {
    const [, field] = /Update_Task_Plan_(\w+)/.exec(route.request().url())!;
    sent.push(field);
    const isLost = field === 'Tags' && sent.length === 1;
    if (field === 'Project') await released;
    const response = await route.fetch();
    await (isLost ? route.abort() : route.fulfill({ response }));
  });
  await page.goto('/BacklogEdit?BillID=2');
  const tag = (await row('标签').innerText()).trim();
  await choose('标签', tag === '紧急' ? '较低' : '紧急');
  await expect(page.getByText(/^未收到答复/)).toBeVisible();
  await choose('标签', tag);
  await expect.poll(() => sent).toEqual(['Tags', 'Tags']);

  await choose('任务项目', '年终盘点');
  await choose('任务状态', '进行中');
  await expect(page.getByText('上一次修改还在保存，请稍后再试')).toBeVisible();
  release();
  await expect(row('任务状态')).toHaveText(/请选择/);
  await choose('任务状态', '进行中');
  await expect.poll(() => sent.slice(2)).toEqual(['Project', 'Project_State']);
});

test('a business card is kept, changed and deleted', async ({ page }) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().tap();
  await page.goto('/UserProfileAddForm');
  await page.getByPlaceholder('请输入公司名称').fill('华强贸易');
  await page.getByPlaceholder('请输入总经理').fill('陈嘉怡');
  await press('保存至名片夹');
  await expect(page.getByText('新增成功')).toBeVisible();

  await page.goto('/Contacts');
  await expect(page.getByText('所有名片（1）')).toBeVisible();
  await page.getByRole('button', { name: /陈嘉怡/ }).tap();
  await press('管理名片');
  await press('编辑名片');
  const other = await page.context().newPage();
  await other.goto(page.url());
  await other.getByPlaceholder('请输入公司邮箱').fill('chen@example.com');
  await page.getByPlaceholder('请输入公司名称').fill('华强电子');
  await page.getByPlaceholder('请输入业务介绍').fill('代理被动元件');
  await press('保存至名片夹');
  await press('确定');
  await other.getByRole('button', { name: '保存至名片夹' }).tap();
  await expect(other.getByText('保存成功')).toBeVisible();
  await other.close();
  await page.reload();
  await expect(page.getByText('代理被动元件').last()).toBeVisible();
  await expect(page.getByText('华强电子').last()).toBeVisible();
  await expect(page.getByText('chen@example.com').last()).toBeVisible();
  await press('管理名片');
  await press('删除名片');
  await press('删除');
  await press('确定');
  await expect(page.getByText('所有名片（0）')).toBeVisible();
});
