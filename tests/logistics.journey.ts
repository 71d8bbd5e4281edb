/*
 * Runs deliveries, shelving, courier orders and code scanning. The scanner tests get a function
 * from cameraOf that holds a code before the camera, where it stays until another takes its place,
 * and several of them rely on that. Results are read from the screen and from the sandbox server,
 * whose records and journal show what a scan has really written. Faults are added ahead of the
 * request they are meant for.
 */
import { inlined } from '../plugins/inlinePages';
import { cameraOf, photoOf } from './camera';
import { expect, test } from './harness';

test.use({ role: 'houqin' });

test('what a customer has signed for goes on to the next list', async ({ page, sandbox }) => {
  await page.goto('/DeliveryAndReceipt');
  const signFor = page.getByRole('button', { name: '签收', exact: true });
  await expect(signFor.first()).toBeVisible();
  // Read from the top card before it is signed for, because the card leaves this list afterwards
  // and has to be found on the other one.
  const number = /单号: (\w+)/.exec(
    (await page
      .getByText(/单号: /)
      .first()
      .textContent())!,
  )![1];

  // Two at once on a slow network: the one that fails is told as well.
  sandbox.server.faults.add({ kind: 'error', path: 'action=Proce', times: '1' });
  sandbox.server.faults.add({ kind: 'delay', path: 'action=Proce', ms: '2500' });
  // The error counts for one request and so meets the second card, which is tapped first; the top
  // card gets through, and its number turns up among the signed ones.
  await signFor.nth(1).tap();
  await signFor.first().tap();
  // One dialog tells both: the failure with its reason, and the signed document on the line below.
  await expect(page.getByText(/^签收失败，\w+：.+\n\w+ 已签收$/)).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(page.getByText(number)).not.toBeInViewport();
  await page.getByRole('tab', { name: '已签收' }).tap();
  await expect(page.getByText(number)).toBeInViewport();
});

test('goods without a stock row are shelved by their receipt', async ({ page, sandbox }) => {
  const { id, lines } = sandbox.server.company.newest('RuKu');
  // The server's own lines are changed before the page loads, so it finds no stock row to go by
  // and has to pass on the id of the receipt.
  for (const line of lines) line.StockID = 0;
  await page.goto(`/ScanBillPutOnBillCh?BillID=${id}&title=入库单`);
  await page
    .getByRole('button', { name: /扫描库位/ })
    .first()
    .tap();
  // The id must be followed by another parameter or by the end; otherwise 12 would also match 123.
  await expect(page).toHaveURL(new RegExp(`ScanBillPutOnKuWei\\?id=${id}(&|$)`));
});

test('a courier is ordered once both parties are known, and a refusal is told', async ({ page, sandbox }) => {
  await page.goto('/expressPage');
  const order = page.getByRole('button', { name: '下单' });
  // Orders, expects the text in the dialog and closes it, so that the next attempt starts from the
  // bare form.
  const answered = async (text: RegExp | string) => {
    await order.tap();
    await expect(page.getByRole('alertdialog').getByText(text)).toBeVisible();
    await page.getByRole('button', { name: '确定' }).tap();
  };
  // Nothing has been chosen yet, so the missing sender is what gets told; the form is then filled
  // piece by piece and ordered again.
  await answered('请选择寄件人');
  for (const [book, name] of [
    ['地址簿2', '陈晓雯'],
    ['地址簿', '王志强'],
  ]) {
    await page.getByRole('button', { name: book, exact: true }).tap();
    await page.getByText(name).last().tap();
    // The name on the form shows that the choice has been taken over before the next address book
    // is opened.
    await expect(page.getByText(name).first()).toBeVisible();
  }
  // Today's hour may pass meanwhile.
  await page.getByRole('button', { name: /^期望上门时间/ }).tap();
  await page.getByRole('radio', { name: '明天' }).tap();
  await page.keyboard.press('Escape');
  const weigh = async (weight: string) => {
    await page.getByRole('button', { name: /^物品信息/ }).tap();
    await page.getByRole('textbox', { name: '重量' }).fill(weight);
  };
  await weigh('-2');
  await page.getByRole('textbox', { name: '重量' }).blur();
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByRole('checkbox', { name: '其他' }).tap();
  // These are eleven characters, three more than the eight allowed, so the hint has to appear.
  await page.getByPlaceholder('请输入物品名称').fill('贴片电阻和贴片电容样品');
  await expect(page.getByText(/^物品名称最多8个字/)).toBeVisible();
  await page.keyboard.press('Escape');
  // The weight of -2 is still in the form and the order is refused for it; with 2 in its place the
  // next one goes through.
  await answered(/^您输入的重量不正确/);
  await weigh('2');
  await page.keyboard.press('Escape');
  await answered(/^订单ID：\d+$/);
  // The form is complete by now and has just been accepted, so this refusal can come only from the
  // server's error.
  sandbox.server.faults.add({ kind: 'error', path: 'kuaidi100md5' });
  await answered('下单失败');
});

test('a label that belongs to no receipt leads back to the scanner', async ({ page }) => {
  await page.goto('/ScanBillPutOnBillCh?BillID=HELLO&title=入库单');
  await expect(page.getByText('没有找到入库单“HELLO”')).toBeVisible();
  await page.getByRole('button', { name: '重新扫码' }).tap();
  await expect(page.getByRole('heading', { name: '扫单上架' })).toBeVisible();
});

test.describe('with a camera', () => {
  test.use({ permissions: ['camera'] });

  test('a scanned shipment goes to the courier, and its waybill is recorded', async ({ page, sandbox }) => {
    const hold = await cameraOf(page);
    const { id, head } = sandbox.server.company.newest('ChuHuoDan');
    await page.goto('/ExpressDelivery');
    await page.getByText('放入框内').waitFor();
    await hold(`ChuHuoDan;${id}`);
    await expect(page.getByRole('heading', { name: `出货单 - ${head.CompanyName}` })).toBeVisible();

    // The label is still before the camera.
    await page.getByRole('button', { name: '扫描快递' }).tap();
    // The scanner has to turn down the shipment's label and go on reading, or the waybill held up
    // next would not be noticed.
    await page.getByText('这不是快递单号').waitFor();
    await hold('SF1234567890', true);
    await expect(page.getByText('扫码：SF1234567890')).toBeVisible();
    expect(sandbox.server.company.newest('ChuHuoDan').head.KuaiDiBillNO).toBe('SF1234567890');
  });

  test('the next paper to pick is awaited while the last one lies before the camera', async ({
    page,
    sandbox,
  }) => {
    const hold = await cameraOf(page);
    // Both shipments must be free of these steps, as one that was picked before would be refused.
    const [one, other] = sandbox.server.company.bills.filter(
      ({ page: type, states }) =>
        type === 'ChuHuoDan' && !['picked', 'inspected', 'sent', 'signed'].some((step) => states.has(step)),
    );
    await page.goto('/ScanCodePicking');
    await page.getByText('放入框内').waitFor();
    await hold(`ChuHuoDan;${one.id}`);
    const again = page.getByRole('button', { name: '扫码拣货' });
    await again.tap();
    await page.getByText('刚扫过').waitFor();
    await hold(`ChuHuoDan;${other.id}`);
    await expect(again).toBeVisible();
    // The first paper was in view for the second scan as well, yet the journal may hold just one
    // picking for each, in the order they were shown.
    const picked = sandbox.server.journal.entries.filter(({ path }) => path.endsWith('=JianHuo'));
    expect(picked.map(({ fields }) => fields.Code)).toEqual([`ChuHuoDan;${one.id}`, `ChuHuoDan;${other.id}`]);
  });

  test('why a paper can’t be picked is there until it has been read', async ({ page, sandbox }) => {
    const hold = await cameraOf(page);
    // A shipment that has been picked already makes the server refuse with a known reason.
    const { id } = sandbox.server.company.bills.find(
      ({ page: type, states }) => type === 'ChuHuoDan' && states.has('picked'),
    )!;
    await page.goto('/ScanCodePicking');
    await page.getByText('放入框内').waitFor();
    await hold(`ChuHuoDan;${id}`);
    const reason = page.getByText(`拣货失败，ChuHuoDan;${id}：该单据已拣货`);
    await reason.waitFor();
    // A passing message would be gone after this pause; the reason has to stay until it is
    // confirmed.
    await page.waitForTimeout(1500);
    await expect(reason).toBeVisible();
    await page.getByRole('button', { name: '确定' }).tap();
    await expect(page.getByRole('heading', { name: '扫码拣货' })).toHaveCount(0);
  });

  test('a stock row shows the place that was scanned for it', async ({ page, sandbox }) => {
    const hold = await cameraOf(page);
    const { id, head } = sandbox.server.company.newest('Stock');
    await page.goto('/ScanCodePutOn');
    await page.getByText('放入框内').waitFor();
    await hold(`Stock;${id}`);
    await expect(page.getByRole('heading', { name: `上架 - ${head.PartNo}` })).toBeVisible();
    // The place is held up before its scanner is opened, so it is there to be read from the start.
    await hold('Z-99-1');
    await page.getByRole('button', { name: '扫描库位' }).tap();
    await expect(page.getByText('已上架')).toBeVisible();
    await expect(page.getByText('Z-99-1')).toBeVisible();
  });

  test('back on the failure of one scanner leads to no other', async ({ page, sandbox }) => {
    const hold = await cameraOf(page);
    const back = async () => {
      await page.waitForTimeout(600);
      // Such a step may close a dialog without loading a page, so it is not awaited and its
      // failure is swallowed; the assertions after each call judge the outcome.
      void page.goBack().catch(() => undefined);
    };
    const stock = sandbox.server.company.newest('Stock');
    sandbox.server.faults.add({ kind: 'error', path: 'action=ShangJia', times: '1' });
    await page.goto(`/ScanCodePutOnBillCh?id=${stock.id}`);
    await page.getByRole('button', { name: '扫描库位' }).tap();
    await hold('Z-99-1');
    await page.getByText(/^上架失败/).waitFor();
    await back();
    await expect(page.getByText(/^上架失败/)).toBeHidden();
    await hold('');
    await page.getByRole('button', { name: '扫描批号' }).tap();
    await expect(page).toHaveURL(/PiHao/);
    await back();
    await expect(page).toHaveURL(/ScanCodePutOnBillCh/);
    // The place's scanner would take the batch for one.
    await hold('2425+');
    // A scanner that had stayed open gets three seconds to read the batch; the address and the
    // stock record then show that none has taken it.
    await page.waitForTimeout(3000);
    await expect(page).toHaveURL(/ScanCodePutOnBillCh/);
    expect(stock.head.KuWei).not.toBe('2425+');
  });

  test('light bars are read from the album, on phones by a page of their own', async ({ page }) => {
    await page.goto('/ScanCodeDelivery');
    const photo = await photoOf('SF1234567890', page);
    const album = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: '从相册导入' }).tap();
    await (await album).setFiles({ name: 'label.png', mimeType: 'image/png', buffer: photo });
    await expect(page.getByText('派送失败，SF1234567890')).toBeVisible();

    // The second half tries the reader page by itself: the whole page as one string for a frame,
    // and the same photo as a data address.
    const reader = {
      html: inlined('src/platform/codeReader/page/reader.html'),
      picture: `data:image/png;base64,${photo.toString('base64')}`,
    };
    const read = await page.evaluate(async ({ html, picture }) => {
      const frame = document.createElement('iframe');
      return new Promise((end) => {
        window.addEventListener('message', ({ source, data }) => {
          // Messages from other windows are passed over, so that none of them is parsed or ends
          // the wait.
          if (source !== frame.contentWindow) return;
          const { isReady, code } = JSON.parse(data);
          // The frame speaks first: its isReady message calls for the picture, and a later one
          // carries the code. A picture posted before that could go unheard.
          if (isReady) frame.contentWindow?.postMessage(picture, window.origin);
          else end(code);
        });
        frame.srcdoc = html;
        document.body.append(frame);
      });
    }, reader);
    expect(read).toBe('SF1234567890');
  });

  test('a scan after the session has ended leads to the login', async ({ page, sandbox }) => {
    const hold = await cameraOf(page);
    await page.goto('/ScanCodeDelivery');
    await page.getByText('放入框内').waitFor();
    // The session ends once the scanner is running, so that it is the request of the scan that
    // runs into it and has to lead to the login.
    sandbox.server.faults.add({ kind: 'expired', path: 'houqinxs' });
    await hold('ChuHuoDan;1');
    await page.getByRole('button', { name: '确认登录' }).tap();
    await expect(page.getByPlaceholder('请输入用户名')).toBeVisible();
  });
});
