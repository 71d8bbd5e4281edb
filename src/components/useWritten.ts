import { useEffect, useEffectEvent } from 'react';
import { AppEvents } from '@/services/events';

/** Runs when the server has taken a change whose path begins so, whichever page sent it: what is shown is out of date. */
export function useWritten(path: string | undefined, act: () => void) {
  const run = useEffectEvent(act);
  useEffect(
    () =>
      AppEvents.addListener(
        'Written',
        (written) => void (path !== undefined && written.startsWith(path) && run()),
      ),
    [path],
  );
}
