import { showAlert } from '@/platform/alert';
import { post } from '@/services/http';
import { processWide } from '@/services/processWide';
import { getItem_Ls, setItem_Ls, USERINFO } from '@/services/storage';
import { Logout } from '@/services/sessionCheck';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/services/http', () => ({ ...jest.requireActual('@/services/http'), post: jest.fn() }));

const alert = jest.mocked(showAlert);
const reply = (isLogin: string) => jest.mocked(post).mockResolvedValue({ isLogin });

beforeEach(async () => {
  jest.clearAllMocks();
  await setItem_Ls(USERINFO, { app_companyid: '1' });
});

test('an expired session raises one alert, and ends when it is confirmed', async () => {
  reply('false');
  await Promise.all([Logout(), Logout()]);
  expect(alert).toHaveBeenCalledTimes(1);

  alert.mock.calls[0][2]?.[0].onPress?.();
  expect(await getItem_Ls(USERINFO)).toBeNull();
  await Logout();
  expect(post).toHaveBeenCalledTimes(2);

  await setItem_Ls(USERINFO, { app_companyid: '1' });
  await Logout();
  expect(alert).toHaveBeenCalledTimes(2);
  processWide.alertMessage = false;
});

test('a standing session, a failed check and the login screen raise none', async () => {
  reply('true');
  await Logout();
  jest.mocked(post).mockRejectedValueOnce(new Error('offline'));
  await Logout();
  reply('false');
  processWide.$isLoginPage = true;
  await Logout();
  processWide.$isLoginPage = false;
  expect(alert).not.toHaveBeenCalled();
});

test('a late answer about the former session does not trouble the next', async () => {
  jest.mocked(post).mockImplementation(async () => {
    await setItem_Ls(USERINFO, { app_companyid: '1', app_token: 'next' });
    return { isLogin: 'false' };
  });
  await Logout();
  expect(alert).not.toHaveBeenCalled();
});
