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
      await expect(page.getByRole('tablist')).toMatchAriaSnapshot(`
        - tablist:
          - /children: equal
          - tab "首页" [selected]
          - tab "工作台"
          - tab "${centre}"
          - tab "统计"
          - tab "我的"`);
      for (const name of home) await expect(page.getByRole('button', { name, exact: true })).toBeVisible();

      await page.getByRole('tab', { name: centre }).tap();
      await expect(page.getByRole('heading', { name: centre })).toBeVisible();

      await page.getByRole('tab', { name: '统计' }).tap();
      if (statistics) return expect(page.getByRole('heading', { name: '统计' })).toBeVisible();
      await expect(page.getByText('暂未开放')).toBeVisible();
      await expect(page.getByRole('heading', { name: centre })).toBeVisible();
    });
  });
}
