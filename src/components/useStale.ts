import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { onAppActive } from '@/platform/appInFront';
import { onNetworkBack } from '@/platform/network';
import { painted } from '@/platform/painted';
import { AppEvents } from '@/services/events';

/**
 * Why something is read again: the server has taken a new record or another change, its page is in front again, or the network
 * is back, which helps what has failed.
 */
export type Cause = 'creation' | 'change' | 'return' | 'network';

/**
 * Tells when something that a page shows may be out of date. `changes` are the beginnings of the paths whose changes, sent by
 * whichever page, make it so.
 */
export function useStale(changes: readonly string[], act: (cause: Cause) => void): void {
  const navigation = use(NavigationContext);
  const run = useEffectEvent(act);
  const isMeant = useEffectEvent((path: string) => changes.some((change) => path.startsWith(change)));
  useEffect(() => {
    let left = false;
    const isInFront = () => navigation?.isFocused() ?? true;
    /** What the user has come back to is drawn first. */
    const comeBack = () => void painted().then(() => !stopped && isInFront() && run('return'));
    let stopped = false;
    const stops = [
      AppEvents.addListener('Created', (path) => void (isMeant(path) && run('creation'))),
      AppEvents.addListener('Written', (path) => void (isMeant(path) && run('change'))),
      navigation?.addListener('blur', () => {
        left = true;
      }),
      navigation?.addListener('focus', () => {
        if (left) comeBack();
        left = false;
      }),
      onNetworkBack(() => run('network')),
      onAppActive(() => isInFront() && comeBack()),
    ];
    return () => {
      stopped = true;
      stops.forEach((stop) => stop?.());
    };
  }, [navigation]);
}
