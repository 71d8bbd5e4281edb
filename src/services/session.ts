import { showAlert } from '@/platform/alert';
import { forAsker, setAppUser } from '@/platform/appUser';
import { sessionRequest } from '@/platform/sessionCookie';
import { noteForm } from './drafts';
import { formEncode } from './endpoints';
import { AppEvents } from './events';
import { erpServer, post } from './http';
import { resetTo } from './navigation';
import { processWide } from './processWide';
import { url_Address } from './settings';
import { setHomeImCount, store } from './state';
import { appRoleMap, login as slice, type LoginReply, type UserInfo } from './state/login';
import { DOMAIN, getItem_Ls, remove_Ls, setItem_Ls, ShenHeInfoList, userKey, USERINFO } from './storage';

export interface LoginFields {
  Mobile: string;
  UserNo: string;
  Password: string;
  YZM: string;
}

export const login = ({ Mobile, UserNo, Password, YZM }: LoginFields) =>
  post<LoginReply>('_login.ashx?action=Login', formEncode({ Mobile, UserNo, Password, YZM }));

/** Takes over the reply of a login or an account switch, and stores the session. */
export function setLoginStatus(reply: LoginReply): void {
  const { app_role } = reply;
  const role = app_role ? (appRoleMap[app_role] ?? app_role) : 'admin';
  store.dispatch(slice.actions.merged({ ...reply, role, server: erpServer() }));
  setItem_Ls(USERINFO, store.getState().login).catch(() => undefined);
}

/** Drops what was kept for the user: the next one, or another account, must not see it. */
export function forgetUserData(): void {
  remove_Ls(ShenHeInfoList);
  store.dispatch(setHomeImCount(0));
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

/** Tells one session from another; empty while nobody is logged in. */
export const sessionKey = ({ app_token, app_userid } = store.getState().login): string =>
  app_token && `${app_userid} ${app_token}`;

store.subscribe(() => setAppUser(sessionKey() && userKey()));

/** The session in which something was asked has ended; the user knows. */
export class SessionOver extends Error {}

/** Waits for the phone or for its user. Once somebody else has logged in, what was asked is over, too. */
export const forUser = <Result>(wait: () => Promise<Result>): Promise<Result> =>
  forAsker(wait, () => {
    throw new SessionOver();
  });

/**
 * Whoever meets the expired session reports it here. The user is told once, whatever is on screen, and goes on at the
 * login.
 */
export function reportExpiredSession(): void {
  if (processWide.$isLoginPage || processWide.alertMessage) return;
  processWide.alertMessage = true;
  const expired = sessionKey();
  const leave = () => {
    processWide.alertMessage = false;
    // Somebody may have logged in by now.
    if (sessionKey() !== expired) return;
    noteForm();
    endSession();
  };
  showAlert('提示', '登录失效，请重新登录', [{ text: '确认登录', onPress: leave }]);
}
