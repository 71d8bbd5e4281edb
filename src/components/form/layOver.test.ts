import { layOver } from './layOver';

const customer = ['VendorID', 'ContactID'];
const followed = { CompanyName: customer, VendorID: customer, ContactID: customer };

const written = '<p>本月签了<b>三</b>个新客户</p>';
test.each([
  ['what he has not touched', '旧', '新', '新', false, []],
  ['what he alone has changed', '我', '旧', '我', true, []],
  ['a text that he alone has cut', '旧', '旧的说明', '旧', true, []],
  ['what the server has taken', '一\n二 ', '一\r\n二', '一\r\n二', false, []],
  ['what he has written since the server took the rest', '一二', '一', '一二', true, ['一']],
  ['what somebody has added to that', written, `${written}！`, `${written}！`, false, [written]],
])('of a record that has changed the form shows %s', (_, own, stored, shown, isChange, sent) => {
  const edited = {
    value: { Title: own },
    first: { Title: own === '旧' && isChange ? stored : '旧' },
    sent: sent.map((Title) => ({ Title })),
    isUnclear: sent.length > 0,
  };
  const { first, value, others } = layOver(edited, { Title: stored }, {});
  expect(value.Title).toBe(shown);
  expect(value.Title !== first.Title).toBe(isChange);
  expect(others).toBeUndefined();
});

test('a text that was refused is disputed by one that holds the same words', () => {
  const edited = { value: { Title: '有货' }, first: { Title: '旧' }, sent: [{ Title: '有货' }] };
  expect(layOver(edited, { Title: '没有货' }, {}).others).toEqual({ Title: '没有货' });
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
  ['a new file', 'b.pdf', 9, true, 2],
  ['another one of that name', 'a.pdf', 8, true, 2],
  ['the same one', 'a.pdf', 9, false, 1],
  ['one without a name', '附件1', undefined, false, 2],
  ['one without a name, which may be his', '附件1', undefined, true, 1],
])('beside his new file, the server has %s', (_, name, size, isUnclear, count) => {
  const files = [{ name: '0', uri: 'https://erp/0', stored: true }];
  const picked = { name: 'a.pdf', uri: 'file:///1', size: 9 };
  const came = { name, uri: 'https://erp/1', size, stored: true };
  const edited = { value: { files: [...files, picked] }, first: { files }, sent: [], isUnclear };
  const { value } = layOver<object>(edited, { files: [...files, came] }, {});
  expect(value).toHaveProperty('files.length', count + 1);
});
