import { keyValue } from '@/platform/keyValue';
import { store } from './state';

export const USERINFO = 'userinfo';
export const DOMAIN = 'DOMAIN';
export const APPLANGUAGE = 'APP_LANGUAGE';
export const ShenHeInfoList = 'ShenHeInfoList';

/** The key of what is kept on the phone for the user alone. */
export const ownKey = (name: string) => `${name}_${store.getState().login.app_userid}`;

export async function setItem_Ls(key: string, value: unknown): Promise<void> {
  await keyValue.set(key, JSON.stringify(value) ?? 'null');
}

/** Null when nothing is stored; rejects when the stored text is not JSON. */
export async function getItem_Ls<T = unknown>(key: string): Promise<T | null> {
  const text = await keyValue.get(key);
  return text === null ? null : (JSON.parse(text) as T);
}

export async function remove_Ls(key: string): Promise<void> {
  await keyValue.remove(key).catch(() => undefined);
}

/** As `getItem_Ls`, but a value that can't be read counts as absent. */
export function readItem<T>(key: string): Promise<T | null> {
  return getItem_Ls<T>(key).catch(() => null);
}

/** The same without waiting; undefined while it hasn't been read. */
export function knownItem<T>(key: string): T | null | undefined {
  const text = keyValue.known(key);
  try {
    return typeof text === 'string' ? (JSON.parse(text) as T) : text;
  } catch {
    return null;
  }
}
