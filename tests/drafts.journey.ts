/*
 * Checks what becomes of unsaved input when a save is refused or slow, or when a colleague changes
 * the same record meanwhile. `forms` describes four forms, and two loops run the same journeys
 * over each; two more journeys treat a clash within one field and a save that succeeds by half.
 * The colleague is played by `ask`, which goes to the server past the page but with the page's own
 * session. Faults of the server meet those requests too, so they are cleared before the colleague
 * writes.
 */
import { expect, test, type Page } from './harness';

// A form that changes a record shows what its user has changed, and all else as the server has it now.

test.use({ role: 'admin' });

type Fields = Record<string, string>;

/** Asks the server as the same user does in another place. */
async function ask(page: Page, path: string, form: Fields = {}) {
  // The session is read from the app's own storage, so the page must have been opened before this
  // is called.
  const { app_userid, app_token } = await page.evaluate(
    () => JSON.parse(localStorage.getItem('userinfo')!) as Fields,
  );
  const headers = { Cookie: `app_userid=${app_userid}; app_token=${app_token}` };
  return (await page.request.post(`/services_app/${path}`, { form, headers })).text();
}

/** Changes a record whose handler takes it whole. */
async function change(page: Page, handler: string, BillID: string, fields: Fields) {
  // The handler takes a record whole, so it is read first and sent back with the changes. With
  // `Title` A and `Content` B, a change of `Title` to C sends C and B.
  const record = JSON.parse(await ask(page, `${handler}?action=View&BillID=${BillID}`, { BillID })) as Fields;
  // Lists, nested records and nulls are all of type `object` and are left out; a form carries only
  // plain values.
  const texts = Object.entries(record).filter(([, value]) => typeof value !== 'object');
  await ask(page, `${handler}?action=Save&BillID=${BillID}`, {
    ...Object.fromEntries(texts),
    ...fields,
    BillID,
  });
}

interface Form {
  /** Prompts of the field in which he writes, and of another one. */
  own: string;
  /**
   * Empty where the other field is an editor without a prompt; the journey then looks for
   * `[contenteditable]` instead.
   */
  other: string;
  button: string;
  /** Gives the record's id. */
  find: (page: Page) => Promise<string>;
  /** What a colleague writes into the other field. */
  write: (page: Page, BillID: string, text: string) => Promise<unknown>;
}

/**
 * Takes the first row that fits, or simply the first one if no test is given. It throws if there
 * is none.
 */
const recordIn = async (page: Page, list: string, isIt: (row: Fields) => boolean = () => true) =>
  String((JSON.parse(await ask(page, list)) as { rows: Fields[] }).rows.find(isIt)!.BillID);

const forms: Record<string, Form> = {
  BacklogEdit: {
    own: '请输入任务内容',
    other: '请输入任务名称',
    button: '提交',
    find: async () => '1',
    write: (page, BillID, TaskName) =>
      ask(page, `task/plan.ashx?action=Update_Task_Plan&BillID=${BillID}`, { TaskName }),
  },
  GongGaoEdit: {
    own: '请输入公告内容',
    other: '请输入公告标题',
    button: '提交',
    find: (page) => recordIn(page, 'oa/Notice.ashx?action=List&pageindex=1'),
    write: (page, BillID, Title) => change(page, 'oa/Notice.ashx', BillID, { Title }),
  },
  ReportAdd: {
    own: '请输入汇报内容',
    other: '',
    button: '提交',
    // Saves a report of its own and then finds it by its content, as saving is not used to learn
    // the id. The texts are JSON strings inside a form field, hence the double quotes.
    async find(page) {
      const report = { Content: '"<p>两家</p>"', Content_Next: '"样品"', Help: '""', ToUserId: '2' };
      await ask(page, 'oa/work.ashx?action=Save', report);
      const list = 'oa/work.ashx?action=List&pageindex=1&StartBillDate=2000';
      return recordIn(page, list, ({ Content }) => Content === report.Content);
    },
    write: (page, BillID, text) =>
      change(page, 'oa/work.ashx', BillID, { Content: JSON.stringify(`<p>${text}</p>`) }),
  },
  CustomerVisitPlan: {
    own: '请填写跟进内容',
    other: '请点击图标确认当前定位',
    button: '保存',
    find: (page) => recordIn(page, 'cus/cus_genjin.ashx?action=List&pageindex=1'),
    write: (page, BillID, Positioning) => change(page, 'cus/cus_genjin.ashx', BillID, { Positioning }),
  },
};

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).tap();

/** Opens a form in the app as it runs. */
const open = (page: Page, address: string) =>
  page.evaluate((place) => {
    // `pushState` changes the address without loading anything and fires no event, so `popstate`
    // is sent by hand to tell the app. What it holds in memory survives, which `goto` would
    // discard.
    history.pushState(null, '', place);
    dispatchEvent(new PopStateEvent('popstate'));
  }, address);

for (const [route, { own, other, button, find, write }] of Object.entries(forms)) {
  test(`what was refused on ${route} stands beside what a colleague has written since`, async ({
    page,
    sandbox,
  }) => {
    await page.goto('/');
    // Waits until the app is up, since `find` needs the stored session.
    await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
    const BillID = await find(page);
    const address = `/${route}?BillID=${BillID}`;
    const text = page.getByPlaceholder(own).last();
    await open(page, address);
    await text.fill('我的话');
    sandbox.server.faults.add({ kind: 'error', path: 'action=Save' });
    await press(page, button);
    await expect(page.getByRole('alert').first()).toBeVisible();
    // Has to come before the colleague writes: most of the `write` functions use `action=Save`
    // themselves and would be refused as well.
    sandbox.server.faults.clear();
    await press(page, '返回');
    await expect(text).toHaveCount(0);

    await write(page, BillID, '同事的话');
    await open(page, address);
    await expect(text).toHaveValue('我的话');
    if (other) await expect(page.getByPlaceholder(other)).toHaveValue('同事的话');
    else await expect(page.locator('[contenteditable]')).toHaveText('同事的话');
    // The two have changed different fields, so there is nothing to choose between and no question
    // may appear.
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  });
}

for (const [route, { own, button, find }] of Object.entries(forms)) {
  test(`whoever opens ${route} again while it is being saved sees what has been saved`, async ({
    page,
    sandbox,
  }) => {
    await page.goto('/');
    await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
    const address = `/${route}?BillID=${await find(page)}`;
    const text = page.getByPlaceholder(own).last();
    await open(page, address);
    await text.fill('我的话');
    // Set after `find`, which may save a report itself. Three seconds leave time to go back and
    // open the form again before the save is answered.
    sandbox.server.faults.add({ kind: 'delay', ms: '3000', path: 'action=Save' });
    const saved = page.waitForResponse(/action=Save/);
    await press(page, button);
    await press(page, '返回');
    await expect(text).toHaveCount(0);
    // What is read before the server has taken it arrives after that.
    await page.route(/action=(View|Get_)/, async (reading) => {
      // The reading goes to the server at once but is handed to the page 300 ms after the save was
      // answered. It may still hold the old text, which must not replace the saved one.
      const response = await reading.fetch();
      await saved;
      await page.waitForTimeout(300);
      await reading.fulfill({ response });
    });
    await open(page, address);
    await expect(text).toHaveValue('我的话');
  });
}

test('whoever has written where a colleague has, too, is asked which he wants, and sees that', async ({
  page,
}) => {
  const editor = page.locator('[contenteditable]');
  const question = page.getByRole('alertdialog');
  await page.goto('/BacklogEdit?BillID=2');
  await editor.fill('我的话');
  // Written after the draft and into the same field, so neither text can simply win. The tags are
  // there to show that the question quotes plain text.
  await ask(page, 'task/plan_content.ashx?action=Save&BillID=2', { Content: '<p>同事<b>的话</b></p>' });
  await page.reload();
  await expect(question).toContainText('“同事的话”');
  await expect(editor).toHaveText('我的话');
  // Reloading without an answer must bring the question back, as the next step answers it. Once
  // the newest text has been chosen, the draft is gone and later reloads ask nothing.
  await page.reload();
  await question.getByRole('button', { name: '最新的' }).tap();
  await expect(editor).toHaveText('同事的话');
  await page.reload();
  await expect(editor).toHaveText('同事的话');
  await expect(question).toHaveCount(0);
});

test('a title that was saved is no longer his, though its content was refused', async ({ page, sandbox }) => {
  const title = page.getByPlaceholder('请输入任务名称');
  const editor = page.locator('[contenteditable]');
  await page.goto('/BacklogEdit?BillID=2');
  await title.fill('我的标题');
  await editor.fill('我的话');
  // Title and content are saved by separate requests, and this path refuses the content alone.
  sandbox.server.faults.add({ kind: 'error', path: 'plan_content.ashx?action=Save' });
  await press(page, '提交');
  await expect(page.getByRole('alert').first()).toBeVisible();
  sandbox.server.faults.clear();
  // If the title were still kept as a draft, the reload would show `我的标题` or ask about it. Only
  // the content remains his.
  await forms.BacklogEdit.write(page, '2', '同事的标题');
  await page.reload();
  await expect(editor).toHaveText('我的话');
  await expect(title).toHaveValue('同事的标题');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});
