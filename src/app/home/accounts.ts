import { subscribeChannel, unsubscribeChannel } from '@/services/channel';
import {
  ApiNext,
  formEncode,
  GlobalApiParams,
  GlobalApiQueryString,
  type Fields,
} from '@/services/endpoints';
import { $ShowToast } from '@/services/events';
import { post } from '@/services/http';
import { endSession, forgetUserData, isExpired, setLoginStatus } from '@/services/session';
import { setLast_info, setLast_Logout, store } from '@/services/state';
import type { LoginReply, UserInfo } from '@/services/state/login';
import { readItem, USERINFO } from '@/services/storage';

/** An account that the user may act as. */
export interface SubAccount {
  UserNo: string;
  Name: string;
}

interface SwitchReply extends LoginReply {
  UserNo?: string;
  MainUserNo?: string;
}

export const GetHomeQieHuanList = () =>
  post<{ rows?: SubAccount[] }>(ApiNext.HomeQieHuanList, formEncode(GlobalApiParams));

const GetHomeQieHuan = (UserNo: string, session: Fields) =>
  post<SwitchReply>(
    ApiNext.HomeQieHuan + GlobalApiQueryString({ UserNo }),
    formEncode({ ...GlobalApiParams, ...session }),
  );

const GetHomeQieHuanMain = (UserNo: string, MainUserNo: string, session: Fields) =>
  post<SwitchReply>(
    ApiNext.HomeQieHuanMain + GlobalApiQueryString({ UserNo, MainUserNo }),
    formEncode({ ...GlobalApiParams, ...session }),
  );

/** The session that the switch starts from, as it is stored. */
async function getlogin() {
  const stored = (await readItem<UserInfo>(USERINFO)) ?? store.getState().login;
  const { app_userid, app_companyid, app_groupid, app_token, app_channel, app_role } = stored;
  return { app_userid, app_companyid, app_groupid, app_token, app_code: 'sys', app_channel, app_role };
}

/** Goes on as the account that the server has logged in; says why when it hasn't. */
function goOnAs(reply: SwitchReply | undefined, remember: () => void): void {
  // The user has logged out while the server was answering.
  if (!store.getState().login.app_token) return;
  if (isExpired(reply)) return endSession();
  const Msg = reply?.Msg || '切换失败';
  if (!reply || !Msg.includes('登录成功')) return $ShowToast({ type: 'error', text: Msg });
  forgetUserData();
  remember();
  setLoginStatus(reply);
}

const failed = () => undefined;

export async function switchTo(account: string): Promise<void> {
  const reply = await GetHomeQieHuan(account, await getlogin()).catch(failed);
  if (reply && typeof reply === 'object' && !isExpired(reply) && !reply.app_role)
    return $ShowToast({ type: 'error', text: '暂未设置岗位权限，请设置后切换！' });
  const { UserNo = '', MainUserNo = '' } = reply ?? {};
  goOnAs(reply, () => store.dispatch(setLast_info({ UserNo, MainUserNo })));
}

export async function returnToMain(): Promise<void> {
  const { UserNo, MainUserNo } = store.getState().Last_info;
  const session = await getlogin();
  unsubscribeChannel(session.app_channel);
  const reply = await GetHomeQieHuanMain(UserNo, MainUserNo, session).catch(failed);
  goOnAs(reply, () => store.dispatch(setLast_Logout()));
  // Refused: the sub-account goes on, and so do its notices.
  if (store.getState().login.app_channel === session.app_channel) subscribeChannel(session.app_channel);
}
