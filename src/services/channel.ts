import { createPubsub, type Envelope, type ServiceReply } from '@/platform/pubsub';
import { sessionRequest } from '@/platform/sessionCookie';
import { ask, formOf } from './ask';
import { textOf } from './format';
import { erpServer, LoginCookie } from './http';
import { rowsOf } from './rows';
import { settings } from './settings';
import { store } from './state';
import { whenBack } from './whenBack';

/** Every user has a channel; whoever wants to reach a user publishes to it. */
export const goEasy = createPubsub({
  host: settings.channelHost,
  appkey: settings.channelKey,
  erp: async () => {
    const { headers } = sessionRequest(await LoginCookie());
    return { address: erpServer(), headers };
  },
});
export const { pubsub } = goEasy;

type MessageCallback = (message: Envelope) => void;

interface Subscription {
  listeners: Set<MessageCallback>;
  /** Told whenever the channel is open, also after a break. */
  openings: Set<(reply: ServiceReply) => void>;
  /** The service's latest consent, while it holds. */
  consent?: ServiceReply;
  /** What asks for it, or has asked; absent while unsubscribed. */
  asking?: Promise<void>;
}

/** The service delivers a channel once, however many listen to it. */
const subscriptions = new Map<string, Subscription>();

const unheeded = { onSuccess: () => {}, onFailed: () => {} };

const firstPause = 2000;
const longestPause = 5 * 60_000;

const pauseFor = (time: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      stop();
      resolve();
    };
    const timer = setTimeout(end, time);
    const stop = whenBack(end);
  });

/** Tries with growing pauses, as long as it is wanted. */
async function persist(attempt: () => Promise<unknown>, isWanted: () => boolean, longest = longestPause) {
  let pause = firstPause;
  do {
    try {
      await attempt();
      return;
    } catch {
      await pauseFor(pause);
      pause = Math.min(2 * pause, longest);
    }
  } while (isWanted());
}

interface Connection {
  id: string;
  /** Settles once it stands, or isn't wanted any more. What is subscribed before that belongs to the one before it. */
  opened?: Promise<void>;
}

let connection: Connection | undefined;

export function connectGoEasy({ id }: { id: string }): void {
  if (!id || id === connection?.id) return;
  if (connection) goEasy.disconnect(unheeded);
  const own: Connection = { id };
  connection = own;
  const isWanted = () => connection === own;
  let stands = false;
  const connect = () =>
    new Promise<ServiceReply>((onSuccess, onFailed) =>
      goEasy.connect({
        id,
        onFailed,
        onSuccess(reply) {
          // After a break the service opens the channels by itself, and tells of the connection alone.
          if (stands && isWanted())
            subscriptions.forEach(
              ({ consent, openings }) => consent && openings.forEach((tell) => tell(consent)),
            );
          stands = true;
          onSuccess(reply);
        },
      }),
    ).catch((failure) => {
      // The service (goeasy 2.14.9) takes a refused connection for a standing one.
      if (isWanted()) goEasy.disconnect(unheeded);
      throw failure;
    });
  // While the service restores an earlier line it refuses at once, without asking its server.
  own.opened = persist(connect, isWanted, 8000);
  const forgotten = [...subscriptions].filter(([, { asking }]) => asking);
  forgotten.forEach(([channel, subscription]) => subscribe(channel, subscription));
}

function subscribe(channel: string, subscription: Subscription): void {
  const isWanted = () => subscription.asking === asking;
  const onMessage = (message: Envelope) => subscription.listeners.forEach((listener) => listener(message));
  const attempt = async () => {
    // In a browser the server knows the user by the page's cookies: they must be there first.
    sessionRequest(await LoginCookie());
    await connection?.opened;
    if (!isWanted()) return;
    await new Promise<ServiceReply>((onSuccess, onFailed) =>
      pubsub.subscribe({
        channel,
        onMessage,
        onSuccess(reply) {
          onSuccess(reply);
          if (!isWanted()) return;
          subscription.consent = reply;
          subscription.openings.forEach((tell) => tell(reply));
        },
        onFailed(failure) {
          onFailed(failure);
          // It was open, and the server has taken it back: while that starts anew, say.
          if (!isWanted() || !subscription.consent) return;
          subscription.consent = undefined;
          void pauseFor(firstPause).then(() => isWanted() && subscribe(channel, subscription));
        },
      }),
    ).catch((failure: ServiceReply) => {
      console.log(`Channel订阅失败, 错误编码：${failure.code} 错误信息：${failure.content}`);
      throw failure;
    });
  };
  const asking = (subscription.asking = persist(attempt, isWanted));
}

/** Subscribes a channel unless it is; its listeners hear its messages again. */
export function subscribeChannel(channel: string): Subscription {
  const subscription = subscriptions.get(channel) ?? { listeners: new Set(), openings: new Set() };
  subscriptions.set(channel, subscription);
  if (!subscription.asking) subscribe(channel, subscription);
  return subscription;
}

/** No more messages of this channel until it is subscribed again. */
export function unsubscribeChannel(channel: string): void {
  const subscription = subscriptions.get(channel);
  if (!subscription?.asking) return;
  subscription.asking = undefined;
  subscription.consent = undefined;
  pubsub.unsubscribe({ channel, ...unheeded });
}

/** Hears a channel, and whenever it opens, until the returned function is called. */
export function onSubscribe(options: {
  channel: string;
  MessageCallback: MessageCallback;
  SuccessCallback?: (reply: ServiceReply) => void;
}): () => void {
  const { channel, MessageCallback, SuccessCallback = unheeded.onSuccess } = options;
  // Not every account has one.
  if (!channel) return () => undefined;
  const { listeners, openings, consent } = subscribeChannel(channel);
  listeners.add(MessageCallback);
  openings.add(SuccessCallback);
  if (consent) SuccessCallback(consent);
  return () => {
    listeners.delete(MessageCallback);
    openings.delete(SuccessCallback);
  };
}

/** The id at the end of a user's channel. */
export const userOf = (channel: string): string => channel.split('_')[1] ?? '';

/** The channel of a colleague: it differs from the user's own in the id at the end. */
export const colleague = (ownChannel: string, id: string): string => `${ownChannel.split('_')[0]}_${id}`;

export const sendToColleague = (ownChannel: string, id: string, message: string): void =>
  pubsub.publish({ channel: colleague(ownChannel, id), message, ...unheeded });

/** Ends every subscription and the connection. */
export function leaveChannels(): void {
  subscriptions.forEach(({ listeners, openings }, channel) => {
    listeners.clear();
    openings.clear();
    unsubscribeChannel(channel);
  });
  subscriptions.clear();
  if (connection) goEasy.disconnect(unheeded);
  connection = undefined;
}

export interface ImContact {
  id: string;
  Name: string;
  channel: string;
}

/** The user's colleagues. Some come without their channel, others without their id, which ends it. */
export async function GetImList(): Promise<{ rows: ImContact[] }> {
  const reply = await ask('im/im.ashx?action=List', { body: formOf() });
  const { app_channel } = store.getState().login;
  const rows = rowsOf(reply).map((row) => {
    const id = textOf(row.id) || userOf(textOf(row.channel));
    return { id, Name: textOf(row.Name), channel: textOf(row.channel) || colleague(app_channel, id) };
  });
  return { rows };
}

/** The approval messages that the server keeps for the user. */
export const GetList_ShenHe = () => ask('im/im.ashx?action=List_ShenHe');
