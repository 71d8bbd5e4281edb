import { pageOf, readNotice } from './notices';

const message = (fields: object) => JSON.stringify({ Type: 'Msg', username: '王敏', BillID: 7, ...fields });

describe('a channel message', () => {
  test.each([
    [
      'a plain notice',
      { getmsg: 'undefined', content: '通知(3)[ 请查收 ]已发' },
      '请查收',
      { Type: '', BillID: '7' },
    ],
    [
      'an arrival',
      { getmsg: 'undefined', content: '到货通知(3)[请取货]' },
      '请取货',
      { Type: 'TongZhi', BillID: '7' },
    ],
    [
      'a reminder without brackets',
      { getmsg: 'undefined', content: '入库提醒' },
      '入库提醒',
      { Type: 'TongZhi', BillID: '7' },
    ],
    [
      'an approval',
      { MsgText_IM: '请审核', BillPage: 'CaiGouDD' },
      '请审核',
      { Type: 'ShenHe', BillID: '7', BillPage: 'CaiGouDD' },
    ],
  ])('brings %s', (_, fields, body, data) => {
    expect(readNotice(message(fields))).toEqual({ title: '王敏', body, data });
  });

  test("brings a buyer's answer to whoever has asked", () =>
    expect(readNotice('{"domain":"a","username":"李雷","id":"7","content":"已报价"}')).toMatchObject({
      title: '采购报价回复',
      body: '已报价',
    }));

  test.each(['', 'null', '"Msg"', '{"Type":"Msg","content":', '{"TypeIM":"0","content":"你好"}'])(
    'brings no notice: %s',
    (text) => expect(readNotice(text)).toBeUndefined(),
  );
});

describe('a pressed notification', () => {
  const approval = { Type: 'ShenHe', BillID: '7', BillPage: 'CaiGouDD_Print' };

  test('opens the pending list of the approval, or the goods to sign for', async () => {
    expect(await pageOf(approval)).toEqual({
      name: 'ShenHePageDetail',
      params: { title: '采购订单(打印盖章)', BillPage: 'caigoudd_gz' },
    });
    expect(await pageOf({ Type: 'TongZhi', BillID: '7' })).toEqual({ name: 'SignGoods' });
  });

  test.each([
    ['ChuHuoDan', 'xstuihuo'],
    ['XSTuiHuo', 'xstuihuo'],
    ['RuKu', 'ruku'],
    ['xiaoshou_price', 'xiaoshou_price'],
  ])('finds the approval that messages call %s', async (BillPage, list) =>
    expect((await pageOf({ ...approval, BillPage }))?.params).toMatchObject({ BillPage: list }),
  );

  test.each([
    undefined,
    { Type: '', BillID: '7' },
    { ...approval, BillID: '' },
    { ...approval, BillPage: 'HuiFu' },
  ])('opens nothing for %j', async (data) => expect(await pageOf(data)).toBeUndefined());
});
