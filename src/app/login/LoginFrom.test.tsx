/*
 * Fills in and submits the real login form, then checks which servers were asked, which toast came
 * and what storage holds. Only resetTo and the HTTP adapter are replaced, so storage, session and
 * server choice run as they are. A login that succeeds takes two requests, so such a case needs
 * two replies.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { keyValue } from '@/platform/keyValue';
import { AppEvents, type ToastMessage } from '@/services/events';
import { ErpHttpClient } from '@/services/http';
import { resetTo } from '@/services/navigation';
import { setLogout } from '@/services/session';
import { settings } from '@/services/settings';
import { emptyUser, type LoginReply } from '@/services/state/login';
import { DOMAIN, getItem_Ls, setItem_Ls, USERINFO } from '@/services/storage';
import { LoginFrom } from './LoginFrom';

// The rest of the module stays real. With resetTo replaced, a success can be seen without a
// navigator that has a TabRoutes screen.
jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  resetTo: jest.fn(),
}));

const home = 'http://localhost:8080/';
const known = 'https://known.example:8443/';
// logIn.ts holds this same object as its table, so the new key makes "known" a customer code
// there.
settings.tenantServers.known = known;

let toasts: ToastMessage[] = [];
// Added once for the whole run. It reads the variable at each toast, so it also fills the fresh
// arrays that are assigned later.
AppEvents.addListener('ShowToast', (toast) => toasts.push(toast));

/** Answers the requests in turn, and tells where they went. */
function answer(replies: (LoginReply | undefined)[]) {
  const servers: string[] = [];
  ErpHttpClient.defaults.adapter = async (config) => {
    // The number of requests so far is the index of the reply, so it has to be read before the
    // push: the first request gets replies[0], the second replies[1]. An undefined entry, or none,
    // counts as being offline.
    const data = replies[servers.length];
    // Leaves the server in the form in which DOMAIN stores it, so both can be compared with the
    // same constants.
    servers.push(config.baseURL!.replace('services_app/', ''));
    if (!data) throw new Error('offline');
    return { status: 200, data, statusText: '', headers: {}, config };
  };
  return servers;
}

async function logIn(customerCode = '') {
  render(<LoginFrom />, { wrapper: NavigationContainer });
  // The stored session has been read before anybody can type.
  await act(() => new Promise<void>((resolve) => setTimeout(resolve)));
  fireEvent.changeText(screen.getByPlaceholderText('请输入用户名'), 'lin');
  fireEvent.changeText(screen.getByPlaceholderText('请输入密码'), 'secret');
  if (customerCode) fireEvent.changeText(screen.getByPlaceholderText('客户编码（可为空）'), customerCode);
  fireEvent.press(screen.getByRole('radio'));
  fireEvent.press(screen.getByRole('button', { name: '登录' }));
  // Waits for exactly one toast. A test that logs in twice must empty the list in between.
  await waitFor(() => expect(toasts).toHaveLength(1));
}

beforeEach(() => {
  jest.clearAllMocks();
  toasts = [];
  setLogout();
});

const good: LoginReply = { Msg: '登录成功', app_token: 't', app_role: '业务' };
const failure = { type: 'error', text: '登录失败，请重试！' };

// The servers tell how far a login got. The first five cases end before a second request; the host
// name with "/?" is turned down before anything is stored. The last one is refused only by the
// second server, after the first session was stored.
test.each<[string, { code?: string; replies: (LoginReply | undefined)[]; servers: string[]; toast: object }]>(
  [
    [
      'refused',
      { replies: [{ Msg: '密码错误' }], servers: [home], toast: { type: 'error', text: '密码错误' } },
    ],
    ['offline', { replies: [undefined], servers: [home], toast: failure }],
    ['without a token', { replies: [{ ...good, app_token: '' }], servers: [home], toast: failure }],
    [
      'without a post',
      {
        replies: [{ ...good, app_role: '' }],
        servers: [home],
        toast: { type: 'warning', text: '请先设置岗位' },
      },
    ],
    [
      'sent to something that is no host',
      { replies: [{ ...good, ssl_app: 'evil.example/?' }], servers: [home], toast: failure },
    ],
    [
      'refused by the own server',
      {
        replies: [{ ...good, ssl_app: 'acme' }, { Msg: '已停用' }],
        servers: [home, 'https://acme.tessary.example/'],
        toast: { type: 'error', text: '已停用' },
      },
    ],
  ],
)('a login %s stays, and the next one goes to the former server', async (_, { replies, servers, toast }) => {
  const asked = answer(replies);
  await logIn();
  expect(asked).toEqual(servers);
  expect(toasts).toEqual([toast]);
  expect(resetTo).not.toHaveBeenCalled();
  // In the last case the domain had already moved to the tenant's server and has to be put back;
  // the stored session has to be gone as well.
  expect(await getItem_Ls(DOMAIN)).toBe(home);
  expect(await getItem_Ls(USERINFO)).toBeNull();
  expect(screen.getByRole('button', { name: '登录' })).toBeEnabled();
});

// Codes are matched exactly: "Known" is no customer, so the server named in the reply is used,
// while "known" keeps its own server although the reply names acme.
test.each([
  ['', undefined, home],
  ['', 'acme', 'https://acme.tessary.example/'],
  ['Known', 'acme', 'https://acme.tessary.example/'],
  ['known', 'acme', known],
])('customer code "%s" and own server %s: the session lives at %s', async (code, ssl_app, server) => {
  const asked = answer([
    { ...good, ssl_app },
    { ...good, app_token: 'second' },
  ]);
  await logIn(code);
  expect(asked).toEqual([code === 'known' ? known : home, server]);
  expect(toasts).toEqual([{ type: 'success', text: '登录成功' }]);
  expect(resetTo).toHaveBeenCalledWith('TabRoutes');
  expect(await getItem_Ls(DOMAIN)).toBe(server);
  expect(await getItem_Ls(USERINFO)).toMatchObject({ app_token: 'second', role: 'bus' });
});

test('a stored session that can’t be read leaves nothing of its company', async () => {
  // "{" is no valid JSON, so reading the session fails while the domain still points to the other
  // company. The form must then set the default server before the login.
  await Promise.all([keyValue.set(USERINFO, '{'), setItem_Ls(DOMAIN, known)]);
  const asked = answer([good, good]);
  await logIn();
  expect(asked).toEqual([home, home]);
});

test('a login that was refused half-way leaves nothing to the next user', async () => {
  answer([{ ...good, UserName: '林', app_domain: 'acme' }, { Msg: '已停用' }]);
  await logIn();
  toasts = [];
  screen.unmount();

  answer([good, good]);
  await logIn();
  // The second replies carry no UserName, so a name left from the refused login would break the
  // equality.
  const user = { ...emptyUser, ...good, role: 'bus', server: expect.any(String) };
  expect(await getItem_Ls(USERINFO)).toEqual(user);
});
