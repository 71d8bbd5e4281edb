import { lazy } from 'react';
import { Platform } from 'react-native';

const moment = () => new Promise((resolve) => setTimeout(resolve, 1000));
const network = () => new Promise((resolve) => window.addEventListener('online', resolve, { once: true }));

/** Asks again for what a weak network has lost, and waits while there is none at all. */
async function persistently<Loaded>(load: () => Promise<Loaded>, more = 3): Promise<Loaded> {
  try {
    return await load();
  } catch (error) {
    if (Platform.OS !== 'web' || more === 0) throw error;
    if (navigator.onLine) await moment();
    else await network();
    return persistently(load, more - 1);
  }
}

/** A component whose code a browser loads when it is first shown. */
export const lazyPage: typeof lazy = (load) => lazy(() => persistently(load));
