import { launchCameraAsync } from 'expo-image-picker';
import { Asset } from 'expo-media-library';
import { Platform } from 'react-native';
import { setAppUser } from './appUser';
import { capture, isPickerOpen, keepLost, pickMedia } from './mediaPicker';

const mockFolder = new Map<string, { size: number; lastModified: string }>();
const mockWrite = (name: string, size: number) => {
  // In whole seconds, as some phones do.
  const lastModified = `${Math.floor(Date.now() / 1000) * 1000}`;
  mockFolder.set(name, { size, lastModified });
  return { canceled: false, assets: [{ uri: `file:///cache/ImagePicker/${name}` }] };
};

jest.mock('react-native-blob-util', () => {
  const lstat = async (folder: string) =>
    folder === '/cache/ImagePicker/'
      ? [...mockFolder].map(([filename, file]) => ({ type: 'file', filename, ...file }))
      : Promise.reject(new Error('no such folder'));
  return { __esModule: true, default: { fs: { dirs: { CacheDir: '/cache' }, lstat } } };
});
jest.mock('expo-media-library', () => ({ Asset: { create: jest.fn() }, requestPermissionsAsync: jest.fn() }));
jest.mock('expo-image-picker', () => ({
  UIImagePickerPreferredAssetRepresentationMode: {},
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(async () => mockWrite('picked.jpeg', 7)),
}));

const album = jest.mocked(Asset.create);
const inAlbum = () => album.mock.calls.map(([uri]) => uri);
const photo = 'file:///cache/ImagePicker/camera.jpeg';
const minute = () => jest.advanceTimersByTimeAsync(60_000);

beforeEach(async () => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(36);
  album.mockReset();
  mockFolder.clear();
  setAppUser('1');
  await pickMedia('images', 1);
  await minute();
});

/** The picker makes an empty file, which the camera fills. No answer comes once Android has ended the app. */
async function takeAndEnd(size: number) {
  jest.mocked(launchCameraAsync).mockImplementationOnce(() => {
    mockWrite('camera.jpeg', 0);
    return new Promise(() => {});
  });
  void capture('images');
  await minute();
  if (size) mockWrite('camera.jpeg', size);
  await minute();
}

test('nothing is left to do where the camera has answered', async () => {
  jest.mocked(launchCameraAsync).mockImplementationOnce(async () => mockWrite('copy.jpeg', 8) as never);
  await capture('images');
  expect(isPickerOpen()).toBe(false);
  expect(await keepLost()).toBe(false);
  expect(inAlbum()).toEqual(['file:///cache/ImagePicker/copy.jpeg']);
});

test('a photo whose camera never answers goes into the album, once, and for nobody else', async () => {
  await takeAndEnd(8);
  expect(isPickerOpen()).toBe(true);
  setAppUser('2');
  await pickMedia('images', 1);
  expect(await keepLost()).toBe(false);
  setAppUser('1');
  album.mockRejectedValueOnce(new Error('The phone is full'));
  await expect(keepLost()).rejects.toThrow('full');
  expect(await keepLost()).toBe(true);
  expect(await keepLost()).toBe(false);
  expect(inAlbum()).toEqual([photo, photo]);
});

test('after a cancel, what was picked since is no photo of his', async () => {
  await takeAndEnd(0);
  setAppUser('2');
  await pickMedia('images', 1);
  setAppUser('1');
  expect(await keepLost()).toBe(false);
  expect(inAlbum()).toEqual([]);
});
