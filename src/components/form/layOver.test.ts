import { layOver } from './layOver';

const customer = ['VendorID', 'ContactID'];
const followed = { CompanyName: customer, VendorID: customer, ContactID: customer };

test.each([
  ['what he has not touched', '旧', '新', '新', false, []],
  ['what he alone has changed', '我', '旧', '我', true, []],
  ['what the server has taken', '一\n二 ', '一\r\n二', '一\r\n二', false, []],
  ['what he has written since the server took the rest', '一二', '一', '一二', true, ['一']],
  ['what he has cut since the server took the whole', '一', '一二', '一', true, ['一二']],
])('of a record that has changed the form shows %s', (_, own, stored, shown, isChange, sent) => {
  const attempts = sent.map((Title) => ({ Title }));
  const edited = { value: { Title: own }, first: { Title: '旧' }, sent: attempts };
  const { first, value, others } = layOver(edited, { Title: stored }, {});
  expect(value.Title).toBe(shown);
  expect(value.Title !== first.Title).toBe(isChange);
  expect(others).toBeUndefined();
});

test.each([
  ['was sent without an answer', { Title: '周五放假' }, undefined],
  ['was refused', undefined, { Title: '本周五放假改为周六' }],
])(
  'of a text that %s and is part of another one, he is asked only where it may be lost',
  (_, unclear, others) => {
    const edited = {
      value: { Title: '周五放假' },
      first: { Title: '旧' },
      sent: [{ Title: '周五放假' }],
      unclear,
    };
    expect(layOver(edited, { Title: '本周五放假改为周六' }, {}).others).toEqual(others);
  },
);

test('names are disputed with their ids', () => {
  const sent = { ToUser: '王芳', ToUserId: '5' };
  const edited = { value: sent, first: { ToUser: '', ToUserId: '' }, sent: [sent], unclear: sent };
  const now = { ToUser: '王芳,李静', ToUserId: '5,6' };
  expect(layOver(edited, now, { ToUser: ['ToUserId'] }).others).toEqual(now);
});

test('what both have changed is disputed, and what belongs together stays together', () => {
  const began = { CompanyName: '甲', VendorID: 1, ContactID: '王', Type: { a: 1, b: 2 }, Content: '旧' };
  const own = { ...began, ContactID: '李', Type: { a: '1', b: '2' } };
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

const photo = { name: 'a.jpg', uri: 'file:///1', size: 9 };
test.each([
  ['a new file', false, 'b.jpg', 9, 2],
  ['another one of that name', false, 'a.jpg', 8, 2],
  ['the same one', false, 'a.jpg', 9, 1],
  ['one without a name', false, '附件1', undefined, 2],
  ['one without a name, which may be his', true, '附件1', undefined, 1],
])('beside his new file, the server has %s', (_, isUnclear, name, size, count) => {
  const files = [{ name: '0', uri: 'https://erp/0', stored: true }];
  const came = { name, uri: 'https://erp/1', size, stored: true };
  const value = { files: [...files, photo] };
  const edited = { value, first: { files }, sent: [], ...(isUnclear && { unclear: value }) };
  const laid = layOver<object>(edited, { files: [...files, came] }, {});
  expect(laid.value).toHaveProperty('files.length', count + 1);
});
