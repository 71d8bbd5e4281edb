import { addNetworkStateListener } from 'expo-network';
import { AppState } from 'react-native';
import { isOffline, onNetworkBack } from './network';

jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({ isConnected: true }),
  addNetworkStateListener: jest.fn(() => ({ remove: () => undefined })),
}));

test('a network that is gone only while the app is in the background counts as there, and its return is told', async () => {
  const back = jest.fn();
  onNetworkBack(back);
  await Promise.resolve();
  const [tell] = jest.mocked(addNetworkStateListener).mock.lastCall!;
  AppState.currentState = 'active';
  tell({ isConnected: false });
  expect(isOffline()).toBe(true);
  tell({ isConnected: true });
  AppState.currentState = 'background';
  tell({ isConnected: false });
  AppState.currentState = 'active';
  expect(isOffline()).toBe(false);
  tell({ isConnected: true });
  expect(back).toHaveBeenCalledTimes(2);
});
