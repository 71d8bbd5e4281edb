import { useLayoutEffect, useRef } from 'react';

/** Nobody aims at what has stood for less: the finger was on its way to what was there before. */
export const moment = 350;

/** When rows have last moved. New ones at the end move none. */
export function useMoved(order: string): { readonly current: number } {
  const moved = useRef(-moment);
  const before = useRef('');
  useLayoutEffect(() => {
    if (!order.startsWith(before.current)) moved.current = performance.now();
    before.current = order;
  }, [order]);
  return moved;
}
