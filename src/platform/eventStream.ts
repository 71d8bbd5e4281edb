import { fetch } from 'expo/fetch';
import type { ChannelLine } from './erpChannels';

/** The ERP server of the moment, and what tells it who asks. */
export type ErpLine = () => Promise<{ address: string; headers: Record<string, string> }>;

/** As long as a browser waits. */
const pause = 3000;

/** Server-sent events, which React Native's own requests would hold back until their end. */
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
      const end = new AbortController();
      const hear = async () => {
        const reply = await send(path, { signal: end.signal });
        if (!reply.ok || !reply.body) return on.refused();
        on.open();
        const reader = reply.body.getReader();
        const decoder = new TextDecoder();
        let rest = '';
        for (let part = await reader.read(); !part.done; part = await reader.read()) {
          const lines = (rest + decoder.decode(part.value, { stream: true })).split('\n');
          rest = lines.pop() ?? '';
          lines.filter((line) => line.startsWith('data: ')).forEach((line) => on.data(line.slice(6)));
        }
        throw new Error('The stream has ended');
      };
      const again = () => {
        if (!end.signal.aborted) hear().catch(() => setTimeout(again, pause));
      };
      again();
      return () => end.abort();
    },
  };
}
