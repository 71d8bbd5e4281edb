import { turnsFor } from './turnsFor';

const [arrival] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];

/**
 * With HTTP/1 a browser keeps six connections to a server, one of them for the messages. While slow answers hold the others,
 * no page gets its code: one is left free, for that and for a change. A page out of the browser's store may not tell how it came.
 */
export const inTurn = turnsFor(/^h[23]/.test(arrival?.nextHopProtocol) ? Infinity : 4);
