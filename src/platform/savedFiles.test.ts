/*
 * Tests `saveFile` for the platform of the test run, with disk, album and share sheet replaced by
 * collections in memory. A loaded file joins `mockFiles`, where the mocked `exists` looks, so a
 * second save sees the first. All of it is reset before each test.
 */
import { Platform } from 'react-native';
import { saveFile } from './savedFiles';

const mockFiles = new Set<string>();
const mockAlbum: string[] = [];
const mockShared: string[] = [];
let mockStatus = 200;

jest.mock('react-native-blob-util', () => ({
  fs: {
    dirs: { CacheDir: '/cache', PictureDir: '/app/Pictures', LegacyDownloadDir: '/Download' },
    exists: async (path: string) => mockFiles.has(path),
  },
}));
jest.mock('./files', () => ({
  makeFolder: async () => undefined,
  addressOf: (path: string) => path,
  typeOf: () => '',
  loadFile: async ({ folder, name }: { folder: string; name: string }) => {
    // Only status 200 leaves a file, yet a path comes back either way: `saveFile` has to go by the
    // status.
    if (mockStatus === 200) mockFiles.add(folder + name);
    return { status: mockStatus, path: folder + name };
  },
  shareFile: async ({ path }: { path: string }) => void mockShared.push(path),
}));
jest.mock('./photoAlbum', () => ({ addToAlbum: async (uri: string) => void mockAlbum.push(uri) }));

beforeEach(() => {
  mockStatus = 200;
  [mockAlbum, mockShared].forEach((list) => (list.length = 0));
  mockFiles.clear();
});

const save = (kind: 'image' | 'video' | 'document', name: string) =>
  saveFile({ kind, name, url: 'http://erp/x', onProgress: () => undefined });

const android = Platform.OS === 'android';

test('a document saved twice is there twice; on iOS the share sheet takes it', async () => {
  // The second save starts once the first has ended; side by side, both could find the same name
  // unused.
  expect([await save('document', '合同.v2.pdf'), await save('document', '合同.v2.pdf')]).toEqual([
    android,
    android,
  ]);
  // The count goes before the last dot: "合同.v2" and ".pdf" become "合同.v2(1).pdf". In the iOS cache
  // the name is reused, so one path remains.
  expect([...mockFiles]).toEqual(
    android
      ? ['/Download/TessaryApp/合同.v2.pdf', '/Download/TessaryApp/合同.v2(1).pdf']
      : ['/cache/合同.v2.pdf'],
  );
  expect(mockShared).toHaveLength(android ? 0 : 2);
  expect(mockAlbum).toEqual([]);
});

test('a picture goes into the album', async () => {
  expect(await save('image', 'a.jpg')).toBe(true);
  expect(mockAlbum).toEqual([android ? '/app/Pictures/a.jpg' : '/cache/a.jpg']);
});

test('what the server does not have is not saved', async () => {
  mockStatus = 404;
  await expect(save('image', 'a.jpg')).rejects.toThrow();
  expect(mockAlbum).toEqual([]);
});
