import { showAlert } from '@/platform/alert';
import { multipart, post } from './http';
import { processWide } from './processWide';
import { endSession, isExpired } from './session';
import type { UserInfo } from './state/login';
import { readItem, USERINFO } from './storage';

/**
 * Asks the server whether the session still stands. One that has expired ends when the user has confirmed it; the answer
 * is true then.
 */
export async function Logout(): Promise<boolean> {
  const user = await readItem<UserInfo>(USERINFO);
  if (!user?.app_companyid) return false;
  const form = new FormData();
  form.append('appCookie', 'true');
  const reply = await post('_login.ashx?action=isLogin', form, multipart).catch(() => undefined);
  if (!isExpired(reply)) return false;
  // A slow answer may be about a session that has ended since.
  const stands = (await readItem<UserInfo>(USERINFO))?.app_token === user.app_token;
  if (!stands || processWide.$isLoginPage || processWide.alertMessage) return true;
  processWide.alertMessage = true;
  showAlert('提示', '登录失效，请重新登录', [
    {
      text: '确认登录',
      onPress: () => {
        endSession();
        processWide.alertMessage = false;
      },
    },
  ]);
  return true;
}
