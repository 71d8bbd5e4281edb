import { expect, test, type Role } from './harness';

const roles: Record<Role, { centre: string; home: string[]; statistics?: boolean }> = {
  admin: { centre: '出货单', home: ['首页', '魔方', '大盘'], statistics: true },
  bus: { centre: '出货单', home: ['首页'] },
  pur: { centre: '入库单', home: ['首页'] },
  houqin: { centre: '送货中', home: ['首页', '看板'] },
  finance: { centre: '出货单', home: ['首页'] },
  puradmin: { centre: '入库单', home: ['首页'] },
  busadmin: { centre: '出货单', home: ['首页'] },
};

for (const [role, { centre, home, statistics }] of Object.entries(roles)) {
  test.describe(role, () => {
    test.use({ role: role as Role });

    test('has its tabs and home pages, and is refused the others', async ({ page }) => {
      await page.goto('/');
      const tabs = page.getByRole('tablist').last();
      await expect(tabs).toMatchAriaSnapshot(`
        - tablist:
          - /children: equal
          - tab "首页" [selected]
          - tab "工作台"
          - tab "${centre}"
          - tab "统计"
          - tab "我的"`);
      const pages = page.getByRole('tablist', { name: '首页' });
      for (const name of home) await expect(pages.getByRole('tab', { name, exact: true })).toBeVisible();

      await tabs.getByRole('tab', { name: centre }).tap();
      await expect(page.getByRole('heading', { name: centre })).toBeVisible();

      await tabs.getByRole('tab', { name: '统计' }).tap();
      if (statistics) return expect(page.getByRole('heading', { name: '统计', exact: true })).toBeVisible();
      await expect(page.getByText('暂未开放')).toBeVisible();
      await expect(page.getByRole('heading', { name: centre })).toBeVisible();
    });
  });
}

test.describe('who stands in for others', () => {
  test.use({ role: 'admin' });

  test('goes on as one of them, and back', async ({ page }) => {
    const menu = page.getByRole('button', { name: '账号', exact: true });
    const pages = page.getByRole('tablist', { name: '首页' });
    const boards = pages.getByRole('tab', { name: '大盘' });
    await page.goto('/');
    await boards.tap();
    await menu.tap();
    await page.getByRole('button', { name: '陈思远' }).tap();
    await expect(boards).toHaveCount(0);

    await menu.tap();
    await expect(page.getByText('Hi~,陈思远')).toBeVisible();
    await page.getByRole('button', { name: '返回主账号' }).tap();
    await expect(boards).toBeVisible();
    await expect(pages.getByRole('tab', { name: '首页' })).toHaveAttribute('aria-selected', 'true');
  });

  test('leaves nothing open of the former account, however late the answer comes', async ({
    page,
    sandbox,
  }) => {
    await page.goto('/');
    await page.getByRole('button', { name: '账号', exact: true }).tap();
    const answer = page.waitForResponse(/action=QieHuan&/);
    sandbox.server.faults.add({ kind: 'delay', ms: '3000', path: 'action=QieHuan&' });
    await page.getByRole('button', { name: '陈思远' }).tap();
    await page.getByRole('button', { name: '设置', exact: true }).tap();
    await expect(page.getByRole('heading', { name: '通用设置' })).toBeVisible();
    sandbox.server.journal.clear();
    await answer;
    await expect(page.getByRole('tab', { name: '大盘' })).toHaveCount(0);
    await expect(page.getByRole('heading', { name: '通用设置' })).toHaveCount(0);
    await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
    const counts = sandbox.server.journal.entries.filter(({ path }) => path.includes('action=Counts'));
    expect(counts).toHaveLength(1);
  });
});
