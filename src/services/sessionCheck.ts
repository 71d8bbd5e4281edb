import { ask, formOf, sessionCheck } from './ask';
import { SessionOver } from './session';
import type { UserInfo } from './state/login';
import { readItem, USERINFO } from './storage';

/** Logs nobody out: asks the server whether the session has ended. If it has, the user has been told. */
export async function Logout(): Promise<boolean> {
  const user = await readItem<UserInfo>(USERINFO);
  if (!user?.app_companyid) return false;
  return ask(sessionCheck, { body: formOf() }).then(
    () => false,
    (reason) => reason instanceof SessionOver,
  );
}
