import type { ChannelLine } from './erpChannels';

/** How long a tab that comes to the front waits for the one that listens: the system may have put that to sleep. */
const patience = 1000;

/**
 * Hears the server's events at an address until the returned function is called. A browser opens six connections to a
 * server, and each stream holds one: so one tab listens for all. Without encryption browsers let tabs agree on nothing:
 * there, only the tab in front listens.
 */
export function hearEvents(address: string, on: Parameters<ChannelLine['listen']>[1]): () => void {
  let source: EventSource | undefined;
  let hasEnded = false;
  const end = new AbortController();
  const others = new BroadcastChannel(address);
  const isInFront = () => document.visibilityState === 'visible';

  const close = () => {
    source?.close();
    source = undefined;
  };
  const open = (refused = () => {}) => {
    const opened = new EventSource(address);
    source = opened;
    opened.onopen = on.open;
    opened.onmessage = ({ data }: MessageEvent<string>) => {
      on.data(data);
      others.postMessage({ data });
    };
    opened.onerror = () => {
      if (opened.readyState !== EventSource.CLOSED) return;
      refused();
      on.refused();
    };
  };

  /** Ends when this tab has lost its turn, or needs it no more. */
  const takeTurn = () =>
    new Promise<void>((resolve) => {
      end.signal.addEventListener('abort', () => resolve());
      open(resolve);
    });
  const queue = (options: LockOptions) => {
    navigator.locks
      .request(address, options, (lock) => (lock ? takeTurn() : undefined))
      .catch(() => {
        // Another tab has taken over.
        close();
        if (!hasEnded) queue({ signal: end.signal });
      });
  };

  let answered = false;
  others.onmessage = ({
    data: message,
  }: MessageEvent<{ data?: string; asks?: boolean; listens?: boolean }>) => {
    if (message.data !== undefined) on.data(message.data);
    if (message.asks && source) others.postMessage({ listens: true });
    if (message.listens) answered = true;
  };
  const seen = () => {
    if (!isInFront()) {
      if (!navigator.locks) close();
    } else if (!source && !navigator.locks) open();
    else if (!source) {
      answered = false;
      others.postMessage({ asks: true });
      setTimeout(() => {
        if (!answered && !source && !hasEnded) queue({ steal: true });
      }, patience);
    }
  };
  document.addEventListener('visibilitychange', seen, { signal: end.signal });

  if (!navigator.locks) {
    if (isInFront()) open();
  } else {
    queue({ signal: end.signal });
    // Where another tab listens already, this one hears through it.
    void navigator.locks.query().then(({ held }) => {
      if (held?.some(({ name }) => name === address) && !source) on.open();
    });
  }
  return () => {
    hasEnded = true;
    end.abort();
    close();
    others.close();
  };
}
