import { ask, change, showFailure, type Change } from '@/services/ask';
import { unsubscribeChannel } from '@/services/channel';
import type { Fields } from '@/services/endpoints';
import { textOf } from '@/services/format';
import { Unanswered } from '@/services/http';
import { resetTo } from '@/services/navigation';
import { recordsOf } from '@/services/rows';
import { forgetUserData, sessionKey, setLoginStatus } from '@/services/session';
import { setLast_info, setLast_Logout, store } from '@/services/state';
import type { LoginReply, UserInfo } from '@/services/state/login';
import { readItem, USERINFO } from '@/services/storage';
import { begin } from '@/services/underWay';

/** An account that the user may act as. */
export interface SubAccount {
  UserNo: string;
  Name: string;
}

interface SwitchReply extends LoginReply {
  UserNo?: string;
  MainUserNo?: string;
}

export const GetHomeQieHuanList = async (): Promise<SubAccount[]> =>
  recordsOf(await ask('home/qiehuan.ashx?action=List')).map((row) => ({
    UserNo: textOf(row.UserNo),
    Name: textOf(row.Name),
  }));

const failure = '切换失败';

const refusal = (reply: SwitchReply) => (reply.Msg?.includes('登录成功') ? undefined : (reply.Msg ?? ''));

/**
 * Asks for another account's session. Nothing is submitted: whoever gets no answer tries again. An answer replaces only the
 * session that has asked for it, and not the next one of the same user.
 */
async function askForAccount(path: string, call: Change<SwitchReply>): Promise<SwitchReply | undefined> {
  const session = sessionKey();
  const isOver = () => session !== sessionKey();
  try {
    const reply = await change<SwitchReply>(path, { ...call, body: await getlogin() });
    return isOver() ? undefined : reply;
  } catch (reason) {
    if (!isOver()) showFailure(reason instanceof Unanswered ? undefined : reason, failure);
    return undefined;
  }
}

const GetHomeQieHuan = (UserNo: string) =>
  askForAccount('home/qiehuan.ashx?action=QieHuan', {
    query: { UserNo },
    refusal: (reply) => (reply.app_role ? refusal(reply) : '暂未设置岗位权限，请设置后切换！'),
  });

const GetHomeQieHuanMain = (UserNo: string, MainUserNo: string) =>
  askForAccount('home/qiehuan.ashx?action=QieHuanMain', { query: { UserNo, MainUserNo }, refusal });

/** The session that the switch starts from, as it is stored. */
async function getlogin(): Promise<Fields> {
  const stored = (await readItem<UserInfo>(USERINFO)) ?? store.getState().login;
  const { app_userid, app_companyid, app_groupid, app_token, app_channel, app_role } = stored;
  return { app_userid, app_companyid, app_groupid, app_token, app_code: 'sys', app_channel, app_role };
}

/** The session becomes that of the other account. Nothing that the former one had open stays. */
function takeAccount(reply: SwitchReply): void {
  forgetUserData();
  setLoginStatus(reply);
  resetTo('TabRoutes');
}

/** One switch at a time: whoever has tapped a second account would go on as the first, and not know it. */
const alone = (work: () => Promise<void>) => begin(`account ${sessionKey()}`, work, '正在切换账号，请稍候');

export const switchTo = (account: string) =>
  alone(async () => {
    const reply = await GetHomeQieHuan(account);
    if (!reply) return;
    const { UserNo = '', MainUserNo = '' } = reply;
    store.dispatch(setLast_info({ UserNo, MainUserNo }));
    takeAccount(reply);
  });

export const returnToMain = () =>
  alone(async () => {
    const { UserNo, MainUserNo } = store.getState().Last_info;
    const { app_channel } = store.getState().login;
    const reply = await GetHomeQieHuanMain(UserNo, MainUserNo);
    if (!reply) return;
    unsubscribeChannel(app_channel);
    store.dispatch(setLast_Logout());
    takeAccount(reply);
  });
