import { useEffect, useEffectEvent } from 'react';
import { whenBack } from '@/services/whenBack';

/**
 * Reads figures again when the user is back on another day: "today" is over then. What has `failed` is read again as soon as
 * the user or the network is back.
 */
export function useUpToDate(reload: () => unknown, failed = false) {
  const check = useEffectEvent((isNewDay: boolean) => {
    if (isNewDay || failed) reload();
  });
  useEffect(() => {
    let day = new Date().toDateString();
    return whenBack(() => {
      const today = new Date().toDateString();
      check(today !== day);
      day = today;
    });
  }, []);
}
