import { getBadge, setBadge } from '@/platform/notifications';
import type { Envelope } from '@/platform/pubsub';
import type { PushEvent } from '@/platform/push';
import { getShenHeCount, GetSH_Counts, isIMTypeReception, sumOfCounts } from './approvalCounts';
import { GetList_ShenHe, onSubscribe } from './channel';
import { AppLogo } from './constants';
import { answerToEnquiry, wordsOf } from './conversations';
import { documentMoves } from './endpoints';
import { AppEvents } from './events';
import { textOf } from './format';
import { isInside, openAbove, openStackPage, pageInFront, type StackPage } from './navigation';
import { schedulePushNotification, setBadgeCount } from './notifications';
import { setHomeImCount, store } from './state';
import { readItem, setItem_Ls, ShenHeInfoList } from './storage';

/** What a pressed notification or an opened push is about. */
export type NotificationData = {
  Type: '' | 'ShenHe' | 'TongZhi';
  BillID: string;
  /** An approval's kind, by its path. */
  BillPage?: string;
};

/** Anybody may write to a channel, so what arrives may be anything. */
function fieldsOf(value: unknown): Record<string, unknown> {
  return typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};
}

function parse(content: string): Record<string, unknown> {
  try {
    return fieldsOf(JSON.parse(content));
  } catch {
    return {};
  }
}

/** The notice that a channel message brings; chats and the like bring none. */
export function readNotice(message: string) {
  const { Type, TypeIM, getmsg, content, MsgText_IM, username, BillID, BillPage } = parse(message);
  if (Type === undefined && TypeIM === undefined && content) {
    return {
      title: answerToEnquiry,
      body: textOf(content),
      data: { Type: '', BillID: '' } as NotificationData,
    };
  }
  if (Type !== 'Msg') return undefined;
  const title = textOf(username);
  if (getmsg !== 'undefined') {
    const data: NotificationData = { Type: 'ShenHe', BillID: textOf(BillID), BillPage: textOf(BillPage) };
    return { title, body: textOf(MsgText_IM), data };
  }
  const whole = textOf(content);
  const arrival = whole.includes('到货通知') || whole.includes('入库提醒');
  const data: NotificationData = { Type: arrival ? 'TongZhi' : '', BillID: textOf(BillID) };
  return { title, body: wordsOf(whole), data };
}

async function showNotice({ content }: Envelope): Promise<void> {
  AppEvents.emit('Noticed', undefined);
  const notice = readNotice(content);
  if (!notice) return;
  const badgeCount = (await getBadge()) + 1;
  schedulePushNotification({ ...notice, badgeCount, androidSetting: { largeIcon: AppLogo } });
  if (notice.data.Type !== 'ShenHe') return;
  setShenHeList().catch(() => undefined);
  showPendingApprovals().catch(() => undefined);
}

/** Tells of an approval that a colleague presses for. The other messages are none of its business. */
export function showPing({ content }: Envelope): void {
  const { TypeIM, ShenHe_State, username } = parse(content);
  if (!isIMTypeReception(String(TypeIM))) return;
  if (String(ShenHe_State) === '1') setShenHeList().catch(() => undefined);
  schedulePushNotification({
    title: textOf(username),
    body: '您有一条新的审核消息，请注意查看。',
    androidSetting: { largeIcon: AppLogo },
  });
  const isNewest = count();
  getShenHeCount((sum) => void (isNewest() && store.dispatch(setHomeImCount(sum))));
}

let [counted, shown] = [0, 0];
/** For a count that is on its way: whether no later one has been shown. */
function count(): () => boolean {
  const own = ++counted;
  return () => own > shown && !!(shown = own);
}

/** Shows how many approvals wait, on the app's icon and on the home header. */
export async function showPendingApprovals(): Promise<void> {
  const isNewest = count();
  const sum = sumOfCounts(await GetSH_Counts());
  if (!isNewest()) return;
  setBadgeCount(sum);
  store.dispatch(setHomeImCount(sum));
}

/** Turns the messages of a channel into notifications. */
export function processMessage(channel: string): void {
  onSubscribe({ channel, MessageCallback: showNotice });
  void showBadge();
}

/** The icon's number, which counts notices too, stands in at the start until the server has counted. */
async function showBadge(): Promise<void> {
  const count = await getBadge();
  if (!store.getState().HomeImCount) store.dispatch(setHomeImCount(count));
}

/** The page that a notification is about. */
export async function pageOf(notification: unknown): Promise<StackPage | undefined> {
  const { Type, BillID, BillPage } = fieldsOf(notification);
  if (Type === 'TongZhi') return { name: 'SignGoods' };
  if (Type !== 'ShenHe' || !BillID || !BillPage) return undefined;
  const { approvalOf } = await import('./approvalTypes');
  const type = approvalOf(textOf(BillPage));
  return type && { name: 'ShenHePageDetail', params: { title: type.name, BillPage: type.BillPage } };
}

export async function processmsg(notification: unknown): Promise<void> {
  const page = await pageOf(notification);
  if (!page) return;
  if (!isInside()) return openStackPage(page);
  if (await isInFront(page)) documentMoves.forEach((path) => AppEvents.emit('Written', path));
  // The page in front stays as it is: somebody may be about to tap there.
  else openAbove(page);
}

/** Whether the user has the same subject before him: that is read anew. */
async function isInFront({ name, params }: StackPage): Promise<boolean> {
  const { approvalOf } = await import('./approvalTypes');
  const subjectOf = (fields: unknown) => approvalOf(textOf(fieldsOf(fields).BillPage));
  const front = pageInFront();
  return front?.name === name && subjectOf(front.params) === subjectOf(params);
}

export async function processPush({ notificationEventType, badge, extras }: PushEvent): Promise<void> {
  if (notificationEventType === 'notificationArrived') {
    AppEvents.emit('Noticed', undefined);
    await setBadge(await getBadge());
  }
  if (notificationEventType !== 'notificationOpened') return;
  await processmsg(extras);
  await setBadge(Math.max(0, (Number(badge) || 0) - 1));
}

/** The approval messages last fetched; null when there are none yet. */
export const getShenHeList = () => readItem<unknown[]>(ShenHeInfoList);

/** Fetches the approval messages anew. */
export async function setShenHeList(): Promise<unknown[] | null> {
  const reply = await GetList_ShenHe();
  if (!Array.isArray(reply)) return getShenHeList();
  // What a full phone can't keep is shown all the same.
  await setItem_Ls(ShenHeInfoList, reply).catch(() => undefined);
  return reply;
}
