import { DeviceEventEmitter, NativeModules, Platform } from 'react-native';

const event = 'NotificationEvent';
const mockListen = (heard: () => void) => DeviceEventEmitter.addListener(event, heard);
jest.mock('jpush-react-native', () => ({
  __esModule: true,
  default: new Proxy({}, { get: (_, name) => (name === 'addNotificationListener' ? mockListen : jest.fn()) }),
}));
jest.mock('jcore-react-native', () => ({ __esModule: true, default: { setAuth: jest.fn() } }));

const push = (notificationEventType: string) => ({ notificationEventType, extras: { BillID: '7' } });

test('the push whose tap has started the app is told, whatever comes before somebody listens', () => {
  // On iOS it waits in the module, on Android it comes by itself.
  const queue = [push('notificationOpened')];
  const give = () => queue.length && DeviceEventEmitter.emit(event, queue.shift());
  NativeModules.JPushModule = { loadJS: Platform.OS === 'ios' ? give : undefined };
  const { startPush, onPush } = jest.requireActual<typeof import('./push')>('./push');
  if (Platform.OS === 'android') give();
  startPush();
  DeviceEventEmitter.emit(event, push('notificationArrived'));
  const heard = jest.fn();
  onPush(heard);
  expect(heard.mock.calls).toEqual([[push('notificationOpened')]]);
});
