import { fetch } from 'expo/fetch';
import type { ChannelLine } from './erpChannels';

/** The ERP server of the moment, and what tells it who asks. */
export type ErpLine = () => Promise<{ address: string; headers: Record<string, string> }>;

/** As long as a browser waits. */
const pause = 3000;
/** The server says something every 30 seconds. A line that has died isn't always closed. */
const patience = 75_000;

/** Server-sent events, which the requests of react-native 0.88.2 would hold back until their end. */
export function eventStream(erp: ErpLine): ChannelLine {
  const send = async (path: string, { headers, ...request }: { headers?: object; signal?: AbortSignal }) => {
    const { address, headers: session } = await erp();
    // The phone's cookie store would replace the session.
    const options = { ...request, headers: { ...headers, ...session }, credentials: 'omit' as const };
    return fetch(`${address}channel/${path}`, options);
  };
  return {
    send,
    listen(path, on) {
      let line = new AbortController();
      let ended = false;
      let silence: ReturnType<typeof setTimeout>;
      const heard = () => {
        clearTimeout(silence);
        silence = setTimeout(() => line.abort(), patience);
      };
      const hear = async () => {
        line = new AbortController();
        heard();
        const reply = await send(path, { signal: line.signal });
        if (!reply.ok || !reply.body) return on.refused();
        on.open();
        const reader = reply.body.getReader();
        const decoder = new TextDecoder();
        let rest = '';
        for (let part = await reader.read(); !part.done; part = await reader.read()) {
          heard();
          const lines = (rest + decoder.decode(part.value, { stream: true })).split('\n');
          rest = lines.pop() ?? '';
          lines.filter((text) => text.startsWith('data: ')).forEach((text) => on.data(text.slice(6)));
        }
        throw new Error('The stream has ended');
      };
      const again = () => {
        if (ended) return;
        hear()
          .catch(() => setTimeout(again, pause))
          .finally(() => clearTimeout(silence));
      };
      again();
      return () => {
        ended = true;
        line.abort();
      };
    },
  };
}
