import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** Tells when a phone without a network has one again. */
export function onNetworkBack(heard: () => void): () => void {
  let connected: boolean | undefined;
  getNetworkStateAsync().then(
    ({ isConnected }) => (connected ??= isConnected),
    () => undefined,
  );
  const watch = addNetworkStateListener(({ isConnected }) => {
    const isBack = connected === false && isConnected === true;
    connected = isConnected;
    if (isBack) heard();
  });
  return () => watch.remove();
}
