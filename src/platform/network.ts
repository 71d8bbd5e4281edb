import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

let isConnected: boolean | undefined = true;

/** Whether the phone knows that it has no network. */
export const isOffline = () => isConnected === false;

/** Tells when a phone without a network has one again. */
export function onNetworkBack(heard: () => void): () => void {
  let before: boolean | undefined;
  getNetworkStateAsync().then(
    (state) => (before ??= isConnected = state.isConnected),
    () => undefined,
  );
  const watch = addNetworkStateListener((state) => {
    const isBack = before === false && state.isConnected === true;
    before = isConnected = state.isConnected;
    if (isBack) heard();
  });
  return () => watch.remove();
}
