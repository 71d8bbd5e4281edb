import { useLayoutEffect, useRef } from 'react';

/** Nobody aims at what has stood for less: the finger was on its way to what was there before. */
export const moment = 500;

/** Since when the user has seen what he sees now. */
export const lastScreenChange = { at: -moment };

/** A page has come to the front, something has opened or closed above it, or the user has changed something. */
export const noteScreenChange = (): void => void (lastScreenChange.at = performance.now());

/** When another row has last come to each place. Where nothing stood before, nobody aimed at anything. */
export function useMoved(order: readonly string[]): { readonly current: readonly number[] } {
  const moved = useRef<number[]>([]);
  const before = useRef<readonly string[]>([]);
  const rows = order.join();
  useLayoutEffect(() => {
    const now = performance.now();
    moved.current = order.map((row, place) =>
      [undefined, row].includes(before.current[place]) ? (moved.current[place] ?? -moment) : now,
    );
    before.current = order;
  }, [rows]); // eslint-disable-line react-hooks/exhaustive-deps -- the same rows may come as another list
  return moved;
}
