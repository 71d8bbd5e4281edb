import { sessionRequest } from '@/platform/sessionCookie';
import { formEncode, ApiNext } from './endpoints';
import { AppEvents } from './events';
import { post } from './http';
import { resetTo } from './navigation';
import { processWide } from './processWide';
import { url_Address } from './settings';
import { store } from './state';
import { appRoleMap, login as slice, type LoginReply, type UserInfo } from './state/login';
import { DOMAIN, getItem_Ls, remove_Ls, setItem_Ls, ShenHeInfoList, USERINFO } from './storage';

export interface LoginFields {
  Mobile: string;
  UserNo: string;
  Password: string;
  YZM: string;
}

export const login = ({ Mobile, UserNo, Password, YZM }: LoginFields) =>
  post<LoginReply>(ApiNext.Login, formEncode({ Mobile, UserNo, Password, YZM }));

export const SendCode = ({ Mobile, UserNo }: Pick<LoginFields, 'Mobile' | 'UserNo'>) =>
  post<{ Msg: string }>(ApiNext.SendCode, formEncode({ Mobile, UserNo }));

/** Takes over the reply of a login or an account switch, and stores the session. */
export function setLoginStatus(reply: LoginReply): void {
  const { app_role } = reply;
  const role = app_role ? (appRoleMap[app_role] ?? app_role) : 'admin';
  store.dispatch(slice.actions.merged({ ...reply, role }));
  setItem_Ls(USERINFO, store.getState().login).catch(() => undefined);
}

/** Drops what was kept for the user: the next one, or another account, must not see it. */
export function forgetUserData(): void {
  processWide.$is_Work = undefined;
  remove_Ls(ShenHeInfoList);
  AppEvents.emit('UserChanged', undefined);
}

/** Forgets the session and the tenant's server. */
export function setLogout(): void {
  setItem_Ls(USERINFO, null).catch(() => undefined);
  // A browser holds it in cookies, too.
  sessionRequest(null);
  setItem_Ls(DOMAIN, url_Address).catch(() => undefined);
  AppEvents.emit('SessionEnded', undefined);
  forgetUserData();
  store.dispatch(slice.actions.cleared());
}

/** The one way out of a session, whether the user logs out or the server has ended it. */
export function endSession(): void {
  setLogout();
  resetTo('Login');
}

/** Restores the stored session at start; the role is taken as stored. */
export async function getLoginData(): Promise<void> {
  const stored = await getItem_Ls<UserInfo>(USERINFO);
  if (stored) store.dispatch(slice.actions.merged(stored));
}

/** Lists and writing requests answer so when the session has expired. */
export const isExpired = (reply: unknown): boolean =>
  typeof reply === 'object' && reply !== null && (reply as { isLogin?: unknown }).isLogin === 'false';

/** The user has been told, and goes on at the login. */
export class SessionExpired extends Error {}

/**
 * For lists, and for requests that change something. What meets an expired session hasn't been taken, and neither has what
 * is answered with a page: a web server may show its errors and its pauses as if all were well.
 */
export function unlessRefused(reply: unknown): unknown {
  if (typeof reply === 'string' && /^\s*<(!doctype|html)/i.test(reply))
    throw new Error('No answer but a page');
  if (!isExpired(reply)) return reply;
  endSession();
  throw new SessionExpired();
}
