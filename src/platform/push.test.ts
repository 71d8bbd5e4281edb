/*
 * Tests the push module against a mocked service. Notifications travel through
 * `DeviceEventEmitter`, the names told to the service land in `mockNames`, and a test answers them
 * through `mockReply`. The module is required inside the tests because loading it already looks
 * for the native module and adds its listener. The second test relies on the first having called
 * `startPush`.
 */
import { DeviceEventEmitter, NativeModules, Platform } from 'react-native';

const event = 'NotificationEvent';
const mockNames: { alias?: string; sequence: number }[] = [];
const mockReply: { hear?: (reply: { code: number; sequence: number }) => void } = {};
const mockListen = (heard: () => void) => DeviceEventEmitter.addListener(event, heard);
// The factory runs when the push module is first required, after the constants above are set.
// Methods not listed come back as empty mocks.
jest.mock('jpush-react-native', () => ({
  __esModule: true,
  default: new Proxy(
    {
      addNotificationListener: mockListen,
      addTagAliasListener: (hear: typeof mockReply.hear) => (mockReply.hear = hear),
      setAlias: (name: { alias: string; sequence: number }) => mockNames.push(name),
      deleteAlias: (name: { sequence: number }) => mockNames.push(name),
    },
    { get: (calls, name) => calls[name as keyof typeof calls] ?? jest.fn() },
  ),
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
  // With no listener yet, a push that merely arrived is dropped and must not replace the tapped
  // one.
  DeviceEventEmitter.emit(event, push('notificationArrived'));
  const heard = jest.fn();
  onPush(heard);
  expect(heard.mock.calls).toEqual([[push('notificationOpened')]]);
});

test('a name that comes while the one before is on its way is told again before the phone sleeps', () => {
  jest.useFakeTimers();
  const { setPushAlias } = jest.requireActual<typeof import('./push')>('./push');
  // Starting has already told the service an empty name; cleared, index 0 is this test's own call.
  mockNames.length = 0;
  setPushAlias('T_7');
  // Code 6022 means a retry after 5000 ms, which the 10 seconds below cover; other failures wait
  // 60,000.
  mockReply.hear!({ code: 6022, sequence: mockNames[0].sequence });
  jest.advanceTimersByTime(10_000);
  expect(mockNames.map(({ alias }) => alias)).toEqual(['T_7', 'T_7']);
  jest.useRealTimers();
});
