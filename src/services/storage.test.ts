import AsyncStorage from '@react-native-async-storage/async-storage';
import { setLogout } from './session';
import { store } from './state';
import { login } from './state/login';
import { APPLANGUAGE, changeItem, knownItem, readItem, setItem_Ls } from './storage';
import { savedRecord, saveRecord } from './savedRecords';

jest.mock('./savedFilters', () => jest.requireActual('./savedFilters.web'));
const rows = new Map<string, string>();
globalThis.localStorage = {
  getItem: (key: string) => rows.get(key) ?? null,
  setItem: (key: string, text: string) => void rows.set(key, text),
} as Storage;

const logIn = (app_userid: string, server?: string) => {
  setLogout();
  store.dispatch(login.actions.merged({ app_userid, server }));
};

test('what a user has arranged and filtered is his own, and still there when he is back', async () => {
  logIn('7');
  await setItem_Ls('S_History', ['SS34']);
  await setItem_Ls(APPLANGUAGE, 'zh-CN');
  saveRecord('ChuHuoState', () => ({ onlyself: true }));

  logIn('8');
  expect(await readItem('S_History')).toBeNull();
  expect(knownItem('S_History')).toBeNull();
  expect(await savedRecord('ChuHuoState')).toEqual({});
  expect(await readItem(APPLANGUAGE)).toBe('zh-CN');
  saveRecord('ChuHuoState', () => ({ onlyself: false }));

  logIn('7', 'https://tenant.example/');
  expect(await readItem('S_History')).toBeNull();
  expect(await savedRecord('ChuHuoState')).toEqual({});

  logIn('7');
  expect(await readItem('S_History')).toEqual(['SS34']);
  expect(await savedRecord('ChuHuoState')).toEqual({ onlyself: true });
});

test('what two pages add to a list both stays', async () => {
  const add = (text: string) => changeItem<string[]>('texts', (stored) => [text, ...(stored ?? [])]);
  await Promise.all([add('SS34'), add('LM358')]);
  expect(await readItem('texts')).toEqual(['LM358', 'SS34']);
});

test('on a full phone old chats make room for the session', async () => {
  await setItem_Ls('IMMessages', { a: [] }, '7');
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'));
  await setItem_Ls('DOMAIN', 'https://tenant.example/');
  expect(await AsyncStorage.getItem('DOMAIN')).toBe('"https://tenant.example/"');
  expect(await readItem('IMMessages', '7')).toBeNull();
});

test('a session counts also when no room can be made for it', async () => {
  jest
    .mocked(AsyncStorage.setItem)
    .mockRejectedValueOnce(new Error('full'))
    .mockRejectedValueOnce(new Error('full'));
  await setItem_Ls('DOMAIN', 'https://other.example/');
  expect(await readItem('DOMAIN')).toBe('https://other.example/');
  await setItem_Ls('DOMAIN', 'https://tenant.example/');
  expect(await readItem('DOMAIN')).toBe('https://tenant.example/');
});
