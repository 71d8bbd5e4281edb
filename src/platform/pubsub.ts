import AsyncStorage from '@react-native-async-storage/async-storage';
import GoEasy from 'goeasy';
import { Platform } from 'react-native';
import { erpChannels } from './erpChannels';
import { eventStream, type ErpLine } from './eventStream';

export interface ServiceReply<Content = unknown> {
  code: number;
  content: Content;
}

interface Callbacks<Content = unknown> {
  onSuccess: (reply: ServiceReply<Content>) => void;
  onFailed: (failure: ServiceReply) => void;
}

/** A message as its channel delivers it. */
export interface Envelope {
  content: string;
  time: number;
}

/** The publish/subscribe service. It serves one identity at a time, and forgets the channels when that leaves. */
export interface PubsubClient {
  connect: (options: { id: string } & Callbacks) => void;
  disconnect: (options: Callbacks) => void;
  pubsub: {
    subscribe: (options: { channel: string; onMessage: (message: Envelope) => void } & Callbacks) => void;
    unsubscribe: (options: { channel: string } & Callbacks) => void;
    publish: (options: { channel: string; message: string } & Callbacks) => void;
    history: (options: { channel: string; limit: number } & Callbacks<{ messages: Envelope[] }>) => void;
  };
}

export interface PubsubOptions {
  /** The service; without both, the ERP server delivers the channels. */
  host: string;
  appkey: string;
  erp: ErpLine;
}

export function createPubsub({ host, appkey, erp }: PubsubOptions): PubsubClient {
  if (!host || !appkey) return erpChannels(eventStream(erp));
  return GoEasy.getInstance({
    host,
    appkey,
    modules: ['pubsub'],
    allowNotification: true,
    reactNativeOptions: { platform: Platform, asyncStorage: AsyncStorage },
  }) as unknown as PubsubClient;
}
