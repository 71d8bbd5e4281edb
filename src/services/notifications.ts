import { Linking } from 'react-native';
import { showAlert } from '@/platform/alert';
import {
  askForAlerts,
  mayNotify,
  setBadge,
  showNotification,
  type LocalNotification,
} from '@/platform/notifications';

const iosSetting = {
  sound: 'default1.wav',
  critical: true,
  criticalVolume: 0.9,
  interruptionLevel: 'timeSensitive',
} as const;

/** One question is enough, however many notices come meanwhile. */
let isAsking = false;

/** Shows a notification at once; without the permission it shows where to give it. */
export async function schedulePushNotification(notification: LocalNotification): Promise<void> {
  if (await mayNotify()) return showNotification({ iosSetting, ...notification });
  console.log('未允许通知权限');
  if (isAsking) return;
  isAsking = true;
  const answer = (act?: () => unknown) => () => {
    isAsking = false;
    act?.();
  };
  showAlert('提示', '请先开启通知权限,确保IM消息能够及时通知', [
    { text: '取消', style: 'cancel', onPress: answer() },
    { text: '开启', onPress: answer(() => Linking.openSettings()) },
  ]);
}

/** The number on the app's icon. */
export async function setBadgeCount(count: number): Promise<void> {
  await askForAlerts().catch(() => undefined);
  await setBadge(count);
}
