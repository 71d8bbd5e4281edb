import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { loadFile, openFile } from './files';

jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));
const mockKeptFromBackup: string[] = [];
jest.mock('react-native-blob-util', () => {
  const work = async () => undefined;
  const fs = { dirs: {}, mkdir: work, exists: async () => false, mv: work, unlink: work };
  // A download of the system's own, which goes on behind the app, comes without headers.
  const reply = (inBackground?: boolean) => ({
    info: () =>
      inBackground ? { status: 200 } : { status: 200, headers: { 'Content-Type': 'application/pdf' } },
  });
  const config = ({ IOSBackgroundTask }: { IOSBackgroundTask?: boolean }) => ({
    fetch: () => ({ progress: async () => reply(IOSBackgroundTask) }),
  });
  const ios = {
    // A path that is no address counts for nothing, and fails nothing.
    excludeFromBackupKey: async (path: string) => {
      if (/^[!-~]+$/.test(path)) mockKeptFromBackup.push(decodeURIComponent(path));
    },
    openDocument: async (path: string) => {
      if (!path.endsWith('.pdf')) throw new Error('document is not supported');
    },
  };
  return { __esModule: true, default: { fs, config, ios, android: { actionViewIntent: jest.fn() } } };
});

test('a file is loaded, and one that iOS can not show goes to the share sheet', async () => {
  const folder = '/kept/7 http-erp/';
  const file = { url: 'http://erp/a', folder, name: 'a.pdf', onProgress: () => undefined };
  expect(await loadFile(file)).toEqual({ status: 200, path: `${folder}a.pdf` });
  expect(mockKeptFromBackup).toEqual(Platform.OS === 'ios' ? [folder] : []);
  await openFile('/kept/a.pdf');
  await openFile('/kept/图 1.xlsx');
  const type = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';
  const { calls } = jest.mocked(BlobUtil.android.actionViewIntent).mock;
  if (calls.length) expect(calls[1]).toEqual(['/kept/图 1.xlsx', type]);
  else
    expect(jest.mocked(shareAsync).mock.calls).toEqual([
      ['file:///kept/%E5%9B%BE%201.xlsx', { dialogTitle: '打开' }],
    ]);
});
