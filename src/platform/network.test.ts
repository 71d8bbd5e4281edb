import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { AppState } from 'react-native';
import { isOffline, onNetworkBack } from './network';

jest.mock('expo-network', () => ({
  getNetworkStateAsync: jest.fn(async () => ({ isConnected: true })),
  addNetworkStateListener: jest.fn(() => ({ remove: () => undefined })),
}));

const [, change] = jest.mocked(AppState.addEventListener).mock.lastCall!;

test('a network that is gone only while the app is in the background counts as there, and its return is told', async () => {
  jest.useFakeTimers();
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

  // This one stays away, and nothing more is told.
  AppState.currentState = 'background';
  tell({ isConnected: false });
  jest.mocked(getNetworkStateAsync).mockResolvedValue({ isConnected: false });
  AppState.currentState = 'active';
  change('active');
  expect(isOffline()).toBe(false);
  await jest.advanceTimersByTimeAsync(1000);
  expect(isOffline()).toBe(true);
});
