import { fetch } from 'expo/fetch';
import { Platform } from 'react-native';
import { erpChannels } from './erpChannels';
import { eventStream } from './eventStream';

jest.mock('expo/fetch', () => ({ fetch: jest.fn() }));

/** A line that says what it is told to, and nothing of its own death. */
function openLine() {
  const say: ((part: { done: false; value: Uint8Array }) => void)[] = [];
  jest.mocked(fetch).mockImplementation((async (_: string, { signal }: { signal: AbortSignal }) => ({
    ok: true,
    body: {
      getReader: () => ({
        read: () =>
          new Promise((resolve, reject) => {
            say.push(resolve);
            signal.addEventListener('abort', () => reject(new Error('aborted')));
          }),
      }),
    },
  })) as never);
  return (text: string) => say.pop()!({ done: false, value: new TextEncoder().encode(text) });
}

test('a line that says nothing any more, not even that it lives, is opened anew', async () => {
  jest.useFakeTimers();
  const say = openLine();
  const on = { open: jest.fn(), data: jest.fn(), refused: jest.fn() };
  const stop = eventStream(async () => ({ address: 'http://erp/', headers: {} })).listen('me', on);
  await jest.advanceTimersByTimeAsync(60_000);
  say(': alive\n');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(on.open).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(on.open).toHaveBeenCalledTimes(2);
  say('data: 你好\n');
  await jest.advanceTimersByTimeAsync(0);
  expect(on.data).toHaveBeenCalledWith('你好');
  stop();
  await jest.advanceTimersByTimeAsync(300_000);
  expect(on.open).toHaveBeenCalledTimes(2);
});

test('Android sends a message once', async () => {
  jest.mocked(fetch).mockResolvedValue({ ok: true, json: async () => ({}) } as never);
  const { pubsub } = erpChannels(eventStream(async () => ({ address: 'http://erp/', headers: {} })));
  await new Promise((onSuccess, onFailed) =>
    pubsub.publish({ channel: 'me_2', message: '你好', onSuccess, onFailed }),
  );
  const [, request] = jest.mocked(fetch).mock.lastCall!;
  expect(new Headers(request?.headers).has('Sent-Once')).toBe(Platform.OS === 'android');
});
