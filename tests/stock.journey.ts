import { expect, test } from './harness';

test.use({ role: 'bus' });

test('a searched part is found in the whole stock, and its cards show what the user chooses', async ({
  page,
}) => {
  await page.goto('/StockQuery?SearchTextID=NV5');
  const rows = page.getByRole('button', { name: /批号/ });
  await expect(rows.first()).toContainText('SOIC-8');
  await page.getByRole('button', { name: '自定义' }).tap();
  await page.getByRole('checkbox', { name: '封装' }).tap();
  await page.getByRole('checkbox', { name: '仓库' }).tap();
  await page.getByRole('button', { name: '完成' }).tap();
  await expect(rows.first()).toContainText('仓库');
  await expect(rows.first()).not.toContainText('SOIC-8');
});

test('a filter of the products takes the place of a search', async ({ page, sandbox }) => {
  const search = () =>
    sandbox.server.journal.entries.findLast(({ path }) => path.startsWith('stock/productid.ashx?action=List'))
      ?.fields;
  await page.goto('/ProductCode');
  await page.getByRole('textbox', { name: '请输入型号' }).fill('MDX');
  await page.getByRole('button', { name: '搜索', exact: true }).tap();
  await expect.poll(search).toMatchObject({ 'searchData[SearchTextID]': 'MDX' });
  await page.getByRole('button', { name: '筛选', exact: true }).tap();
  await page.getByRole('textbox', { name: '请输入', exact: true }).fill('ME1003');
  await page.getByRole('button', { name: '应用筛选' }).tap();
  await expect(page.getByRole('button', { name: /产品编码/ })).toHaveCount(1);
  await expect(page.getByRole('textbox', { name: '请输入型号' })).toHaveValue('');
  expect(search()).toMatchObject({ 'searchData[DetailFieldValue]': 'ME1003' });
  expect(search()).not.toHaveProperty('searchData[SearchTextID]');
  await page.getByRole('button', { name: /产品编码/ }).tap();
  await expect(page).toHaveURL(/ProductID=ME1003/);
  await page.reload();
  await expect(page.getByText('MDX32F103CBT6')).toBeVisible();
});

test('two fingers enlarge a picture, and not the page around it', async ({ page, context }) => {
  await page.goto('/CredPhotoGallery');
  await page.getByRole('button', { name: /MDX/ }).first().tap();
  const picture = page.locator('img[style*="contain"]').first();
  await expect(picture).toBeVisible();
  const width = async () => (await picture.boundingBox())!.width;
  const before = await width();

  const browser = await context.newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: places.map((x, id) => ({ x, y: 400, id })),
    });
  await touch('touchStart', 180, 220);
  for (const by of [10, 20, 30]) await touch('touchMove', 180 - by, 220 + by);
  await touch('touchEnd');
  await expect.poll(width).toBeGreaterThan(1.5 * before);
  expect(await page.evaluate(() => visualViewport?.scale)).toBe(1);
});
