/**
 * With HTTP/1 a browser keeps six connections to a server, one of them for the messages. While slow answers hold the others,
 * no page gets its code: one is left free.
 */
const [arrival] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
let free = arrival?.nextHopProtocol.startsWith('http/1') ? 4 : Infinity;

const waiting: (() => void)[] = [];

/** Sends a request when there is room for it. The newest goes first: it belongs to the page in front. */
export async function inTurn<Reply>(send: () => Promise<Reply>): Promise<Reply> {
  if (free > 0) free--;
  else await new Promise<void>((start) => waiting.push(start));
  try {
    return await send();
  } finally {
    const next = waiting.pop();
    if (next) next();
    else free++;
  }
}
