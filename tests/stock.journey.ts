import { expect, slide, test } from './harness';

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

test.describe('with a mouse', () => {
  test.use({ hasTouch: false, isMobile: false });

  test('a field is dragged by its name, and keeps its mark', async ({ page }) => {
    await page.goto('/StockQuery?SearchTextID=NV5');
    await page.getByRole('button', { name: '自定义' }).click();
    const brand = page.getByRole('checkbox', { name: '品牌' });
    const drag = async (...ways: number[]) => {
      const name = brand.getByText('品牌');
      // Waits until the row stands still.
      await name.hover({ position: { x: 5, y: 10 } });
      const { x, y } = (await name.boundingBox())!;
      await page.mouse.down();
      await page.waitForTimeout(500);
      for (const way of ways) await page.mouse.move(x + 5, y + 10 + way, { steps: 10 });
      await page.waitForTimeout(300);
      await page.mouse.up();
      // The row finds its place.
      await page.waitForTimeout(800);
    };
    await drag(-61);
    await expect(page.getByRole('checkbox').first()).toHaveText('品牌');
    await expect(brand).toBeChecked();
    await drag(61, 0);
    await expect(brand).toBeChecked();
    await brand.click();
    await expect(brand).not.toBeChecked();
  });
});

test.describe('the manager', () => {
  test.use({ role: 'admin' });

  test('opens a stock row of a server that says the least, and learns whether his edit has been saved', async ({
    page,
    sandbox,
  }) => {
    const { faults } = sandbox.server;
    faults.add({ kind: 'lean' });
    await page.goto('/StockQuery?SearchTextID=NV5');
    await page.getByRole('button', { name: /批号/ }).first().tap();
    await page.getByRole('button', { name: '更多操作' }).tap();
    await page.getByRole('button', { name: '修改库位' }).tap();
    await page.getByRole('dialog').getByRole('textbox').fill('Z-99');
    faults.add({ kind: 'error', path: 'Edit_KuWei', times: '1' });
    await page.getByRole('button', { name: '确定' }).tap();
    await expect(page.getByRole('alert')).toHaveText([/演练/]);
    await page.getByRole('button', { name: '确定' }).tap();
    await expect(page.getByText('修改成功')).toBeVisible();
    await expect(page.getByText('Z-99')).toBeVisible();
  });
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

test('two fingers enlarge a picture, and not the page around it', async ({ page }) => {
  await page.goto('/CredPhotoGallery');
  await page.getByRole('button', { name: /MDX/ }).first().tap();
  const picture = page.locator('img[style*="contain"]').first();
  await expect(picture).toBeVisible();
  const width = async () => (await picture.boundingBox())!.width;
  const before = await width();

  await slide(page, [
    { from: [180, 400], to: [150, 400] },
    { from: [220, 400], to: [250, 400] },
  ]);
  await expect.poll(width).toBeGreaterThan(1.5 * before);
  expect(await page.evaluate(() => visualViewport?.scale)).toBe(1);
});

test('the small copy of an upright photo stands upright', async ({ page }) => {
  await page.goto('/');
  // As a phone stores it: on its side, what is on top at the left.
  const lying = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 80, height: 40 });
    const pen = canvas.getContext('2d')!;
    pen.fillStyle = 'white';
    pen.fillRect(0, 0, 40, 40);
    return canvas.toDataURL('image/jpeg').split(',')[1];
  });
  const turned = 'ffd8ffe100224578696600004d4d002a00000008000101120003000000010006000000000000';
  const body = Buffer.concat([Buffer.from(turned, 'hex'), Buffer.from(lying, 'base64').subarray(2)]);
  await page.route(/uploadFile_Img/, (route) => route.fulfill({ contentType: 'image/jpeg', body }));
  await page.goto('/CredPhotoGallery');
  const copy = page.locator('canvas').first();
  await expect(copy).toHaveCSS('opacity', '1');
  const [topRight, bottomLeft] = await page.evaluate(
    async (shot) => {
      const seen = await createImageBitmap(new Blob([new Uint8Array(shot)]), {
        resizeWidth: 4,
        resizeHeight: 4,
      });
      const pen = new OffscreenCanvas(4, 4).getContext('2d')!;
      pen.drawImage(seen, 0, 0);
      return [pen.getImageData(2, 1, 1, 1).data[0], pen.getImageData(1, 2, 1, 1).data[0]];
    },
    [...(await copy.screenshot())],
  );
  expect(topRight).toBeGreaterThan(bottomLeft + 100);
});
