import type { Envelope, PubsubClient } from './pubsub';

const done = { code: 200, content: 'ok' };

const addressOf = (channel: string) => `/channel/${encodeURIComponent(channel)}`;

async function ask(address: string, message?: string) {
  const body = message === undefined ? undefined : JSON.stringify({ message });
  const headers = { 'Content-Type': 'application/json' };
  const reply = await fetch(address, { method: body ? 'POST' : 'GET', headers, body });
  if (!reply.ok) throw { code: reply.status, content: reply.statusText };
  return reply.json();
}

/** In a browser the server that the page comes from delivers the channels, as server-sent events. */
export function createPubsub(_: { host: string; appkey: string }): PubsubClient {
  const open = new Map<string, EventSource>();
  const close = (channel: string) => {
    open.get(channel)?.close();
    open.delete(channel);
  };
  return {
    connect: ({ onSuccess }) => onSuccess(done),
    disconnect({ onSuccess }) {
      [...open.keys()].forEach(close);
      onSuccess(done);
    },
    pubsub: {
      subscribe({ channel, onMessage, onSuccess, onFailed }) {
        close(channel);
        const source = new EventSource(addressOf(channel));
        open.set(channel, source);
        source.onopen = () => onSuccess(done);
        source.onmessage = ({ data }) => onMessage(JSON.parse(data) as Envelope);
        source.onerror = () => {
          // After a mere break it connects again by itself.
          if (source.readyState === EventSource.CLOSED) onFailed({ code: 400, content: 'refused' });
        };
      },
      unsubscribe({ channel, onSuccess }) {
        close(channel);
        onSuccess(done);
      },
      publish({ channel, message, onSuccess, onFailed }) {
        ask(addressOf(channel), message).then(onSuccess, onFailed);
      },
      history({ channel, limit, onSuccess, onFailed }) {
        ask(`${addressOf(channel)}/history`).then(
          ({ messages }: { messages: Envelope[] }) =>
            onSuccess({ code: 200, content: { messages: messages.slice(-limit) } }),
          onFailed,
        );
      },
    },
  };
}
