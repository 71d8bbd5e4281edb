import { documentTypes, steps } from '../sandbox/engine/catalogue';
import { channelOf, staffByNumber } from '../sandbox/sessions';
import { expect, test as base, type Role } from './harness';

interface List {
  total: number;
  rows: Record<string, string | number>[];
}

type Ask = <Answer = List>(path: string, form?: Record<string, string>) => Promise<Answer>;

/** Asks the server as the app of an administrator does. */
const test = base.extend<{ ask: Ask }>({
  async ask({ sandbox }, use) {
    sandbox.reset();
    const { token, user } = sandbox.server.sessions.begin(staffByNumber('admin' satisfies Role)!);
    await use(async (path, form = {}) => {
      const reply = await fetch(`${sandbox.address}/services_app/${path}`, {
        method: 'POST',
        headers: { cookie: `app_token=${token}; app_userid=${user.id}` },
        body: new URLSearchParams(form),
      });
      return reply.json();
    });
  },
});

test('every document type fills its lists, and its toggles tell documents apart', async ({ ask }) => {
  for (const [page, { handler, toggles = {}, totals = {}, columns }] of Object.entries(documentTypes)) {
    if (!handler) continue;
    const { total, rows } = await ask(`${handler}?action=List&pageindex=2`);
    expect.soft(rows.length, `rows on page 2 of ${page}`).toBeGreaterThan(0);
    for (const toggle of Object.keys(toggles)) {
      const chosen = await ask(`${handler}?action=List`, { [`searchData[${toggle}]`]: 'on' });
      expect.soft(chosen.total, `${page} with ${toggle}`).toBeGreaterThan(0);
      expect.soft(chosen.total, `${page} with ${toggle}`).toBeLessThan(total);
    }
    const sums = Object.values(await ask<object>(`${handler}?action=Total`));
    expect
      .soft(sums.map(Number).filter(Boolean), `totals of ${page}`)
      .toHaveLength(Object.keys(totals).length);
    const line = (await ask(`${handler}?action=List_Detail`)).rows[0];
    const missing = columns?.split(' ').filter((column) => !(column.split(':')[0] in line));
    expect.soft(missing ?? [], `columns that lines of ${page} lack`).toEqual([]);
  }
});

test('everything that a story waits for happens', async ({ sandbox }) => {
  const { bills } = sandbox.server.company;
  const happened = new Set(
    bills.flatMap(({ page, states }) => ['written', ...states].map((state) => `${page} ${state}`)),
  );
  expect([...steps.keys()].filter((event) => !happened.has(event))).toEqual([]);
});

test('goods are paid for once: by a receipt of money or out of an advance', async ({ sandbox }) => {
  const { bills } = sandbox.server.company;
  const of = (page: string) => bills.filter((bill) => bill.page === page);
  const cents = (amount: string | number) => Math.round(Number(amount) * 100);
  for (const [goods, payment, number] of [
    ['ChuHuoDan', 'ShouKuan', 'ChuHuoDanNO'],
    ['RuKu', 'FuKuan', 'RuKuNO'],
  ]) {
    const settled = of(goods).filter(({ states }) => states.has('paid') && !states.has('depositPaid'));
    const payments = of(payment).map(({ head, lines: [line] }) => `${line[number]} ${head.PayAmount}`);
    expect(payments.sort()).toEqual(settled.map(({ head }) => `${head.PENO} ${head.PayAmount}`).sort());
  }
  for (const { deal, lines, head } of of('YuShou')) {
    const shipments = deal.filter(({ page, states }) => page === 'ChuHuoDan' && states.has('depositPaid'));
    const used = shipments.reduce((sum, shipment) => sum + cents(shipment.head.PayAmount), 0);
    expect(cents(lines[0].HasPaid)).toBe(used);
    expect(used, `of ${head.PENO}`).toBeLessThanOrEqual(cents(lines[0].Amount) + 2);
  }
});

test('an approval moves a document and its counts, until it is taken back', async ({ ask }) => {
  const counts = async () =>
    Number((await ask<Record<string, string>>('shenhe/index.ashx?action=Counts')).xstuihuo_Count);
  const waiting = () => ask('shenhe/chuhuodan.ashx?action=List&isnoshenhe=1');
  const before = await counts();
  const { total, rows } = await waiting();
  expect(total).toBe(before);

  const { BillID } = rows[0];
  const shenhe = (action: string) =>
    ask(`comm/shenhe.ashx?action=${action}&BillID=${BillID}&BillPage=ChuHuoDan`);
  expect(await shenhe('ShenQingPast')).toMatchObject([{ Msg: '审核通过' }]);
  expect(await counts()).toBe(before - 1);
  expect((await waiting()).rows.map((row) => row.BillID)).not.toContain(BillID);
  // A colleague's list may still offer it.
  expect(await shenhe('ShenQingPast&AuditValue=0')).toMatchObject([
    { Msg: expect.stringMatching(/请先反审$/) },
  ]);
  await shenhe('ShenQingPastUn');
  expect(await counts()).toBe(before);
});

test('what has led to goods or money can’t be undone, and goods go on only', async ({ ask, sandbox }) => {
  const { bills } = sandbox.server.company;
  const shipped = bills.find(({ page, states }) => page === 'XiaoShou' && states.has('shipped'))!;
  const undone = await ask(`comm/shenhe.ashx?action=ShenQingPastUn&BillID=${shipped.id}&BillPage=XiaoShou`);
  expect(undone).toMatchObject([{ Msg: '货已发出，不能反审' }]);
  expect(shipped.states).toContain('approved');

  const collect = (Code: string, Proce: string) => ask('houqin/houqincg.ashx?action=Proce', { Code, Proce });
  const [{ BillID }] = (await ask('houqin/houqincg.ashx?action=List')).rows;
  expect(await collect(`;${BillID}`, '拿货中')).toMatchObject({ Msg: '操作成功' });
  expect(await collect(`;${BillID}`, '已完成')).toMatchObject({ Msg: '操作成功' });
  await expect(collect(`;${BillID}`, '拿货中')).rejects.toThrow();
});

test('an allocation lowers what a line needs, and gives it back', async ({ ask }) => {
  const open = { 'searchData[nofenpei]': 'on' };
  const list = () => ask('dingdan/fenpei.ashx?action=List_Detail', open);
  const { total, rows } = await list();
  const { id, NeedQty } = rows[0];
  const buyer = staffByNumber('pur')!.id;
  await ask(`dingdan/fenpei.ashx?action=FenPei&UserID=${buyer}&id=${id}&FenPeiQty=${NeedQty}`);
  expect((await list()).total).toBe(total - 1);

  const [allocation] = (await ask(`dingdan/fenpei.ashx?action=FenPei_BH&para=${id}`)).rows;
  expect(allocation.FenPeiQty).toBe(NeedQty);
  await ask(`dingdan/fenpei.ashx?action=Delete&id=${allocation.id}`);
  expect((await list()).rows[0]).toMatchObject({ id, NeedQty });
});

test('a stock row takes a new quantity and place, and its product counts the pieces', async ({ ask }) => {
  const [{ id, ProductID }] = (await ask('stock/stock.ashx?action=List')).rows;
  const pieces = async () =>
    Number(
      (
        await ask<List['rows'][0]>('stock/productid.ashx?action=View_StockInfo', {
          ProductID: String(ProductID),
        })
      ).StockQty,
    );
  const view = () => ask<List['rows'][0]>(`Comm/Form.ashx?action=View_Comm&id=${id}&BillPage=Stock`);
  const before = [await pieces(), Number((await view()).StockQty)];
  await ask(`stock/stock.ashx?action=Edit_StockQty&id=${id}`, { StockQty: String(before[1] + 7) });
  await ask(`stock/stock.ashx?action=Edit_KuWei&id=${id}`, { KuWei: 'D-01' });
  expect(await view()).toMatchObject({ StockQty: String(before[1] + 7), KuWei: 'D-01' });
  expect(await pieces()).toBe(before[0] + 7);
});

test('nobody writes to a channel in another name, and a channel ends with its session', async ({
  sandbox,
}) => {
  const { sessions } = sandbox.server;
  const [writer, reader] = ['bus', 'admin'].map((userNo) => sessions.begin(staffByNumber(userNo)!));
  const { user } = writer;
  const ask = ({ token, user: { id } }: typeof writer, message?: object) =>
    fetch(`${sandbox.address}/channel/${channelOf(reader.user)}`, {
      method: message ? 'POST' : 'GET',
      headers: { cookie: `app_token=${token}; app_userid=${id}`, 'content-type': 'application/json' },
      body: message && JSON.stringify({ message: JSON.stringify(message) }),
    });
  const chat = { content: '好', id: String(user.id), TypeIM: '0', username: user.name };
  const refused = [
    { ...chat, id: '102' },
    { ...chat, username: '林建川' },
    { ...chat, Type: 'Msg' },
    { TypeIM: '1' },
  ];
  for (const message of refused) expect((await ask(writer, message)).status).toBe(400);
  expect((await ask(writer, chat)).status).toBe(200);

  const listening = await ask(reader);
  sessions.expire('admin');
  await listening.text();
  expect((await ask(reader)).status).toBe(401);
});
