/*
 * Walks through the help articles, a server page shown inside the app and the feedback form. Two
 * tests answer requests with markup of their own to see what foreign content is able to do, while
 * the feedback test lets the sandbox server fail once and then reads what it has stored. Routes,
 * faults and event waits are set up before the step that triggers them, since a later one would
 * miss the request.
 */
import { expect, test } from './harness';

test.use({ role: 'bus' });

test('help: from a question to its article and video', async ({ page }) => {
  await page.goto('/HelpIndexPage');
  await page.getByPlaceholder('搜索相关问题').fill(' 指南 ');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Tessary使用指南' }).last().tap();
  await expect(page.getByText('找到一张单据')).toBeVisible();
  await page.getByRole('button', { name: '播放视频' }).tap();
  // A visible player proves little: a position past half a second shows that the video really
  // runs, so it is polled until then.
  await expect
    .poll(() => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime))
    .toBeGreaterThan(0.5);
});

test('help: what an article brings along has no power over the app', async ({ page }) => {
  // The script writes 1, the failed image 2 and the link 3, so a value left in window.ran names
  // the last one that got through.
  const html = `<p>正文</p><script>window.ran = 1</script><img src="/none" onerror="window.ran = 2">
    <p><a href="javascript:window.ran = 3">链接</a></p><iframe src="/help/page.html"></iframe>`;
  await page.route('**/help/template/guide', (route) => route.fulfill({ json: { data: { html } } }));
  await page.goto('/HelpDetails?key=guide');
  await expect(page.getByText('正文')).toBeVisible();
  // Without this tap the javascript address would have no chance to run before the last check.
  await page.getByText('链接').tap();
  await expect(page.locator('iframe')).not.toHaveAttribute('sandbox', /same-origin/);
  await expect(page.getByRole('button', { name: '播放视频' })).toHaveCount(0);
  expect(await page.evaluate('window.ran')).toBeUndefined();
});

test('a page of the server: the app opens its links, and nothing in it asks in the name of the user', async ({
  page,
  context,
  sandbox,
}) => {
  const served = (body: string) => ({ contentType: 'text/html', body });
  await context.route('**/uploadFile_Img/a.html', (route) =>
    route.fulfill(
      served(`<title>说明</title><img src="asked"><script>parent.ran = 1</script>
        <a href="drawing.xml">图纸</a> <a href="b.html">下一页</a>`),
    ),
  );
  await context.route('**/uploadFile_Img/b.html', (route) => route.fulfill(served('<title>第二页</title>')));
  const asked = page.waitForRequest('**/asked');
  await page.goto('/WebLoad?url=' + encodeURIComponent(`${sandbox.address}/uploadFile_Img/a.html`));
  // The image stands for what a page requests by itself: the request goes out, but without a
  // cookie.
  expect((await (await asked).allHeaders()).cookie).toBeUndefined();
  // The served page sits two frames deep, so its links are looked up through the titled frame and
  // the one inside it.
  const link = (name: string) =>
    page.getByTitle('网页').contentFrame().frameLocator('iframe').getByRole('link', { name });
  const saved = page.waitForEvent('download');
  await link('图纸').click();
  expect((await saved).suggestedFilename()).toBe('drawing.xml');
  await link('下一页').click();
  await expect(page.getByRole('heading', { name: '第二页' })).toBeVisible();
});

test('feedback reaches the company with its pictures, and a failure loses nothing', async ({
  page,
  sandbox,
}) => {
  const pick = async (...names: string[]) => {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: '添加图片' }).tap();
    // Each file holds its own name as content, which later shows that name and bytes have stayed
    // together on the way to the server.
    const files = names.map((name) => ({ name, mimeType: 'image/png', buffer: Buffer.from(name) }));
    await (await chooser).setFiles(files);
  };
  await page.goto('/MeHome');
  await page.getByRole('button', { name: '问题反馈' }).tap();
  const text = page.getByPlaceholder(/^请尽可能详细/);
  await text.fill('列表回到了顶部');
  await pick('截图一.png', 'b #2.png');
  await expect(page.getByText('2/9')).toBeVisible();
  await page.getByRole('button', { name: '选择相关页面' }).tap();
  await page.getByRole('option', { name: '采购管理' }).click();
  await page.getByText('确定', { exact: true }).tap();

  // The error counts for one request: the first tap meets it, and the second sends the same text
  // and pictures without anything being entered again.
  sandbox.server.faults.add({ kind: 'error', path: 'sys/bug.ashx', times: '1' });
  const submit = page.getByRole('button', { name: '提交', exact: true });
  await submit.tap();
  await expect(page.getByText(/^演练：/)).toBeVisible();
  await expect(text).toHaveValue('列表回到了顶部');
  await submit.tap();
  await expect(page.getByText('新增成功')).toBeVisible();

  const [{ fields, pictures }] = sandbox.server.feedback;
  expect(fields).toEqual({ Content: '列表回到了顶部', Page: '采购管理' });
  expect(pictures.map(({ name, content }) => [name, String(content!())])).toEqual([
    ['截图一.png', '截图一.png'],
    ['b #2.png', 'b #2.png'],
  ]);
  await page.getByRole('button', { name: '意见反馈' }).tap();
  await expect(page.getByText('0/9')).toBeVisible();
});
