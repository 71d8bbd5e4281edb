/*
 * Runs the channel hook against a fake message service whose state lives in the variables below.
 * Logging in through the store makes the hook connect and subscribe; the tests then deliver
 * messages to the recorded subscriptions and count the notifications shown. The store and the
 * fake's state carry over from one test to the next, so what a test leaves subscribed or logged in
 * is where the following one starts.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import * as notifications from '@/platform/notifications';
import { setPushAlias } from '@/platform/push';
import { unsubscribeChannel } from '@/services/channel';
import { useConversations } from '@/services/conversations';
import { endSession, setLoginStatus } from '@/services/session';
import { store } from '@/services/state';
import { useChannel } from './useChannel';

/**
 * One shape for the options of several calls; connecting uses just the two callbacks,
 * unsubscribing just the channel.
 */
type Subscription = {
  channel: string;
  onMessage: (message: { content: string; time: number }) => void;
  onSuccess: (reply: object) => void;
  onFailed: (reply: object) => void;
};

/** Like the service, this delivers a message once for every subscription. */
let mockSubscriptions: Subscription[] = [];
/** What the service remembers. */
let mockHistory: { content: string; time: number }[] = [];
/** The next calls that are refused. */
let mockRefused: string[] = [];
/** While the service restores its line it refuses to connect or to disconnect, and what is subscribed then is lost with it. */
let mockIsRestoring = false;
/** Called after each break, too. */
let mockConnected = () => {};
/** Who waits for the network. */
const mockWaiting = new Set<() => void>();

// Jest lifts this call above the imports and lets the factory use outer variables whose names
// begin with "mock". They are read when a call is made, by which time they have their values.
jest.mock('@/platform/pubsub', () => {
  // Looks at the head of the queue alone and removes it on a match. With connect and subscribe
  // queued, the first connect fails, the second passes, and the subscribe after it fails.
  const isRefused = (call: string) => mockRefused[0] === call && !!mockRefused.shift();
  return {
    createPubsub: () => ({
      connect({ onSuccess, onFailed }: Subscription) {
        // Returns before anything is touched: the old subscriptions and the old success callback
        // stay as they were.
        if (mockIsRestoring || isRefused('connect')) return onFailed({ code: 408 });
        // A new connection starts with no subscriptions, so the code under test has to subscribe
        // again.
        mockSubscriptions = [];
        // Kept so that a test can report success once more, as after a break, without a new
        // connect call.
        mockConnected = () => onSuccess({ code: 200 });
        mockConnected();
      },
      // While the line is being restored the left side is true and the list is left alone.
      disconnect: () => mockIsRestoring || (mockSubscriptions = []),
      pubsub: {
        subscribe(options: Subscription) {
          if (isRefused('subscribe')) return options.onFailed({ code: 500 });
          mockSubscriptions.push(options);
          options.onSuccess({ code: 200 });
        },
        // Answers with the same history whichever channel is asked for.
        history: ({ onSuccess }: { onSuccess: (reply: object) => void }) =>
          onSuccess({ code: 200, content: { messages: mockHistory } }),
        unsubscribe: ({ channel }: Subscription) =>
          (mockSubscriptions = mockSubscriptions.filter((other) => other.channel !== channel)),
      },
    }),
  };
});
jest.mock('@/platform/network', () => ({
  onNetworkBack: (heard: () => void) => {
    // Waiters stay in the set until they call the function returned here, so a test can wake
    // whoever is still waiting.
    mockWaiting.add(heard);
    return () => mockWaiting.delete(heard);
  },
}));
// Registering hands back a function, because the hook calls it when it cleans up.
jest.mock('@/platform/push', () => ({ setPushAlias: jest.fn(), onPush: () => () => undefined }));
jest.mock('@/platform/notifications', () => ({
  getBadge: jest.fn(async () => 0),
  setBadge: jest.fn(async () => undefined),
  mayNotify: async () => true,
  showNotification: jest.fn(async () => undefined),
  clearNotifications: async () => undefined,
  onNotificationPressed: () => () => undefined,
}));

/**
 * Waits 20 real milliseconds inside act, so that chained promises and the renders they cause are
 * done before a test looks at the result.
 */
const settled = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 20)));

async function goOnAs(app_channel: string) {
  act(() => setLoginStatus({ app_channel, app_role: '业务' }));
  await settled();
}

async function receive(channel: string) {
  const content = JSON.stringify({ Type: 'Msg', getmsg: 'undefined', content: '通知', username: '' });
  // Duplicates are kept on purpose: a channel subscribed twice would show two notifications and
  // fail the counts below.
  const heard = mockSubscriptions.filter((subscription) => subscription.channel === channel);
  heard.forEach(({ onMessage }) => onMessage({ content, time: 0 }));
  await settled();
}

const shown = jest.mocked(notifications.showNotification);

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

beforeEach(() => {
  shown.mockClear();
  // The hook is mounted anew for each test, with whatever user the store still holds.
  renderHook(useChannel, { wrapper });
});

test('a notice for the main account shows once, during an account switch and after it', async () => {
  await goOnAs('company_1');
  // Moving to the second account must leave the first one's channel subscribed exactly once: none
  // would give a count of 0, two a count of 2.
  await goOnAs('company_2');
  await receive('company_1');
  expect(shown).toHaveBeenCalledTimes(1);
  unsubscribeChannel('company_2');
  await goOnAs('company_1');
  await receive('company_1');
  await receive('company_2');
  // One notice from before and one for company_1 now. The message for company_2 finds no
  // subscription any more and adds nothing.
  expect(shown).toHaveBeenCalledTimes(2);
});

test('the end of the session ends its notices, its pushes and the number on the icon', async () => {
  await goOnAs('company_1');
  act(endSession);
  await receive('company_1');
  expect(mockSubscriptions).toEqual([]);
  expect(shown).not.toHaveBeenCalled();
  expect(setPushAlias).toHaveBeenLastCalledWith('');
  expect(notifications.setBadge).toHaveBeenLastCalledWith(0);
});

test('a refused connection and a refused subscription are asked for again once the network is back', async () => {
  mockRefused = ['connect', 'subscribe'];
  await goOnAs('company_3');
  // Round one finds the connection refused; waking the waiters connects but has the subscription
  // refused. Round two finds the list still empty, and waking them again succeeds.
  for (let refusals = 0; refusals < 2; refusals++) {
    expect(mockSubscriptions).toEqual([]);
    // Copied first, since a waiter may add or remove entries while it runs, and a set would also
    // visit those added meanwhile.
    act(() => [...mockWaiting].forEach((again) => again()));
    await settled();
  }
  await receive('company_3');
  expect(shown).toHaveBeenCalledTimes(1);
});

test('whoever logs in while the service restores its line hears his notices once that stands', async () => {
  await goOnAs('company_7');
  mockIsRestoring = true;
  await goOnAs('company_8');
  mockIsRestoring = false;
  act(() => [...mockWaiting].forEach((again) => again()));
  await settled();
  await receive('company_8');
  expect(shown).toHaveBeenCalledTimes(1);
});

test('a channel that was open is subscribed again, after a pause, when the server refuses it', async () => {
  await goOnAs('company_5');
  // Emptying the list stands for the server having dropped the subscriptions; the one taken out is
  // then told of its failure by hand.
  const open = mockSubscriptions.splice(0).find(({ channel }) => channel === 'company_5')!;
  open.onFailed({ code: 502 });
  await settled();
  // Still empty after the wait: the new attempt must not follow at once.
  expect(mockSubscriptions).toEqual([]);
  act(() => [...mockWaiting].forEach((again) => again()));
  await settled();
  await receive('company_5');
  expect(shown).toHaveBeenCalledTimes(1);
});

test("after a break, the notices on the icon don't pass for approvals", async () => {
  await goOnAs('company_6');
  // The icon shows 3 when the subscriptions report success a second time, yet the count of
  // approvals has to stay 0.
  jest.mocked(notifications.getBadge).mockResolvedValue(3);
  mockSubscriptions.forEach(({ onSuccess }) => onSuccess({ code: 200 }));
  await settled();
  expect(store.getState().HomeImCount).toBe(0);
});

test('chats are kept wherever the user is, also those that came while the network was gone', async () => {
  const chat = (text: string, time: number) => ({
    content: JSON.stringify({ TypeIM: '0', id: '9', username: '王敏', content: text }),
    time,
  });
  await goOnAs('company_4');
  act(() => mockSubscriptions.forEach(({ onMessage }) => onMessage(chat('一', 1))));
  // The first chat is in the history too, with the same time and text, and must not appear twice.
  mockHistory = [chat('一', 1), chat('二', 2)];
  act(() => [...mockWaiting].forEach((again) => again()));
  await settled();
  // The conversations are first read here, after the chats came in, so they must have been kept
  // without a page showing them.
  const { result } = renderHook(useConversations, { wrapper });
  const texts = () => result.current.talks.company_9?.map(({ content }) => content);
  expect(texts()).toEqual(['一', '二']);
  mockHistory.push(chat('又', 2.5));
  // Success is reported again without waking the network's waiters; this alone has to fetch the
  // chat added to the history.
  act(() => mockConnected());
  await settled();
  expect(texts()).toEqual(['一', '二', '又']);

  // The phone has room for one more message only.
  jest.spyOn(AsyncStorage, 'setItem').mockImplementation(async (key, text) => {
    // A text of more than 100 characters is refused, so storing has to be tried again with less
    // until it fits.
    if (text.length > 100) throw new Error('full');
    kept.set(key, text);
  });
  // Declared after the mock that uses it, which works because the mock's body runs later, when
  // something is stored.
  const kept = new Map<string, string>();
  act(() => mockSubscriptions.forEach(({ onMessage }) => onMessage(chat('三', 3))));
  await settled();
  expect(texts()).toEqual(['一', '二', '又', '三']);
  // In memory all four chats remain; storage holds just the newest.
  expect(JSON.parse(kept.get('IMMessages_4')!).company_9).toMatchObject([{ content: '三' }]);
});
