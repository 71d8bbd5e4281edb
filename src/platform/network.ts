import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { AppState } from 'react-native';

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
    before = state.isConnected;
    // Android takes the network from an app in the background, and tells that it is back a moment after the app.
    isConnected = AppState.currentState === 'background' || before;
    if (isBack) heard();
  });
  return () => watch.remove();
}
