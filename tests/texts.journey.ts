import { expect, test, type Page } from './harness';

test.use({ role: 'admin' });

/** Every report holds this text. */
async function store(page: Page, text: string) {
  const Content = JSON.stringify(text);
  const report = { BillID: '1', UserName: '王敏', Content, Content_Next: '""', Help: '""', ToUserId: '1' };
  await page.route(/work\.ashx\?action=List/, (route) =>
    route.fulfill({ json: { total: 1, rows: [report] } }),
  );
  await page.route(/work\.ashx\?action=View/, (route) => route.fulfill({ json: report }));
  await page.route(/work\.ashx\?action=Save/, (route) => route.fulfill({ json: {} }));
}

const card = (page: Page) => page.getByRole('button', { name: /^王.*的工作日报/ });
const editor = (page: Page) => page.locator('[contenteditable=true]');

/** Opens the report, also where its text would lose something. Tells whether that was asked. */
async function edit(page: Page) {
  await page.goto('/ReportAdd?type=date&BillID=1');
  const question = page.getByRole('button', { name: '编辑内容' });
  await editor(page).or(question).first().waitFor();
  const isAsked = await question.isVisible();
  if (isAsked) {
    await question.tap();
    await page.getByRole('button', { name: '编辑', exact: true }).tap();
  }
  await editor(page).tap();
  return isAsked;
}

const paste = (page: Page, html: string) =>
  editor(page).evaluate((field, pasted) => {
    const clipboardData = new DataTransfer();
    clipboardData.setData('text/html', pasted);
    field.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true }));
  }, html);

const handler = '/services_app/comm/shenhe.ashx?action=ShenQingPast';
const runs = `style='animation:start 1ms' onanimationstart='window.ran=1'`;

test.describe('a hostile text neither acts nor breaks the page', () => {
  // The page's policy would hide what gets past the cleaning.
  test.use({ bypassCSP: true });

  for (const [name, html] of Object.entries({
    'a tag in a colour': `<span style="color:var(--a,&quot;><mention ${runs}>x</mention>&quot;)">字</span>`,
    'a tag in a size': `<span style="font-size:var(--a,&quot;><img src='${handler}'>&quot;)">字</span>`,
    'a rule in a font': `<span style='font-family:"x;background:url(${handler});y:"'>字</span>`,
    'a mention': `<mention style="background:url(${handler})">字</mention>`,
    'a picture of a handler': `字<img src="${handler}">`,
    'a picture that never ends': '字<img src="/channel/bus">',
    'a picture of the CRM server': '字<img src="/crm/GenJin/Delete?id=1">',
    'an address behind a picture': `字<img src='data:image/png;base64,AAAA"),url("${handler}' width="9" height="9">`,
    'a class': '<b class="constructor">字</b>',
    'a tag': '<constructor>字</constructor>',
    'a kind of list': '<ul style="list-style-type:constructor"><li>字</li></ul>',
  })) {
    test(name, async ({ page }) => {
      const asked: string[] = [];
      page.on(
        'request',
        (request) =>
          /^\/(services_app\/comm\/shenhe|channel\/bus|crm)/.test(new URL(request.url()).pathname) &&
          asked.push(request.url()),
      );
      const text = `<p>正文</p><div>${html}</div>`;
      await store(page, text);
      await page.goto('/ReportList?type=date');
      await expect(card(page)).toContainText(/正文.*字/s);
      await page.waitForTimeout(300);

      await edit(page);
      await paste(page, text);
      await expect(editor(page).getByText('正文')).toHaveCount(2);
      await page.waitForTimeout(300);
      expect([asked, await page.evaluate('window.ran')]).toEqual([[], undefined]);
    });
  }
});

for (const [name, html] of [
  ['nested', `${'<div>'.repeat(1200)}正文</div>`],
  ['numbered', '<ol start="Infinity"><li>正文</li></ol>'],
  [
    'covered',
    `<table>${`<tr>${'<td colspan="50" rowspan="50">1</td>'.repeat(4)}</tr>`.repeat(40)}</table>正文`,
  ],
]) {
  test(`a text that is ${name} without end is shown`, async ({ page }) => {
    await store(page, html);
    await page.goto('/ReportList?type=date');
    await expect(card(page)).toContainText('正文');
  });
}

test('the lines of a pasted page stay apart', async ({ page }) => {
  await page.goto('/ReportAdd?type=date');
  await editor(page).tap();
  await paste(page, '<section>0603 104K：0.012</section><section>0805 106K：0.05</section>');
  await expect(editor(page).getByText(/^0603 104K：0.012$/)).toBeVisible();
});

test('an undo ends at the text as it was opened', async ({ page }) => {
  const text = '<p>昨日 <b>SS34</b> 已到</p><p>请确认</p>';
  await store(page, text);
  await edit(page);
  await page.keyboard.press('End');
  await page.keyboard.type('，共3盘');
  await page.getByPlaceholder('请输入汇报内容').last().tap();
  await page.waitForTimeout(700);
  await editor(page).tap();
  await page.keyboard.type('!');
  for (let time = 0; time < 5; time++) await page.keyboard.press('Control+Z');
  await expect(editor(page).locator('p')).toHaveText(['昨日 SS34 已到', '请确认']);
  await page.keyboard.press('Control+Y');
  await expect(editor(page)).toContainText('，共3盘');
  await page.keyboard.press('Control+Z');
  const saved = page.waitForRequest(/action=Save/);
  await page.getByRole('button', { name: '提交' }).tap();
  expect((await saved).postDataJSON()).toMatchObject({ Content: JSON.stringify(text) });
});

test('what is pasted while a word is being composed asks no handler', async ({ page, context, sandbox }) => {
  await context.grantPermissions(['clipboard-write']);
  let asked = 0;
  page.on('request', (request) => void (request.url() === sandbox.address + handler && asked++));
  await page.goto('/ReportAdd?type=date');
  await editor(page).tap();
  await page.evaluate(
    (html) =>
      navigator.clipboard.write([
        new ClipboardItem({ 'text/html': new Blob([html], { type: 'text/html' }) }),
      ]),
    `<p>贴<img src="${sandbox.address}${handler}"></p>`,
  );
  const browser = await context.newCDPSession(page);
  await browser.send('Input.imeSetComposition', { text: 'ni', selectionStart: 2, selectionEnd: 2 });
  await page.keyboard.press('Control+V');
  await page.waitForTimeout(500);
  expect(asked).toBe(0);
});

test('what is typed or pasted as plain text is stored as it stands, and asks no handler', async ({
  page,
  context,
  sandbox,
}) => {
  await context.grantPermissions(['clipboard-write']);
  let asked = 0;
  page.on('request', (request) => void (request.url() === sandbox.address + handler && asked++));
  await store(page, '<p>昨日</p>');
  await edit(page);
  await page.keyboard.press('Control+A');
  await page.keyboard.type('- 300 元');
  await page.keyboard.press('Enter');
  await page.evaluate((text) => navigator.clipboard.writeText(text), `<img src="${handler}">`);
  await page.keyboard.press('Control+Shift+V');
  await expect(editor(page)).toContainText('ShenQingPast');
  const saved = page.waitForRequest(/action=Save/);
  await page.getByRole('button', { name: '提交' }).tap();
  const text = JSON.parse((await saved).postDataJSON().Content) as string;
  expect(text).toBe(`<html><p>- 300 元</p><p>&lt;img src="${handler}"&gt;</p></html>`);
  expect(asked).toBe(0);
});

test('a handler that gets into the page all the same does not run', async ({ page }) => {
  await page.goto('/');
  const ran = await page.evaluate((attributes) => {
    document.body.insertAdjacentHTML('beforeend', `<b ${attributes}>字</b>`);
    return new Promise((tell) =>
      addEventListener('animationend', () => setTimeout(() => tell('ran' in window), 100)),
    );
  }, runs);
  expect(ran).toBe(false);
});

const dot =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
const cells = '<td width="142" style="width:106pt">型号</td>'.repeat(4);

interface Harmless {
  html: string;
  /** Its last words. */
  words: string;
  /** What is still in it after an edit, beside these. */
  kept?: string;
  /** An edit would lose something of it, and asks before. */
  asks?: true;
}

const harmless: Record<string, Harmless> = {
  'old tags': {
    html: '<center>这批货<font color="red">不要</font><nobr>发</nobr></center>',
    words: '这批货不要发',
    asks: true,
  },
  "a word processor's tags": {
    html: '<html><head><style>p{}</style></head><body><p>共<st1:weight>5公斤</st1:weight><o:p></o:p></p></body></html>',
    words: '共5公斤',
  },
  'a block of code': {
    html: '<html><codeblock><p>SS34</p></codeblock></html>',
    words: 'SS34',
    kept: '<codeblock>',
  },
  looks: {
    html: `<p><span style="color:rgb(255, 0, 0);font:bold 18px 'Noto Sans'">加急</span></p>`,
    words: '加急',
    kept: 'color: #FF0000; font-size: 18px"><b>',
  },
  'a wide block': { html: '<div style="width:800px;text-align:right">右边</div>', words: '右边' },
  'a far margin': { html: '<p style="margin-left:2.0cm">落款</p>', words: '落款' },
  'a list in a list': {
    html: '<ol><li>一<ul><li>甲</li></ul></li><li>二</li></ol>',
    words: '二',
    asks: true,
  },
  'a wide table': {
    html: `<sheet><table style="width:426pt"><caption>报价</caption><tr>${cells}<td>单价</td></tr></table></sheet>`,
    words: '单价',
    asks: true,
  },
  'parts in a plain text': {
    html: '缺 <P-MOS> 和 <P/N: SS34> 两盘',
    words: '<P/N: SS34> 两盘',
    kept: 'P-MOS',
  },
  'an embedded picture': { html: `<p>见图<img src="${dot}"></p>`, words: '见图', kept: `src="${dot}"` },
  'a power': { html: '<p>10<sup>3</sup> 只</p>', words: '只', asks: true },
  'merged cells': {
    html: '<table><tr><td rowspan="2">SS34</td><td>含税</td></tr><tr><td>0.12</td></tr></table>',
    words: '0.12',
    asks: true,
  },
  'lines of an article': {
    html: '<section>0603：0.012</section><section>0805：0.05</section>',
    words: '0805：0.05',
    kept: '0.012</p><p>0805',
  },
  'lines made by a look': {
    html: '<p><span style="display:block">SS34</span><span style="display:block">1000</span></p>',
    words: '1000',
    kept: 'SS34</p><p>1000',
  },
  'lines made by blanks': {
    html: '<p style="white-space:pre-wrap">一盘\n两盘</p>',
    words: '两盘',
    asks: true,
  },
  'a video': { html: '<p>开箱</p><video src="/a.mp4"></video>', words: '开箱', asks: true },
};

for (const [name, { html, words, kept = '', asks = false }] of Object.entries(harmless)) {
  test(`a text is shown whole and kept whole: ${name}`, async ({ page }) => {
    await store(page, html);
    await page.goto('/ReportList?type=date');
    const { x, width } = (await card(page).getByText(words).boundingBox())!;
    expect(x + width).toBeLessThan(page.viewportSize()!.width);
    await expect(card(page)).not.toContainText('p{}');

    expect(await edit(page)).toBe(asks);
    await page.keyboard.press('Control+End');
    await page.keyboard.type('!');
    const saved = page.waitForRequest(/action=Save/);
    await page.getByRole('button', { name: '提交' }).tap();
    const text = JSON.parse((await saved).postDataJSON().Content) as string;
    expect(text).toContain(kept);
    expect(
      text
        .replace(/<[^>]*>/g, '')
        .replace(/&lt;/g, '<')
        .replace(/&gt;/g, '>'),
    ).toContain(words);
    expect(text).toContain('!');
  });
}

test("another server's picture takes the share of the width that its text gives it", async ({
  page,
  sandbox,
}) => {
  const elsewhere = sandbox.address.replace('localhost', '127.0.0.1');
  await store(page, `<p><img src="${elsewhere}/help/files/list.png" width="100%"></p>`);
  await page.goto('/ReportList?type=date');
  const frame = card(page).locator('iframe');
  // It tells its height once it has loaded.
  await expect.poll(async () => (await frame.boundingBox())?.height).toBeGreaterThan(100);
  expect((await frame.boundingBox())!.width).toBeGreaterThan(300);
});
