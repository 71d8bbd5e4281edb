import { expect, test } from './harness';

test('the login comes first', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('用户登录')).toBeVisible();
});
