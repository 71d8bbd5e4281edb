import type { Envelope, PubsubClient } from './pubsub';
import { sentOnce } from './sentOnce';

const done = { code: 200, content: 'ok' };

/** How the ERP server is reached. The paths are below "channel/". */
export interface ChannelLine {
  /** Hears a channel, also after a mere break, until the returned function is called or the server refuses it. */
  listen: (
    path: string,
    on: { open: () => void; data: (text: string) => void; refused: () => void },
  ) => () => void;
  send: (
    path: string,
    request: { method: string; headers: Record<string, string>; body?: string },
  ) => Promise<{
    ok: boolean;
    status: number;
    json: () => Promise<unknown>;
  }>;
}

/** Without a service for it, the ERP server delivers the channels itself, as server-sent events. */
export function erpChannels({ listen, send }: ChannelLine): PubsubClient {
  const open = new Map<string, () => void>();
  const close = (channel: string) => {
    open.get(channel)?.();
    open.delete(channel);
  };
  const ask = async (path: string, message?: string) => {
    const body = message === undefined ? undefined : JSON.stringify({ message });
    const headers = { 'Content-Type': 'application/json', ...(body && sentOnce) };
    const reply = await send(path, { method: body ? 'POST' : 'GET', headers, body });
    if (!reply.ok) throw { code: reply.status, content: 'refused' };
    return reply.json();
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
        const stop = listen(encodeURIComponent(channel), {
          open: () => onSuccess(done),
          data: (text) => onMessage(JSON.parse(text) as Envelope),
          refused: () => onFailed({ code: 400, content: 'refused' }),
        });
        open.set(channel, stop);
      },
      unsubscribe({ channel, onSuccess }) {
        close(channel);
        onSuccess(done);
      },
      publish({ channel, message, onSuccess, onFailed }) {
        ask(encodeURIComponent(channel), message).then(() => onSuccess(done), onFailed);
      },
      history({ channel, limit, onSuccess, onFailed }) {
        ask(`${encodeURIComponent(channel)}/history`).then((reply) => {
          const { messages } = reply as { messages: Envelope[] };
          onSuccess({ code: 200, content: { messages: messages.slice(-limit) } });
        }, onFailed);
      },
    },
  };
}
