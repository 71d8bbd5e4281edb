import { Platform } from 'react-native';
import notifee, {
  AndroidBadgeIconType,
  AndroidCategory,
  AndroidDefaults,
  AndroidImportance,
  AndroidVisibility,
  AuthorizationStatus,
  EventType,
  type Event,
  type NotificationAndroid,
  type NotificationIOS,
} from 'react-native-notify-kit';
import { askSystem } from './askSystem';
import { keyValue } from './keyValue';
import { setPushBadge } from './push';

export interface LocalNotification {
  title: string;
  body: string;
  /** Handed back when the notification is pressed. */
  data?: Record<string, string>;
  badgeCount?: number;
  iosSetting?: NotificationIOS;
  androidSetting?: Pick<NotificationAndroid, 'largeIcon'>;
}

let question: ReturnType<typeof notifee.requestPermission> | undefined;

/** Always asks for the permission to notify. However many notices want it, the user is asked once. */
export const askToNotify = () =>
  (question ??= askSystem(() => notifee.requestPermission({ alert: true, sound: true }))
    .then((answer) => answer ?? notifee.getNotificationSettings())
    .finally(() => (question = undefined)));

/** Asks for the permission to notify where nobody has; false when the user has refused it. */
export async function mayNotify(): Promise<boolean> {
  // Android pauses the app for a question, also for one that has long been answered.
  const known = Platform.OS === 'android' ? await notifee.getNotificationSettings() : undefined;
  const isAnswered = known && known.authorizationStatus !== AuthorizationStatus.NOT_DETERMINED;
  const { authorizationStatus } = isAnswered ? known : await askToNotify();
  return authorizationStatus !== AuthorizationStatus.DENIED;
}

/** Whether notifications may show and sound as things stand; quiet ones don't count. */
export async function isNotifying(): Promise<boolean> {
  const { authorizationStatus } = await notifee.getNotificationSettings();
  return authorizationStatus === AuthorizationStatus.AUTHORIZED;
}

/** On iOS alerts that come quietly at first, and critical ones, are a permission of their own. */
export async function askForAlerts(): Promise<void> {
  if (Platform.OS === 'android') await mayNotify();
  else await notifee.requestPermission({ provisional: true, criticalAlert: true });
}

export const showNotification = (notification: LocalNotification): Promise<void> =>
  Platform.OS === 'ios' ? showOnIos(notification) : showOnAndroid(notification);

async function showOnIos({ title, body, data, badgeCount, iosSetting }: LocalNotification) {
  // A build without Apple's leave for critical alerts may be refused them, but it notifies.
  await askForAlerts().catch(() => undefined);
  const { authorizationStatus } = await notifee.getNotificationSettings();
  if (authorizationStatus < AuthorizationStatus.AUTHORIZED)
    return console.log('User has notification permissions disabled');
  await notifee.displayNotification({ title, body, data, ios: iosSetting });
  if (badgeCount !== undefined) await setBadge(badgeCount);
}

async function showOnAndroid({ title, body, data, badgeCount, androidSetting }: LocalNotification) {
  const channelId = await notifee.createChannel({
    id: 'default',
    name: 'IM接收',
    badge: true,
    importance: AndroidImportance.HIGH,
    sound: 'default1',
    vibration: true,
    vibrationPattern: [300, 500],
  });
  await notifee.displayNotification({
    title,
    body,
    data,
    android: {
      ...androidSetting,
      channelId,
      smallIcon: 'ic_small_icon',
      badgeIconType: AndroidBadgeIconType.SMALL,
      groupSummary: true,
      pressAction: { id: 'default' },
      fullScreenAction: { id: 'default' },
      category: AndroidCategory.CALL,
      defaults: [AndroidDefaults.LIGHTS],
      lightUpScreen: true,
      visibility: AndroidVisibility.PUBLIC,
      importance: AndroidImportance.HIGH,
      color: '#0066ff',
      sound: 'default1',
      ...(badgeCount !== undefined && { badgeCount }),
    },
  });
  androidBadge = badgeCount ?? androidBadge;
}

/** Android doesn't tell which number the app's icon shows. */
let androidBadge = 0;

export const getBadge = async (): Promise<number> =>
  Platform.OS === 'ios' ? notifee.getBadgeCount() : androidBadge;

export async function setBadge(count: number): Promise<void> {
  androidBadge = count;
  setPushBadge(count);
  await notifee.setBadgeCount(count);
}

export const clearNotifications = (): Promise<void> => notifee.cancelAllNotifications();

let pressed: ((data: unknown) => void) | undefined;

const hear = async ({ type, detail }: Event) => {
  if (type === EventType.PRESS) pressed?.(detail.notification?.data);
};
// Presses while the app is in the background; they may come before its first screen.
notifee.onBackgroundEvent(hear);

let startHeard = false;

/** Android tells of it again when it has ended the app, and the user comes back to it. */
const lastStart = 'startNotification';

async function hearStart(listener: (data: unknown) => void) {
  const start = await notifee.getInitialNotification();
  if (!start) return;
  const id = start.notification.id ?? '';
  const heard = (await keyValue.get(lastStart))?.split(' ') ?? [];
  if (id && heard.includes(id)) return;
  listener(start.notification.data);
  if (id) await keyValue.set(lastStart, [id, ...heard].slice(0, 50).join(' '));
}

/** Tells of each pressed notification, the one that started the app included. */
export function onNotificationPressed(listener: (data: unknown) => void): () => void {
  pressed = listener;
  const stop = notifee.onForegroundEvent(hear);
  if (!startHeard) void hearStart(listener);
  startHeard = true;
  return () => {
    stop();
    pressed = undefined;
  };
}
