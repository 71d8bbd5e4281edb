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
