import { useCallback, useState } from 'react';
import { askOnce } from '@/services/ask';

/**
 * A right that the server grants. What is asked for meanwhile is shown once it has: `afterGrant(reply)`. Where the server gives no
 * answer, that fails like any other reading, and another try asks for the right anew.
 */
export function useRight(ask: () => Promise<boolean>) {
  const [refused, setRefused] = useState(false);
  const [isGranted] = useState(() => askOnce(ask));
  const afterGrant = useCallback(
    async <Reply>(reply: Promise<Reply>): Promise<Reply> => {
      // Whoever may not see it needn't know what has become of it.
      reply.catch(() => undefined);
      if (await isGranted()) return reply;
      setRefused(true);
      throw new Error('No right to see this');
    },
    [isGranted],
  );
  return { refused, afterGrant };
}
