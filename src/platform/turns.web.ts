import { turnsFor } from './turnsFor';

const [arrival] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];

/**
 * With HTTP/1 a browser keeps six connections to a server, one of them for the messages. While slow answers hold the others,
 * no page gets its code: one is left free.
 */
export const inTurn = turnsFor(arrival?.nextHopProtocol.startsWith('http/1') ? 4 : Infinity);
