/*
 * Runs account switching against the store and session modules, with HTTP, channels and navigation
 * mocked. A reply is queued on post, then switchTo or returnToMain runs, and the test looks at the
 * request, the toast and the session left behind. Each test begins logged in as user 1 with an
 * empty Last_info.
 */
import { unsubscribeChannel } from '@/services/channel';
import { AppEvents } from '@/services/events';
import { post } from '@/services/http';
import { resetTo } from '@/services/navigation';
import { setLoginStatus, setLogout } from '@/services/session';
import { setLast_info, store } from '@/services/state';
import { returnToMain, switchTo } from './accounts';

// Jest lifts these calls above the imports, so accounts.ts gets the mocks when it loads.
jest.mock('@/services/http');
jest.mock('@/services/channel');
jest.mock('@/services/navigation');

const answer = jest.mocked(post);
const toast = jest.fn();
AppEvents.addListener('ShowToast', toast);
const session = () => store.getState().login;

beforeEach(() => {
  // Clears the recorded calls but keeps implementations: the one set with mockImplementation below
  // outlives its test, and a Once reply goes before it.
  jest.clearAllMocks();
  setLoginStatus({ app_userid: '1', app_token: 'main', app_role: '经理', app_channel: 'T_1' });
  store.dispatch(setLast_info({ UserNo: '', MainUserNo: '' }));
});

const sub = { Msg: '登录成功！', app_role: '业务', app_userid: '2', app_token: 'sub', app_channel: 'T_2' };

test('goes on as a sub-account and back', async () => {
  // switchTo keeps both numbers in Last_info, and returnToMain sends them back later. The blank in
  // the number shows the encoding: it arrives as %20.
  answer.mockResolvedValueOnce({ ...sub, UserNo: 'A 2', MainUserNo: 'A1' });
  await switchTo('A 2');
  // The body must describe the session before the switch, hence the token "main" and the encoded
  // 经理.
  expect(answer.mock.lastCall?.slice(0, 2)).toEqual([
    'home/qiehuan.ashx?action=QieHuan&UserNo=A%202',
    'appCookie=true&app_userid=1&app_companyid=&app_groupid=&app_token=main&app_code=sys&app_channel=T_1&app_role=%E7%BB%8F%E7%90%86',
  ]);
  expect(resetTo).toHaveBeenCalledWith('TabRoutes');
  expect(session()).toMatchObject({ app_token: 'sub', role: 'bus' });
  expect(store.getState().Last_info).toEqual({ UserNo: 'A 2', MainUserNo: 'A1' });

  answer.mockResolvedValueOnce({ Msg: '登录成功', app_role: '经理', app_token: 'main', app_channel: 'T_1' });
  await returnToMain();
  expect(answer.mock.lastCall?.[0]).toBe('home/qiehuan.ashx?action=QieHuanMain&UserNo=A%202&MainUserNo=A1');
  expect(session()).toMatchObject({ app_token: 'main', role: 'admin' });
  expect(store.getState().Last_info.MainUserNo).toBe('');
  // returnToMain reads the channel before it asks, because takeAccount replaces the login. So the
  // sub-account's T_2 is left, not T_1.
  expect(unsubscribeChannel).toHaveBeenCalledWith('T_2');
});

// Both calls get the same reply. The texts differ in the first row because only the switch asks
// for app_role before it reads Msg. The page is a string without app_role, yet it has to end in
// the general failure and not in the hint about the post.
test.each([
  ['no post', { Msg: '账号已停用' }, '暂未设置岗位权限，请设置后切换！', '账号已停用'],
  ['a refusal', { Msg: '账号已停用', app_role: '业务' }, '账号已停用', '账号已停用'],
  ['no message', { app_role: '业务' }, '切换失败', '切换失败'],
  ['an error page', '<html>', '切换失败', '切换失败'],
  ['a failure', new Error('Network Error'), '切换失败', '切换失败'],
])('stays with the account after %s', async (_, reply, onSwitch, onReturn) => {
  answer.mockImplementation(async () => {
    if (reply instanceof Error) throw reply;
    return reply;
  });
  await switchTo('A2');
  expect(toast).toHaveBeenLastCalledWith({ type: 'error', text: onSwitch });

  await returnToMain();
  expect(toast).toHaveBeenLastCalledWith({ type: 'error', text: onReturn });
  expect(unsubscribeChannel).not.toHaveBeenCalled();
  expect(session().app_token).toBe('main');
  expect(resetTo).not.toHaveBeenCalled();
});

test.each([
  ['the next user', { app_userid: '3', app_token: 'next' }, sub],
  ['the same user in a new session', { app_userid: '1', app_token: 'next' }, sub],
  ['the same user, whom it refuses', { app_userid: '1', app_token: 'next' }, { Msg: '账号已停用' }],
  ['the login', undefined, sub],
])('an answer that comes after the logout changes nothing for %s', async (_, login, reply) => {
  // The logout happens while the request is under way, after askForAccount has noted its session
  // key. User 1 with a new token must count as another session too, so that neither an account nor
  // a refusal reaches it.
  answer.mockImplementationOnce(async () => {
    setLogout();
    if (login) setLoginStatus(login);
    return reply;
  });
  await switchTo('A 2');
  expect(session().app_token).toBe(login?.app_token ?? '');
  expect(toast).not.toHaveBeenCalled();
});
