import { useCallback, useRef, useState } from 'react';

/**
 * A right that the server grants. What is asked for meanwhile is shown once it has: `afterGrant(reply)`. Where the server gives no
 * answer, that fails like any other reading, and another try asks for the right anew.
 */
export function useRight(ask: () => Promise<boolean>) {
  const [refused, setRefused] = useState(false);
  const asked = useRef<Promise<boolean>>(undefined);
  const afterGrant = useCallback(
    async <Reply>(reply: Promise<Reply>): Promise<Reply> => {
      // Whoever may not see it needn't know what has become of it.
      reply.catch(() => undefined);
      asked.current ??= ask();
      let granted;
      try {
        granted = await asked.current;
      } catch (reason) {
        asked.current = undefined;
        throw reason;
      }
      if (granted) return reply;
      setRefused(true);
      throw new Error('No right to see this');
    },
    [ask],
  );
  return { refused, afterGrant };
}
