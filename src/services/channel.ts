import { createPubsub, type Envelope, type ServiceReply } from '@/platform/pubsub';
import { sessionRequest } from '@/platform/sessionCookie';
import { ApiNext, formEncode, GlobalApiParams } from './endpoints';
import { LoginCookie, multipart, post } from './http';
import { settings } from './settings';

/** Every user has a channel; whoever wants to reach a user publishes to it. */
export const goEasy = createPubsub({ host: settings.channelHost, appkey: settings.channelKey });
export const { pubsub } = goEasy;

type MessageCallback = (message: Envelope) => void;

interface Subscription {
  listeners: Set<MessageCallback>;
  /** Settles with the service's answer, or with nothing when it has refused; absent while unsubscribed. */
  answer?: Promise<ServiceReply | undefined>;
}

/** The service delivers a channel once, however many listen to it. */
const subscriptions = new Map<string, Subscription>();

const unheeded = { onSuccess: () => {}, onFailed: () => {} };

let identity = '';

export function connectGoEasy({ id }: { id: string }): void {
  if (!id || id === identity) return;
  if (identity) goEasy.disconnect(unheeded);
  identity = id;
  goEasy.connect({ id, ...unheeded });
  const forgotten = [...subscriptions].filter(([, { answer }]) => answer);
  forgotten.forEach(([channel, subscription]) => ask(channel, subscription));
}

function ask(channel: string, subscription: Subscription): void {
  const subscribe = () =>
    new Promise<ServiceReply>((onSuccess, onFailed) => {
      if (subscription.answer !== answer) return;
      const onMessage = (message: Envelope) =>
        subscription.listeners.forEach((listener) => listener(message));
      pubsub.subscribe({ channel, onMessage, onSuccess, onFailed });
    });
  // In a browser the server knows the user by the page's cookies: they must be there first.
  const answer = LoginCookie()
    .then(sessionRequest)
    .then(subscribe)
    .catch(({ code, content }: ServiceReply) => {
      console.log(`Channel订阅失败, 错误编码：${code} 错误信息：${content}`);
      if (subscription.answer === answer) subscription.answer = undefined;
      return undefined;
    });
  subscription.answer = answer;
}

/** Subscribes a channel unless it is; its listeners hear its messages again. */
export function subscribeChannel(channel: string): Subscription {
  const subscription = subscriptions.get(channel) ?? { listeners: new Set() };
  subscriptions.set(channel, subscription);
  if (!subscription.answer) ask(channel, subscription);
  return subscription;
}

/** No more messages of this channel until it is subscribed again. */
export function unsubscribeChannel(channel: string): void {
  const subscription = subscriptions.get(channel);
  if (!subscription?.answer) return;
  subscription.answer = undefined;
  pubsub.unsubscribe({ channel, ...unheeded });
}

/** Hears a channel until the returned function is called. */
export function onSubscribe(options: {
  channel: string;
  MessageCallback: MessageCallback;
  SuccessCallback: (reply: ServiceReply) => void;
}): () => void {
  const { listeners, answer } = subscribeChannel(options.channel);
  listeners.add(options.MessageCallback);
  answer?.then((reply) => reply && options.SuccessCallback(reply));
  return () => listeners.delete(options.MessageCallback);
}

/** Ends every subscription and the connection. */
export function leaveChannels(): void {
  subscriptions.forEach(({ listeners }, channel) => {
    listeners.clear();
    unsubscribeChannel(channel);
  });
  subscriptions.clear();
  if (identity) goEasy.disconnect(unheeded);
  identity = '';
}

export interface Contact {
  id: string;
  Name: string;
  channel: string;
}

export const GetImList = ({ formData }: { formData: FormData }) =>
  post<{ rows: Contact[] }>(ApiNext.ImList, formData, multipart);

/** The approval messages that the server keeps for the user. */
export const GetList_ShenHe = () => post('im/im.ashx?action=List_ShenHe', formEncode(GlobalApiParams));
