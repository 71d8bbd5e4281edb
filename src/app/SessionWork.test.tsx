import { render, waitFor } from '@testing-library/react-native';
import { launchCameraAsync } from 'expo-image-picker';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import { showAlert } from '@/platform/alert';
import { capture } from '@/platform/mediaPicker';
import { setLoginStatus } from '@/services/session';
import { store } from '@/services/state';
import { SessionWork } from './SessionWork';

jest.mock('./channel/useChannel', () => ({ useChannel: () => undefined }));
jest.mock('@/platform/alert');
jest.mock('expo-image-picker', () => ({ launchCameraAsync: jest.fn() }));
jest.mock('react-native-blob-util', () => {
  const file = { type: 'file', filename: 'camera.jpeg', size: '8', lastModified: `${Date.now() + 60_000}` };
  return { __esModule: true, default: { fs: { dirs: {}, lstat: async () => [file] } } };
});

test('whoever comes back to a new window reads where his photo is, and that no picker opens', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(36);
  setLoginStatus({ app_userid: '1', app_token: 't' });
  jest.mocked(launchCameraAsync).mockReturnValue(new Promise(() => {}));
  void capture('images');
  await waitFor(() => expect(launchCameraAsync).toHaveBeenCalled());
  await render(<SessionWork />, { wrapper: (app) => <Provider store={store} {...app} /> });
  const titles = () => jest.mocked(showAlert).mock.calls.map(([title]) => title);
  await waitFor(() => expect(titles()).toEqual(['已存入相册', '无法拍摄和选择照片']));
});
