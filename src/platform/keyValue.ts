import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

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
  setItem: (key: string, text: string) => SecureStore.setItemAsync(key, text),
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

export const keyValue = {
  get: (key: string) => inOrder(() => storeOf(key).getItem(key)),
  set: (key: string, text: string) => inOrder(() => storeOf(key).setItem(key, text)),
  remove: (key: string) => inOrder(() => storeOf(key).removeItem(key)),
};
