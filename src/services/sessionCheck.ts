import { ask, formOf } from './ask';
import { SessionOver } from './session';
import type { UserInfo } from './state/login';
import { readItem, USERINFO } from './storage';

/** Asks the server whether the session still stands. When it doesn't, the user has been told. */
export async function checkSession(): Promise<boolean> {
  const user = await readItem<UserInfo>(USERINFO);
  if (!user?.app_companyid) return true;
  return ask('_login.ashx?action=isLogin', { body: formOf() }).then(
    () => true,
    (reason) => !(reason instanceof SessionOver),
  );
}
