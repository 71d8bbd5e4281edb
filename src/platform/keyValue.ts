import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';
import { onStoredElsewhere } from './otherTabs';

/**
 * These hold secrets and lie in the phone's keychain, each with what must lie beside it outside: iOS keeps the keychain of
 * a deleted app, and its next installation must not go on with the former user's session.
 */
const secrets: Record<string, string> = { userinfo: 'DOMAIN' };

const secure = {
  async getItem(key: string) {
    if ((await AsyncStorage.getItem(secrets[key])) === null) await SecureStore.deleteItemAsync(key);
    return SecureStore.getItemAsync(key);
  },
  // A push may start the app while the phone is locked.
  setItem: (key: string, text: string) =>
    SecureStore.setItemAsync(key, text, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK }),
  removeItem: (key: string) => SecureStore.deleteItemAsync(key),
};

const storeOf = (key: string) => (Platform.OS !== 'web' && key in secrets ? secure : AsyncStorage);

let last: Promise<unknown> = Promise.resolve();

/** Operations are applied in the order in which they are issued. */
function inOrder<T>(operation: () => Promise<T>): Promise<T> {
  const result = last.then(operation);
  last = result.catch(() => undefined);
  return result;
}

/** What was read or written last. */
const known = new Map<string, string | null>();
onStoredElsewhere(() => known.clear());

/** Without these nobody could log in: they count for this run of the app also when the phone is too full to keep them. */
const needed = Object.entries(secrets).flat();
const unkept = new Map<string, string | null>();

/** What is written is known from then on, unless that fails. */
async function write(key: string, text: string | null, operation: () => Promise<void>) {
  known.set(key, text);
  if (needed.includes(key)) unkept.set(key, text);
  try {
    await inOrder(operation);
    if (known.get(key) === text) unkept.delete(key);
  } catch (reason) {
    if (!unkept.has(key)) known.delete(key);
    throw reason;
  }
}

export const keyValue = {
  /** What is stored, as far as that can be told without waiting. */
  known: (key: string) => known.get(key),
  async get(key: string) {
    const own = unkept.get(key);
    if (own !== undefined) return own;
    const text = await inOrder(() => storeOf(key).getItem(key));
    // A value that has been written meanwhile is newer.
    if (!known.has(key)) known.set(key, text);
    return text;
  },
  set: (key: string, text: string) => write(key, text, () => storeOf(key).setItem(key, text)),
  async removeAll(start: string) {
    const keys = (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith(start));
    await Promise.all(keys.map(keyValue.remove));
  },
  remove: (key: string) => write(key, null, () => storeOf(key).removeItem(key)),
};
