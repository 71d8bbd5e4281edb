import { Platform } from 'react-native';
import notifee from 'react-native-notify-kit';
import { askToNotify, mayNotify, onNotificationPressed } from './notifications';

const permission = (authorizationStatus: number) => ({ authorizationStatus }) as never;

/** As Android 13 does: it pauses the app, and answers only the last one who has asked. */
function asksLikeAndroid() {
  let answer = (_: never) => {};
  jest
    .mocked(notifee.requestPermission)
    .mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  return (status: number) => answer(permission(status));
}

beforeEach(() => void jest.mocked(notifee.requestPermission).mockReset());

test('the permission to notify is asked for once, and each notice learns the answer', async () => {
  const known = jest.spyOn(notifee, 'getNotificationSettings').mockResolvedValue(permission(-1));
  const answer = asksLikeAndroid();
  const asked = [mayNotify(), mayNotify()];
  await new Promise(process.nextTick);
  answer(1);
  expect(await Promise.all(asked)).toEqual([true, true]);
  expect(notifee.requestPermission).toHaveBeenCalledTimes(1);
  if (Platform.OS !== 'android') return;

  known.mockResolvedValue(permission(0));
  expect(await mayNotify()).toBe(false);
  expect(notifee.requestPermission).toHaveBeenCalledTimes(1);
  // The user asks for it himself.
  void askToNotify();
  await new Promise(process.nextTick);
  expect(notifee.requestPermission).toHaveBeenCalledTimes(2);
});

test('the notice that has started the app opens its page once, also where Android has ended the app since', async () => {
  const start = { notification: { id: 'n1', data: { Type: 'ShenHe' } } };
  notifee.getInitialNotification = async () => start as never;
  const heard = jest.fn();
  for (let launch = 0; launch < 2; launch++) {
    let listen = onNotificationPressed;
    jest.isolateModules(() => {
      if (launch)
        listen =
          jest.requireActual<typeof import('./notifications')>('./notifications').onNotificationPressed;
    });
    listen(heard);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
  expect(heard.mock.calls).toEqual([[start.notification.data]]);
});
