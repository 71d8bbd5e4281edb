import { useCallback, useEffect, useRef } from 'react';
import { SessionOver } from '@/services/session';

/**
 * Runs requests of one place on the screen. Only the newest one's outcome is applied: a late reply never replaces what
 * was asked for after it, and nothing is applied once the place is gone. The end of the session is no failure of theirs: the
 * place stays as it was until the login takes over.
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
        if (number === newest.current && !(reason instanceof SessionOver)) fail(reason);
      }
    },
    [],
  );
}
