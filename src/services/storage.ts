import { keyValue } from '@/platform/keyValue';
import { url_Address } from './settings';
import { store } from './state';

export const USERINFO = 'userinfo';
export const DOMAIN = 'DOMAIN';
export const APPLANGUAGE = 'APP_LANGUAGE';
export const isPolicy = 'isPolicy';
export const ShenHeInfoList = 'ShenHeInfoList';

/** What the phone keeps for whoever holds it. All else belongs to the user who has stored it. */
const ofThePhone = [USERINFO, DOMAIN, APPLANGUAGE, isPolicy];

/** Names a user of the phone. Two companies' servers may give the same id. */
export function userKey(user = store.getState().login.app_userid): string {
  const { server = url_Address } = store.getState().login;
  return server === url_Address ? user : `${user} ${server}`;
}

/** Where something lies that the user has arranged, searched, filtered or written: nobody else finds it there. */
export const ownKey = (name: string, user?: string): string => `${name}_${userKey(user)}`;

const placeOf = (key: string, user?: string) => (ofThePhone.includes(key) ? key : ownKey(key, user));

export async function setItem_Ls(key: string, value: unknown, user?: string): Promise<void> {
  const [place, text] = [placeOf(key, user), JSON.stringify(value) ?? 'null'];
  try {
    await keyValue.set(place, text);
  } catch (reason) {
    // On a full phone old chats make room for the session: without it nobody could log in.
    if (!ofThePhone.includes(key)) throw reason;
    await keyValue.removeAll('IMMessages_').catch(() => undefined);
    await keyValue.set(place, text).catch(() => undefined);
  }
}

/** Null when nothing is stored; rejects when the stored text is not JSON. */
export async function getItem_Ls<T = unknown>(key: string, user?: string): Promise<T | null> {
  const text = await keyValue.get(placeOf(key, user));
  return text === null ? null : (JSON.parse(text) as T);
}

let changing: Promise<unknown> = Promise.resolve();

/** Stores what becomes of the value that is stored by then; null when there is none. One change after the other. */
export function changeItem<T>(key: string, change: (stored: T | null) => T): Promise<void> {
  const place = placeOf(key);
  const changed = changing.then(async () => {
    const text = await keyValue.get(place);
    await keyValue.set(place, JSON.stringify(change(parsed<T>(text) ?? null)));
  });
  changing = changed.catch(() => undefined);
  return changed;
}

export async function remove_Ls(key: string): Promise<void> {
  await keyValue.remove(placeOf(key)).catch(() => undefined);
}

/** As `getItem_Ls`, but a value that can't be read counts as absent. */
export function readItem<T>(key: string, user?: string): Promise<T | null> {
  return getItem_Ls<T>(key, user).catch(() => null);
}

/** The same without waiting; undefined while it hasn't been read. */
export function knownItem<T>(key: string): T | null | undefined {
  return parsed<T>(keyValue.known(placeOf(key)));
}

function parsed<T>(text: string | null | undefined): T | null | undefined {
  try {
    return typeof text === 'string' ? (JSON.parse(text) as T) : text;
  } catch {
    return null;
  }
}
