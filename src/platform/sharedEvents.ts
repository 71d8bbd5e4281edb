import type { ChannelLine } from './erpChannels';

/** A browser opens six connections to a server, and each stream holds one: so many windows listen side by side at most. */
const mostInFront = 3;

interface Said {
  tab: number;
  listens: boolean;
  isHidden?: boolean;
  isAnswer?: boolean;
}

/**
 * Hears the server's events at an address until the returned function is called, or the server refuses them. A tab listens
 * for itself. Hidden, it goes on until another one says that it listens, and begins anew when it comes to the front.
 */
export function hearEvents(address: string, on: Parameters<ChannelLine['listen']>[1]): () => void {
  let source: EventSource | undefined;
  const tab = Math.random();
  const others = new BroadcastChannel(address);
  /** The tabs that have begun to listen after this one. */
  const later = new Set<number>();
  const isInFront = () => document.visibilityState === 'visible';

  const listen = () => {
    later.clear();
    others.postMessage({ tab, listens: true, isHidden: !isInFront() });
    if (source) return;
    const opened = (source = new EventSource(address));
    opened.onopen = on.open;
    opened.onmessage = ({ data }: MessageEvent<string>) => on.data(data);
    opened.onerror = () => {
      // WebKit revives a closed stream when its page comes back.
      if (opened !== source) return opened.close();
      // After a mere break the browser tries again by itself.
      if (opened.readyState !== EventSource.CLOSED) return;
      stop();
      on.refused();
    };
  };
  const close = () => {
    if (!source) return;
    source.close();
    source = undefined;
    others.postMessage({ tab, listens: false });
  };
  const giveWay = () => {
    if (later.size >= (isInFront() ? mostInFront : 1)) close();
  };
  others.onmessage = ({ data }: MessageEvent<Said>) => {
    // The tab in front answers a hidden one, and that gives way.
    if (isInFront() && (data.isHidden || data.isAnswer)) {
      if (data.isHidden && source) others.postMessage({ tab, listens: true, isAnswer: true });
      return;
    }
    if (data.listens) later.add(data.tab);
    else later.delete(data.tab);
    giveWay();
  };

  const end = new AbortController();
  const { signal } = end;
  const stop = () => {
    end.abort();
    close();
    others.close();
  };
  document.addEventListener('visibilitychange', () => (isInFront() ? listen() : giveWay()), { signal });
  window.addEventListener('focus', listen, { signal });
  // The browser may keep the page for "back".
  window.addEventListener('pagehide', close, { signal });
  window.addEventListener('pageshow', listen, { signal });
  listen();
  return stop;
}
