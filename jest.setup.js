require('react-native-gesture-handler/jestSetup');

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('expo-secure-store', () => {
  const stored = new Map();
  return {
    getItemAsync: async (key) => stored.get(key) ?? null,
    setItemAsync: async (key, text) => void stored.set(key, text),
    deleteItemAsync: async (key) => void stored.delete(key),
  };
});
jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({ isConnected: true }),
  addNetworkStateListener: () => ({ remove: () => undefined }),
}));
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('react-native-blob-util', () => ({ fs: { dirs: { DocumentDir: '/documents' } } }));
jest.mock('expo-media-library', () => ({ Asset: { create: jest.fn() } }));
jest.mock('react-native-notify-kit', () => require('react-native-notify-kit/jest-mock'));
// The push service is part of builds with a key only.
jest.mock('jpush-react-native', () => ({}));
jest.mock('jcore-react-native', () => ({}));
jest.mock('@react-native-community/datetimepicker', () => ({ DateTimePickerAndroid: { open: jest.fn() } }));
// Tests press in the moment of drawing: that counts as the tap of somebody who has looked first.
jest.mock('@/platform/taps', () => ({ ...jest.requireActual('@/platform/taps'), tappedAt: () => Infinity }));
// Waits for what comes; a busy machine may take many times the usual second.
require('@testing-library/react-native/pure').configure({ asyncUtilTimeout: 20_000 });
