import { AppState } from 'react-native';
import { onNetworkBack } from '@/platform/network';

/** Calls whenever the app comes to the front or the network returns: what failed before may work now. */
export function whenBack(again: () => void): () => void {
  const watch = AppState.addEventListener('change', (state) => state === 'active' && again());
  const stop = onNetworkBack(again);
  return () => {
    watch.remove();
    stop();
  };
}
