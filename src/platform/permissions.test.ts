import { Platform } from 'react-native';
import { showAlert } from './alert';
import { askFor } from './permissions';

jest.mock('./alert');
jest.mock('expo-location', () => ({}));
jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: async () => ({ granted: false, canAskAgain: false }),
  requestCameraPermissionsAsync: async () => ({ granted: true, canAskAgain: true }),
}));

test('Android asks again, without the explanation, where a question may have been closed with "back"', async () => {
  const state = await askFor('camera', { title: '相机权限申请', message: '用于扫码' });
  expect(state).toBe(Platform.OS === 'android' ? 'granted' : 'blocked');
  expect(showAlert).not.toHaveBeenCalled();
});
