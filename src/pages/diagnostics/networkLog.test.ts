import type { InternalAxiosRequestConfig } from 'axios';
import { AppEvents } from '@/services/events';
import { ErpHttpClient, FetchPost, post } from '@/services/http';
import { DOMAIN, setItem_Ls, USERINFO } from '@/services/storage';
import { loggedRequests, startLog } from './networkLog';

const answer = async (config: InternalAxiosRequestConfig) => ({
  data: { Msg: '登录成功', app_token: 's3cret' },
  status: 200,
  statusText: 'OK',
  headers: { 'set-cookie': ['app_token=s3cret'] },
  config,
});
ErpHttpClient.defaults.adapter = answer;

test('records requests and replies without their secrets until the user changes', async () => {
  await setItem_Ls(DOMAIN, 'http://erp/');
  await setItem_Ls(USERINFO, { app_userid: 7, app_token: 's3cret' });
  await post('comm/before.ashx', '');
  startLog();
  await post('_login.ashx?action=Login&Password=s3cret', 'UserNo=bus&Password=s3cret&YZM=s3cret');

  global.fetch = jest.fn(async () => new Response('{"app_token":"s3cret"}'));
  await FetchPost('http://help/template?token=s3cret', 'Password=s3cret');
  ErpHttpClient.defaults.adapter = async () => Promise.reject(new Error('token=s3cret'));
  await post('comm/lost.ashx', '').catch(() => undefined);
  await new Promise(setImmediate);

  const log = loggedRequests.value;
  expect(log.map(({ address, action }) => [address.split('/').pop(), action])).toEqual([
    ['lost.ashx', ''],
    ['template', ''],
    ['_login.ashx', 'Login'],
  ]);
  const shown = JSON.stringify(log);
  expect(shown).not.toContain('s3cret');
  for (const text of ['Cookie: ******', 'UserNo: bus', 'YZM: ******', '登录成功'])
    expect(shown).toContain(text);

  AppEvents.emit('UserChanged', undefined);
  expect(loggedRequests.value).toEqual([]);
});
