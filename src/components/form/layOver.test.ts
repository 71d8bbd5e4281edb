import { layOver } from './layOver';

const customer = ['VendorID', 'ContactID'];
const followed = { CompanyName: customer, VendorID: customer, ContactID: customer };

test.each([
  ['what he has not touched', { Title: '旧' }, { Title: '旧' }, { Title: '新' }, '新', false],
  ['what he alone has changed', { Title: '我' }, { Title: '旧' }, { Title: '旧' }, '我', true],
  [
    'what the server has taken',
    { Title: '一\n二 ' },
    { Title: '旧' },
    { Title: '一\r\n二' },
    '一\r\n二',
    false,
  ],
])('of a record that has changed the form shows %s', (_, own, began, now, shown, isChange) => {
  const { first, value, others } = layOver(own, began, now, {});
  expect(value.Title).toBe(shown);
  expect(value.Title !== first.Title).toBe(isChange);
  expect(others).toBeUndefined();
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
  expect(layOver<object>(own, began, now, followed)).toEqual({
    first: { ...began, Type: now.Type, Content: '新' },
    value: { ...own, Type: now.Type, Content: '新' },
    others: { CompanyName: '乙', VendorID: 2, ContactID: '' },
  });
});

test.each([
  ['a.pdf', 'b.pdf', ['0', 'b.pdf', 'a.pdf']],
  ['a.pdf', 'a.pdf', ['0', 'a.pdf']],
  ['a.jpg', '附件1', ['0', '附件1']],
])('his new file %s stays beside a new one called %s, unless it is that one', (picked, name, names) => {
  const stored = { name: '0', uri: 'https://erp/0', stored: true };
  const own = { files: [stored, { name: picked, uri: 'file:///1' }] };
  const now = { files: [stored, { name, uri: 'https://erp/1', stored: true }] };
  const { value } = layOver(own, { files: [stored] }, now as typeof own, {});
  expect(value.files.map((file) => file.name)).toEqual(names);
});
