import { layOver } from './layOver';

const customer = ['VendorID', 'ContactID'];
const followed = { CompanyName: customer, VendorID: customer, ContactID: customer };

const long = '本月签了三个新客户';
test.each([
  ['what he has not touched', '旧', '新', '新', false, []],
  ['what he alone has changed', '我', '旧', '我', true, []],
  ['what the server has taken', '一\n二 ', '一\r\n二', '一\r\n二', false, []],
  ['what he has written since the server took the rest', '一二', '一', '一二', true, ['一']],
  [
    'what somebody has added to that',
    long,
    `<p>${long}，都已付款</p>`,
    `<p>${long}，都已付款</p>`,
    false,
    [long],
  ],
])('of a record that has changed the form shows %s', (_, own, stored, shown, isChange, sent) => {
  const edited = {
    value: { Title: own },
    first: { Title: '旧' },
    sent: sent.map((Title) => ({ Title })),
  };
  const { first, value, others } = layOver(edited, { Title: stored }, {});
  expect(value.Title).toBe(shown);
  expect(value.Title !== first.Title).toBe(isChange);
  expect(others).toBeUndefined();
});

test.each([
  ['有货', '没有货', ['有货']],
  [long, `${long}，都已付款`, []],
])('%s is disputed by %s, for all that it may have in common', (own, Title, sent) => {
  const edited = {
    value: { Title: own },
    first: { Title: '旧' },
    sent: sent.map((text) => ({ Title: text })),
  };
  expect(layOver(edited, { Title }, {}).others).toEqual({ Title });
});

test('what both have changed is disputed, and what belongs together stays together', () => {
  const began = { CompanyName: '甲', VendorID: 1, ContactID: '王', Type: { a: 1, b: 2 }, Content: '旧' };
  const own = { ...began, ContactID: '李', Type: { b: '2', a: '1' } };
  const now = {
    ...began,
    CompanyName: '乙',
    VendorID: 2,
    ContactID: '',
    Type: { a: 1, b: 3 },
    Content: '新',
  };
  expect(layOver<object>({ value: own, first: began, sent: [] }, now, followed)).toEqual({
    first: { ...began, Type: now.Type, Content: '新' },
    value: { ...own, Type: now.Type, Content: '新' },
    others: { CompanyName: '乙', VendorID: 2, ContactID: '' },
    sent: [],
  });
});

test.each([
  ['a new file', '', 'b.pdf', 9, 2],
  ['another one of that name', '', 'a.pdf', 8, 2],
  ['the same one', '', 'a.pdf', 9, 1],
  ['one without a name', '', '附件1', undefined, 2],
  ['one without a name, as all else has been saved', '好', '附件1', undefined, 1],
])('beside his new file, the server has %s', (_, Content, name, size, count) => {
  const files = [{ name: '0', uri: 'https://erp/0', stored: true }];
  const picked = { name: 'a.pdf', uri: 'file:///1', size: 9 };
  const came = { name, uri: 'https://erp/1', size, stored: true };
  const edited = { value: { Content, files: [...files, picked] }, first: { Content: '', files }, sent: [] };
  const { value } = layOver<object>(edited, { Content, files: [...files, came] }, {});
  expect(value).toHaveProperty('files.length', count + 1);
});
