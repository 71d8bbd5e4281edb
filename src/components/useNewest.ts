import { useCallback, useEffect, useRef } from 'react';

/**
 * Runs requests of one place on the screen. Only the newest one's outcome is applied: a late reply never replaces what
 * was asked for after it, and nothing is applied once the place is gone.
 */
export function useNewest() {
  const newest = useRef(0);
  useEffect(
    () => () => {
      newest.current++;
    },
    [],
  );
  return useCallback(
    async <Reply>(
      request: () => Promise<Reply>,
      apply: (reply: Reply) => void,
      fail: (reason: unknown) => void = () => undefined,
    ): Promise<void> => {
      const number = ++newest.current;
      try {
        const reply = await request();
        if (number === newest.current) apply(reply);
      } catch (reason) {
        if (number === newest.current) fail(reason);
      }
    },
    [],
  );
}
