import { useCallback, useLayoutEffect, useRef } from 'react';

/**
 * The same function from drawing to drawing, so that what is given it isn't drawn anew. It does what the newest one would;
 * call it in answer to something, never while drawing.
 */
export function useSteady<Args extends unknown[], Result>(
  act: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(act);
  useLayoutEffect(() => {
    latest.current = act;
  });
  return useCallback((...args) => latest.current(...args), []);
}
