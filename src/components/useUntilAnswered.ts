import { useEffect, useEffectEvent } from 'react';
import { whenBack } from '@/services/whenBack';
import { useNewest } from './useNewest';

/**
 * Asks at once, and again whenever the user or the network is back, until the server has answered. Without a request it
 * asks nothing.
 */
export function useUntilAnswered<Reply>(
  request: (() => Promise<Reply>) | undefined,
  apply: (reply: Reply) => void,
): void {
  const newest = useNewest();
  const take = useEffectEvent(apply);
  useEffect(() => {
    if (!request) return;
    let answered = false;
    const load = () => {
      if (answered) return;
      newest(request, (reply) => {
        answered = true;
        take(reply);
      });
    };
    load();
    return whenBack(load);
  }, [newest, request]);
}
