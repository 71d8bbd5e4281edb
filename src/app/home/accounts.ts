import { ask, change, showFailure, type Change } from '@/services/ask';
import { unsubscribeChannel } from '@/services/channel';
import type { Fields } from '@/services/endpoints';
import { textOf } from '@/services/format';
import { Unanswered } from '@/services/http';
import { resetTo } from '@/services/navigation';
import { recordsOf } from '@/services/rows';
import { forgetUserData, setLoginStatus } from '@/services/session';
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

/** Nothing is submitted: whoever gets no answer tries again. */
const goOn = (path: string, call: Change<SwitchReply>) =>
  change<SwitchReply>(path, call).catch((reason) =>
    showFailure(reason instanceof Unanswered ? undefined : reason, failure),
  );

const GetHomeQieHuan = async (UserNo: string) =>
  goOn('home/qiehuan.ashx?action=QieHuan', {
    query: { UserNo },
    body: await getlogin(),
    refusal: (reply) => (reply.app_role ? refusal(reply) : '暂未设置岗位权限，请设置后切换！'),
  });

const GetHomeQieHuanMain = async (UserNo: string, MainUserNo: string) =>
  goOn('home/qiehuan.ashx?action=QieHuanMain', {
    query: { UserNo, MainUserNo },
    body: await getlogin(),
    refusal,
  });

/** The session that the switch starts from, as it is stored. */
async function getlogin(): Promise<Fields> {
  const stored = (await readItem<UserInfo>(USERINFO)) ?? store.getState().login;
  const { app_userid, app_companyid, app_groupid, app_token, app_channel, app_role } = stored;
  return { app_userid, app_companyid, app_groupid, app_token, app_code: 'sys', app_channel, app_role };
}

/** Nothing that the former account had open stays. */
function goOnAs(reply: SwitchReply): void {
  forgetUserData();
  setLoginStatus(reply);
  resetTo('TabRoutes');
}

/** One switch at a time: whoever has tapped a second account would go on as the first, and not know it. */
const alone = (goOver: () => Promise<void>) => begin('account', goOver, '正在切换账号，请稍候');

export const switchTo = (account: string) => alone(() => goInto(account));
export const returnToMain = () => alone(goBack);

async function goInto(account: string): Promise<void> {
  const reply = await GetHomeQieHuan(account);
  if (!reply) return;
  const { UserNo = '', MainUserNo = '' } = reply;
  store.dispatch(setLast_info({ UserNo, MainUserNo }));
  goOnAs(reply);
}

async function goBack(): Promise<void> {
  const { UserNo, MainUserNo } = store.getState().Last_info;
  const { app_channel } = store.getState().login;
  const reply = await GetHomeQieHuanMain(UserNo, MainUserNo);
  if (!reply) return;
  unsubscribeChannel(app_channel);
  store.dispatch(setLast_Logout());
  goOnAs(reply);
}
