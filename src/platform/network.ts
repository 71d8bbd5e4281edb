import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { AppState } from 'react-native';
import { onAppActive } from './appInFront';

let isConnected: boolean | undefined = true;

/** Android takes the network from an app in the background, and tells that it is back a moment after the app. */
const note = (state: NetworkState) => {
  isConnected = AppState.currentState === 'background' || state.isConnected;
};

// A network that was really lost meanwhile isn't told of again.
onAppActive(() => setTimeout(() => getNetworkStateAsync().then(note, () => undefined), 1000));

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
    note(state);
    if (isBack) heard();
  });
  return () => watch.remove();
}
