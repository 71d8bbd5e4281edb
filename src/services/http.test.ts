import AsyncStorage from '@react-native-async-storage/async-storage';
import dayjs from 'dayjs';
import { Platform } from 'react-native';
import { isOffline } from '@/platform/network';
import { inTurn } from '@/platform/turns';
import { AppEvents } from './events';
import { ErpHttpClient, FetchPost, LoginCookie, plain, post, Unanswered } from './http';
import { store } from './state';
import { login } from './state/login';
import { setItem_Ls } from './storage';

jest.mock('@/platform/network', () => ({ isOffline: jest.fn(() => false) }));
jest.mock('@/platform/turns', () => ({ inTurn: jest.fn((send) => send()) }));

const page = (line: string) => `<html>\n${line}\n</html>`;

function answer(status: number, data: unknown) {
  const requests: { url: string; cookie?: string }[] = [];
  ErpHttpClient.defaults.adapter = async (config) => {
    requests.push({ url: `${config.baseURL}${config.url}`, cookie: config.headers.Cookie as string });
    const response = { status, data, statusText: '', headers: {}, config };
    if (status === 200) return response;
    throw Object.assign(new Error('failed'), { isAxiosError: true, response });
  };
  return requests;
}

test('a request goes to the tenant of the moment, with the session of the moment', async () => {
  const requests = answer(200, {});
  await post('/sys/x.ashx', '');
  void setItem_Ls('DOMAIN', 'https://tenant.example/');
  void setItem_Ls('userinfo', { app_userid: 7, app_companyid: 1, app_groupid: 2, app_token: 't' });
  await post('sys/x.ashx?CodeType=税点', '');
  expect(requests).toEqual([
    { url: 'http://localhost:8080/services_app/sys/x.ashx', cookie: undefined },
    {
      url: 'https://tenant.example/services_app/sys/x.ashx?CodeType=%E7%A8%8E%E7%82%B9',
      cookie: 'app_userid=7;app_companyid=1;app_groupid=2;app_token=t;app_code=sys;',
    },
  ]);
});

test.each([
  'home/a_x/../../comm/shenhe.ashx?action=ShenQingPast',
  'home/a_x/%2e%2e/comm/shenhe.ashx',
  'home/a_x/..\\comm/shenhe.ashx',
  '//evil.example/x.ashx',
  'https://evil.example/x.ashx',
  'home/a_day.ashx?action=Other&x=.ashx?action=List',
  'comm/shenhe.ashx#.ashx?action=List',
])('no page leaves its handler by %s', async (path) => {
  const requests = answer(200, {});
  await expect(post(path, '')).rejects.toThrow('No handler');
  expect(requests).toEqual([]);
});

test('a moment in the notation of the server is read as a time', async () => {
  answer(200, '{"PEDate":"\\/Date(1718000000000)\\/","Descr":"/Date"}');
  expect(await post('sys/x.ashx', '')).toEqual({
    PEDate: dayjs(1718000000000).format('YYYY-MM-DD HH:mm:ss'),
    Descr: '/Date',
  });
});

test('the session that a deleted app has left in the keychain opens nothing', async () => {
  await setItem_Ls('DOMAIN', 'https://tenant.example/');
  await setItem_Ls('userinfo', { app_token: 't' });
  expect(await LoginCookie()).not.toBeNull();
  await AsyncStorage.clear();
  expect(await LoginCookie()).toBeNull();
  await setItem_Ls('DOMAIN', 'https://next.example/');
  expect(await LoginCookie()).toBeNull();
});

test.each([
  [page('<b>异常详细信息: </b>库存不足<br><br>'), '库存不足'],
  [page('异常详细信息: 不能包含 &lt; &#39; &amp;lt;<br>'), "不能包含 < ' &lt;"],
  [page('异常详细信息: 库存不足\n<br>'), undefined],
  ['异常详细信息:超时', '超时'],
])('the exception text of %j is %j', async (body, text) => {
  answer(500, body);
  const failure = await post('x.ashx', '').catch((reason) => reason);
  expect(typeof failure === 'string' ? failure : undefined).toBe(text);
});

test.each([
  [413, page('Request Entity Too Large')],
  [500, page('<b>异常详细信息: </b>System.Web.HttpException: 超过了最大请求长度。<br><br>')],
])('what is too large for the server isn’t to be tried again: %i', async (status, body) => {
  answer(status, body);
  await expect(post('x.ashx', '')).rejects.toBe('内容太大，服务器无法接收');
});

test('the loading overlay shows until the last loud request has ended, whatever else ends meanwhile', async () => {
  answer(200, {});
  let visible = false;
  AppEvents.addListener('ToggleLoading', (state) => (visible = state.visible));
  const reply = ErpHttpClient.defaults.adapter as (config: unknown) => Promise<never>;
  let arrive = () => {};
  const held = new Promise<void>((resolve) => (arrive = resolve));
  ErpHttpClient.defaults.adapter = async (config) => {
    if (config.url?.includes('buy/ruku')) await held;
    return reply(config);
  };

  await post('search/stock.ashx?&action=Count&keys=x', '');
  expect(visible).toBe(false);
  const list = post('buy/ruku.ashx?action=List', '');
  await post('role/user_role.ashx?action=is_Work', '');
  await post('home/chart_ruku.ashx?action=Charts', '');
  expect(visible).toBe(true);
  arrive();
  await list;
  expect(visible).toBe(false);
});

test('what has waited for its turn doesn’t leave in the name of the next user', async () => {
  const requests = answer(200, {});
  const logIn = (app_token: string) => store.dispatch(login.actions.merged({ app_token }));
  logIn('first');
  jest.mocked(inTurn).mockImplementationOnce((send) => {
    logIn('second');
    return send();
  });
  await expect(post('sale/xiaoshou.ashx?action=Save', '')).rejects.toThrow();
  expect(requests).toEqual([]);
});

test.each([
  ['a change', true, false, undefined, true],
  ['a change whose gateway has waited in vain', true, false, 504, true],
  ['a change that the server has failed at', true, false, 500, false],
  ['a change that was sent offline', true, true, undefined, false],
  ['a reading', false, false, undefined, false],
])('what becomes of %s without an answer', async (_, isChange, offline, status, mayBeTaken) => {
  jest.mocked(isOffline).mockReturnValue(offline);
  const response = status && { status, data: '' };
  ErpHttpClient.defaults.adapter = async () => {
    throw Object.assign(new Error('Network Error'), { isAxiosError: true, response });
  };
  const failure = await post('x.ashx', '', { isChange }).catch((reason) => reason);
  expect(failure instanceof Unanswered).toBe(mayBeTaken);
});

test('a courier’s gateway that has waited in vain doesn’t speak for the courier', async () => {
  plain.send = async () => ({ status: 504, json: async () => ({ message: 'Timeout' }) }) as Response;
  await expect(FetchPost('https://courier.example/', '', { isChange: true })).rejects.toThrow(Unanswered);
});

test.each([
  [true, Platform.OS === 'android'],
  [undefined, false],
])('a request that changes something (%s) is marked: %s', async (isChange, isMarked) => {
  const marks: boolean[] = [];
  ErpHttpClient.defaults.adapter = async (config) => {
    marks.push(config.headers.has('Sent-Once'));
    return { status: 200, data: {}, statusText: '', headers: {}, config };
  };
  plain.send = async (_, { headers }) => {
    marks.push(new Headers(headers).has('Sent-Once'));
    return { status: 200, json: async () => ({}) } as Response;
  };
  await post('x.ashx', '', { isChange });
  await FetchPost('https://courier.example/', 'param=1', { isChange });
  expect(marks).toEqual([isMarked, isMarked]);
});
