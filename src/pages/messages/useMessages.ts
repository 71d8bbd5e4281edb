import { useEffect, useEffectEvent } from 'react';
import type { Envelope } from '@/platform/pubsub';
import { onSubscribe, pubsub } from '@/services/channel';
import { useUser } from '@/services/state';
import { readMessage, type Heard } from './conversations';

/** Hears what colleagues and the company write to the user: what the service remembers, for each reading, and whatever arrives. */
export function useMessages(take: (heard: Heard[], live: boolean) => void, reading = 0): void {
  const { app_channel } = useUser();
  const hear = useEffectEvent((envelopes: Envelope[], live: boolean) => {
    const heard = envelopes.flatMap((envelope) => readMessage(envelope) ?? []);
    if (heard.length) take(heard, live);
  });
  useEffect(
    () =>
      onSubscribe({
        channel: app_channel,
        MessageCallback: (envelope) => hear([envelope], true),
        SuccessCallback: () => undefined,
      }),
    [app_channel],
  );
  useEffect(
    () =>
      pubsub.history({
        channel: app_channel,
        limit: 30,
        onSuccess: ({ content }) => hear(content.messages, false),
        onFailed: ({ code, content }) =>
          console.log(`Failed to obtain history, code:${code},error:${String(content)}`),
      }),
    [app_channel, reading],
  );
}
