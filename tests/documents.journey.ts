/*
 * Drives the document pages as an admin, and in the last journey as a salesman, and holds what
 * they show against the sandbox server's own data. A journey picks a bill out of `company`, opens
 * it from a list or by its address, and derives the headings, numbers and counts it expects from
 * that same bill. `archive` tells what the server has stored, `journal` what it was asked, and
 * `faults` makes it fail or wait. The server outlives a journey, but the harness resets it before
 * the next one begins.
 */
import type { Bill } from '../sandbox/engine/types';
import { expect, slide, test, type Page } from './harness';

test.use({ role: 'admin' });

/**
 * Hidden text is left out, so a count of 0 means out of sight, not necessarily gone from the page.
 * A string must match the whole text; a pattern may match part of it.
 */
const seen = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true });
/**
 * Bound at the start only, because a count may follow the name: `附件` has to find `附件3` too.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) });
const title = (page: Page, text: string) => page.getByRole('heading', { name: text });
const number = ({ head }: Bill) => String(head.PENO);
/** Its card in a list, where the number stands behind another colon by document than by line. */
const card = (page: Page, bill: Bill, colon: ': ' | '：') =>
  page.getByRole('button', { name: `单号${colon}${number(bill)}` });
const open = (page: Page, route: string, { id }: Bill) => page.goto(`/${route}?BillID=${id}&title=单据`);

/**
 * The space, `%` and `#` mean something in an address, so the name shows whether upload, list and
 * download encode it properly. The content is compared again after the download.
 */
const photo = { name: '收货照片 50%#1.png', mimeType: 'image/png', buffer: Buffer.from('a photo') };

/** Answers the question where the pictures come from. */
async function pickPhoto(page: Page) {
  // The wait begins before the tap; a chooser that opened earlier than the wait would be missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '从相册选择' }).tap();
  await (await chooser).setFiles(photo);
}

async function openSettings(page: Page, name: string) {
  await page.getByRole('button', { name: '更多操作' }).tap();
  await page.getByRole('button', { name }).tap();
}

const finish = (page: Page) => page.getByRole('button', { name: '完成' }).tap();

async function restore(page: Page) {
  // Without `exact` this would match `更多操作` as well, and a tap needs a single match.
  await page.getByRole('button', { name: '更多', exact: true }).tap();
  await page.getByRole('button', { name: '恢复' }).tap();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await page.goBack();
}

test('a shipment, its tabs, its neighbours, and the order behind it', async ({ page, sandbox }) => {
  const { company, archive } = sandbox.server;
  // Relies on `company.bills` running from newest to oldest: the first shipment has nothing before
  // it, which the message about the end checks, and the next button leads to the second.
  const [newest, second] = company.bills.filter((bill) => bill.page === 'ChuHuoDan');
  await page.goto('/ChuHuoDan');
  await card(page, newest, ': ').tap();
  await expect(title(page, `出货单 - ${newest.head.CompanyName}`)).toBeVisible();
  await expect(seen(page, String(newest.lines[0].PartNo)).first()).toBeVisible();

  await page.getByRole('button', { name: '上一单' }).tap();
  await expect(page.getByText('单据已到头了.')).toBeVisible();
  await page.getByRole('button', { name: '下一单' }).tap();
  await expect(seen(page, number(second))).toBeVisible();
  // A count of 0 is not written out: three attachments give `附件3`, none gives plain `附件`. The text
  // must match whole, so a stray `0` would fail.
  const attachments = archive.attachmentsOf(second.id).length;
  await expect(tab(page, '附件')).toHaveText(`附件${attachments || ''}`);

  // What has been unfolded stays so while the tabs change.
  await page.getByRole('button', { name: '更多', exact: true }).tap();
  await tab(page, '单据').tap();
  await expect(page.getByRole('button', { name: '缩回' })).toBeVisible();
  // The second shipment needs a sales order in its `deal`. From there the way leads to the order
  // and, by its progress tab, back to the same shipment.
  const order = second.deal.find((bill) => bill.page === 'XiaoShou')!;
  await page.getByRole('button', { name: number(order) }).tap();
  await expect(title(page, `销售订单 - ${order.head.CompanyName}`)).toBeVisible();
  await tab(page, '进度').tap();
  await page.getByRole('button', { name: number(second) }).tap();
  await expect(title(page, `出货单 - ${second.head.CompanyName}`)).toBeVisible();
});

test('a double tap opens a document, and does nothing there', async ({ page, sandbox }) => {
  const { company, journal } = sandbox.server;
  const [newest, second] = company.bills.filter((bill) => bill.page === 'XiaoShou');
  const previous = page.getByRole('button', { name: '上一单' });
  // Runs inside the browser, so it can use nothing but its arguments and the browser's globals.
  // `timeStamp` is read-only on an event; a property defined on the object itself hides the
  // inherited one and lets the journey choose the time.
  const tapAt = (target: Element, timeStamp: number) => {
    const tap = new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1 });
    target.dispatchEvent(Object.defineProperty(tap, 'timeStamp', { value: timeStamp }));
  };
  await page.goto('/XiaoShou');
  await card(page, second, ': ').evaluate(tapAt, 1_000_000);
  // By their stamps the two clicks lie 200 ms apart, however long the document really took to
  // open. The second one lands on a button that was not there at the first, and must do nothing.
  await previous.evaluate(tapAt, 1_000_200);
  await expect(seen(page, number(second))).toBeVisible();
  // Read before the real tap below, which does ask for the previous document and so proves that
  // the button works.
  expect(journal.entries.filter(({ path }) => path.includes('ViewUp'))).toEqual([]);
  await previous.tap();
  await expect(seen(page, number(newest))).toBeVisible();
});

test('a line leads to its document, where its part number is found', async ({ page, sandbox }) => {
  const order = sandbox.server.company.newest('CaiGouDD');
  await page.goto('/CaiGouDD');
  await page.getByRole('tab', { name: '按明细' }).tap();
  await card(page, order, '：').tap();
  await expect(title(page, `采购明细 - ${order.head.CompanyName}`)).toBeVisible();

  const part = String(order.lines[0].PartNo);
  await tab(page, '附件').tap();
  await page.getByRole('button', { name: '搜索' }).tap();
  await page.getByRole('textbox', { name: '请输入型号' }).fill('no such part');
  // The list has to empty while the text is being typed, before the search button is pressed. The
  // part number then comes back in lower case, so the search may not depend on case.
  await expect(seen(page, part)).toHaveCount(0);
  await page.getByRole('textbox', { name: '请输入型号' }).fill(part.toLowerCase());
  await page.getByRole('button', { name: '搜索', exact: true }).last().tap();
  await expect(seen(page, part).first()).toBeVisible();
});

test('an uploaded picture can be opened and downloaded again', async ({ page, sandbox }) => {
  const { company, archive } = sandbox.server;
  // Inside the callback `page` is the bill's own field, not the browser page. The order must have
  // no pictures yet, or the tab could not read `图片1` after the first one on a line.
  const order = company.bills.find(({ page, id }) => page === 'XiaoShou' && !archive.picturesOf(id).length)!;
  const attachments = archive.attachmentsOf(order.id).length;
  await open(page, 'XiaoShouBillCh', order);

  // The first camera button belongs to the document as a whole: its photo raises the count of
  // attachments. The second one belongs to the first line, and its photo is counted under the
  // pictures.
  await page.getByRole('button', { name: '拍照上传' }).first().tap();
  await pickPhoto(page);
  await expect(page.getByText('上传成功')).toBeVisible();
  await expect(tab(page, '附件')).toHaveText(`附件${attachments + 1}`);
  await tab(page, '附件').tap();
  await page.getByRole('button', { name: photo.name }).first().tap();
  await expect(page.getByText(/^\d+ \/ \d+$/)).toBeVisible();
  await page.getByRole('button', { name: '关闭' }).tap();

  await page.getByRole('button', { name: `更多：${photo.name}` }).tap();
  // Waited for from before the tap, as the download may begin at once. Its bytes must be those of
  // `photo`.
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: '保存' }).tap();
  const stream = await (await download).createReadStream();
  expect(Buffer.concat(await stream.toArray()).toString()).toBe('a photo');
  await page.getByRole('button', { name: '确定' }).tap();

  await tab(page, '明细').tap();
  await page.getByRole('button', { name: '拍照上传' }).nth(1).tap();
  await pickPhoto(page);
  await expect(tab(page, '图片')).toHaveText('图片1');
  expect(archive.picturesOfLine(String(order.lines[0].id))).toHaveLength(1);

  const camera = page.getByRole('button', { name: '拍照上传' }).nth(1);
  await camera.tap();
  await pickPhoto(page);
  // The element right after the camera shows how many pictures the line has, 2 after the second
  // upload.
  await expect(camera.locator('xpath=following-sibling::*[1]')).toHaveText('2');
});

test('whoever is choosing the next photo reads afterwards that the last one is lost', async ({
  page,
  sandbox,
}) => {
  const { company, faults } = sandbox.server;
  await open(page, 'XiaoShouBillCh', company.newest('XiaoShou'));
  // Both faults last for one request: the first upload is held up and then fails, and the second
  // one goes through.
  for (const kind of ['delay', 'error']) faults.add({ kind, path: 'uploader', times: '1' });
  const camera = page.getByRole('button', { name: '拍照上传' }).first();
  await camera.tap();
  await pickPhoto(page);
  // The delay keeps the first upload unanswered until this wait is set up. The failure then
  // arrives while the user is already being asked for the next photo.
  const lost = page.waitForResponse(/uploader/);
  await camera.tap();
  await lost;
  // As long as a toast stays.
  await page.waitForTimeout(5000);
  // Only after this choice is the failure looked for. A message shown at the moment of failure
  // would have vanished during the wait above.
  await pickPhoto(page);
  await expect(page.getByText('演练：未将对象引用设置到对象的实例。')).toBeVisible();
  await expect(page.getByText('上传成功')).toBeVisible();
});

test('fields and columns stay as the user arranges them, until brought back', async ({ page, sandbox }) => {
  const receipt = sandbox.server.company.newest('RuKu');
  const field = seen(page, '采购员');
  const column = seen(page, '批号');
  await open(page, 'RuKuBillCh', receipt);
  await expect(column).toHaveCount(1);

  await openSettings(page, '自定义单据信息');
  // A reload in the middle of the settings must lead back to a document whose column shows and
  // whose menu opens again.
  await page.reload();
  await expect(column).toHaveCount(1);
  await openSettings(page, '自定义单据信息');
  await page.getByRole('checkbox', { name: '采购员，查看' }).tap();
  await finish(page);
  await expect(field).toHaveCount(0);
  await openSettings(page, '自定义明细表格');
  await page.getByRole('checkbox', { name: '批号，查看' }).tap();
  // Only the first save fails. The settings must stay open with the choice intact, so that a
  // second press on the same button stores it.
  sandbox.server.faults.add({ kind: 'error', path: 'action=Save', times: '1' });
  await finish(page);
  await expect(page.getByText('演练：未将对象引用设置到对象的实例。')).toBeVisible();
  await finish(page);
  await expect(page).toHaveURL(/RuKuBillCh/);
  await expect(column).toHaveCount(0);

  await page.reload();
  // These two have not been hidden, so they show that the reloaded document has arrived. The
  // counts of 0 below would also hold on a page that is still empty.
  await expect(seen(page, '供应商名称')).toBeVisible();
  await expect(seen(page, '品牌')).toHaveCount(1);
  await expect(field).toHaveCount(0);
  await expect(column).toHaveCount(0);

  await openSettings(page, '自定义单据信息');
  await restore(page);
  await expect(field).toHaveCount(1);
  await openSettings(page, '自定义明细表格');
  await restore(page);
  await expect(column).toHaveCount(1);
});

test('a swipe scrolls the rows that a long press drags', async ({ page, sandbox }) => {
  await open(page, 'XiaoShouBillCh', sandbox.server.company.newest('XiaoShou'));
  await openSettings(page, '自定义明细表格');
  // The top edge of a row in page pixels. `boundingBox` gives null for what is not visible, hence
  // the check of `丝印` before the drag.
  const placeOf = async (name: string) => (await seen(page, name).last().boundingBox())!.y;
  await expect(seen(page, '丝印').last()).toBeInViewport();
  const place = await placeOf('客户料号');
  // Resting 700 ms makes this a long press, which picks the row up. With the row at 300 the finger
  // ends at 370, and `丝印` must then settle above 330, in the place that was left free. Polling
  // allows for rows that are still moving.
  await slide(page, [{ from: [60, place], to: [60, place + 70] }], 700);
  await expect.poll(() => placeOf('丝印')).toBeLessThan(place + 30);

  // Without a rest the same gesture has to scroll. Four swipes of 500 pixels bring the last rows
  // up.
  for (let swipe = 0; swipe < 4; swipe++) await slide(page, [{ from: [60, 700], to: [60, 200] }]);
  await expect(seen(page, '进价税点').last()).toBeInViewport();
});

test('a document that fails can be tried again, and keeps what it shows', async ({ page, sandbox }) => {
  const { company, faults } = sandbox.server;
  const order = company.newest('XiaoShou');
  // The closing `&` keeps the fault to `action=View` itself; requests such as `ViewUp` do not
  // match.
  faults.add({ kind: 'error', path: 'action=View&' });
  await open(page, 'XiaoShouBillCh', order);
  const retry = page.getByRole('button', { name: '点击重试' });
  await expect(retry).toBeVisible();
  faults.clear();
  await retry.tap();
  await expect(seen(page, number(order))).toBeVisible();

  // Without a path the fault meets every request, so both the step to the next order and the
  // upload fail while the first order stays on show.
  faults.add({ kind: 'error' });
  await page.getByRole('button', { name: '下一单' }).tap();
  await expect(page.getByText('加载失败，请重试')).toBeVisible();
  await page.getByRole('button', { name: '拍照上传' }).first().tap();
  await pickPhoto(page);
  await expect(page.getByText('演练：未将对象引用设置到对象的实例。')).toBeVisible();
  await tab(page, '单据').tap();
  await expect(retry).toBeVisible();
  await expect(seen(page, number(order))).toBeVisible();
});

test('late attachments of one document never show in the next one', async ({ page, sandbox }) => {
  const { company, archive, faults } = sandbox.server;
  const orders = company.bills.filter((bill) => bill.page === 'XiaoShou');
  const contractOf = (bill: Bill) =>
    archive.attachmentsOf(bill.id).find(({ name }) => name.includes(number(bill)))?.name;
  // Finds the first order with an attachment named after its number, since `findIndex` takes any
  // non-empty name for true. The order must have another one after it.
  const first = orders.findIndex(contractOf);
  // The bill's id in the path holds back this order's files alone. Those of the next order come at
  // their usual speed, so the late answer arrives while the wrong document is open.
  faults.add({ kind: 'delay', ms: '3000', path: `init_Bill_Files&BillID=${orders[first].id}` });
  const late = page.waitForResponse(/init_Bill_Files/);
  await open(page, 'XiaoShouBillCh', orders[first]);
  await expect(seen(page, number(orders[first]))).toBeVisible();
  await tab(page, '附件').tap();
  await expect(seen(page, '加载中...')).toBeVisible();

  await page.getByRole('button', { name: '下一单' }).tap();
  await expect(seen(page, number(orders[first + 1]))).toBeVisible();
  await late;
  await tab(page, '明细').tap();
  await tab(page, '附件').tap();
  await expect(page.getByText(contractOf(orders[first])!)).toHaveCount(0);
  await page.getByRole('button', { name: '上一单' }).tap();
  await expect(page.getByText(contractOf(orders[first])!)).toBeVisible();
});

test.describe('a salesman', () => {
  test.use({ role: 'bus' });

  test("is led back from another one's order", async ({ page, sandbox }) => {
    const mine = (bill: Bill) => bill.owner.userNo === 'bus';
    const [foreign] = sandbox.server.company.bills.filter((bill) => bill.page === 'XiaoShou' && !mine(bill));
    // Gives the history a page to return to, since the order is opened by its address and the
    // refusal must lead away from it.
    await page.goto('/XiaoShou');
    await open(page, 'XiaoShouBillCh', foreign);
    await expect(page.getByText('无权限。')).toBeVisible();
    await page.getByRole('button', { name: '确认' }).tap();
    await expect(page).not.toHaveURL(/BillCh/);
  });
});
