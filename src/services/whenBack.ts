import { onAppActive } from '@/platform/appInFront';
import { onNetworkBack } from '@/platform/network';

/** Calls whenever the app comes to the front or the network returns: what failed before may work now. */
export function whenBack(again: () => void): () => void {
  const stops = [onAppActive(again), onNetworkBack(again)];
  return () => stops.forEach((stop) => stop());
}
