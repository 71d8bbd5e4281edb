import { masked } from './masked';

test.each([
  ['a login', { UserNo: 'bus', Password: 's3cret', YZM: '' }, { UserNo: 'bus', Password: '******', YZM: '' }],
  ['headers', { Cookie: 'a=s3cret', accept: '*/*' }, { Cookie: '******', accept: '*/*' }],
  ['nested fields', [{ a: { app_token: 's3cret' } }], [{ a: { app_token: '******' } }]],
  ['names in brackets', { 'searchData[Password]': 's3cret' }, { 'searchData[Password]': '******' }],
  ['JSON in a field', { data: '{"YZM":"s3cret"}' }, { data: '{"YZM":"******"}' }],
  ['the flag that is no cookie', { appCookie: 'true' }, { appCookie: 'true' }],
  ['a row', { key: 'PartNo', Amount: 3, Descr: null }, { key: 'PartNo', Amount: 3, Descr: null }],
])('hides the secrets of %s, and nothing else', (_, value, shown) => expect(masked(value)).toEqual(shown));

test.each([
  'http://erp/login?Mobile=1&Password=s3cret&x=2',
  'searchData%5BPassword%5D=s3cret',
  'ASP.NET_SessionId=s3cret; app_token=s3cret',
  'Cookie: theme=blue; auth=s3cret\nHost: erp',
  '<pre>Password: "s3cret s3cret"</pre>',
  '{"app_token":"s3cret s3cret", broken',
  '新密码：s3cret，验证码: s3cret',
  'said: {\\"app_token\\":\\"s3cret s3cret\\"}',
])('finds them in a text: %s', (text) => {
  expect(masked(text)).toContain('******');
  expect(masked(text)).not.toContain('s3cret');
});
