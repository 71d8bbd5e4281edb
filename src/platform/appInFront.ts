import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { hold } from './held';

/** What stands above all that the app draws. */
const above = hold<readonly object[]>([]);

/** An alert or the phone's camera has opened above the app. What this gives tells that it has closed. */
export function coverApp(): () => void {
  const one = {};
  above.set([...above.value, one]);
  return () => above.set(above.value.filter((other) => other !== one));
}

/** Calls whenever the app comes to the front, until the returned function is called. */
export function onAppActive(act: () => unknown): () => void {
  const watch = AppState.addEventListener('change', (state) => state === 'active' && act());
  return () => watch.remove();
}

/** Does it at once, or when the app comes back to the front. */
export function whenInFront(act: () => void): void {
  if (AppState.currentState !== 'background') return act();
  const stop = onAppActive(() => {
    stop();
    act();
  });
}

function subscribe(watch: () => void) {
  const stop = above.subscribe(watch);
  const app = AppState.addEventListener('change', watch);
  return () => {
    stop();
    app.remove();
  };
}

const isAppInFront = () =>
  above.value.length === 0 && !['background', 'inactive'].includes(String(AppState.currentState));

/** Whether the user sees what the app draws: no alert, no camera and no other app is in front of it. */
export const useAppInFront = (): boolean => useSyncExternalStore(subscribe, isAppInFront);
