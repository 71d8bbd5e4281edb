// What the presets lack of the phone, as far as the app needs it to draw.
const mockGranted = async () => ({ granted: true, canAskAgain: true });

jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-reanimated', () => require('react-native-reanimated/mock'));
jest.mock('react-native-sortables', () => {
  const { createElement } = require('react');
  const { View } = require('react-native');
  const Rows = ({ children, data, renderItem, keyExtractor }) =>
    createElement(
      View,
      null,
      data
        ? data.map((item, index) =>
            createElement(
              View,
              { key: keyExtractor ? keyExtractor(item) : index },
              renderItem({ item, index }),
            ),
          )
        : children,
    );
  return {
    __esModule: true,
    default: { Grid: Rows, Flex: Rows, Handle: Rows, Touchable: Rows, Layer: Rows },
  };
});
jest.mock('expo-sqlite', () => ({
  openDatabaseAsync: async () => ({
    runAsync: async () => ({}),
    getAllAsync: async () => [],
    closeAsync: async () => undefined,
  }),
}));
jest.mock('react-native-notify-kit', () => {
  const kit = require('react-native-notify-kit/jest-mock');
  kit.default.getInitialNotification = async () => null;
  return kit;
});
jest.mock('react-native-webview', () => {
  const { View } = require('react-native');
  return { __esModule: true, default: View, WebView: View };
});
jest.mock('expo-video', () => {
  const { View } = require('react-native');
  return {
    useVideoPlayer: () => ({ addListener: () => ({ remove: () => undefined }), play: () => undefined }),
    VideoView: View,
  };
});
jest.mock('react-native-enriched-html', () => {
  const { View } = require('react-native');
  return { __esModule: true, EnrichedTextInput: View };
});
jest.mock('expo-camera', () => ({ CameraView: require('react-native').View }));
jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: mockGranted,
  requestCameraPermissionsAsync: mockGranted,
  UIImagePickerPreferredAssetRepresentationMode: {},
}));
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: mockGranted,
  requestForegroundPermissionsAsync: mockGranted,
  requestBackgroundPermissionsAsync: mockGranted,
}));
jest.mock('expo-media-library', () => ({
  getPermissionsAsync: mockGranted,
  requestPermissionsAsync: mockGranted,
}));
jest.mock('@react-native-community/geolocation', () => ({
  __esModule: true,
  default: {
    setRNConfiguration: () => undefined,
    getCurrentPosition: (tell) => tell({ coords: { latitude: 22.5, longitude: 114 } }),
  },
}));
jest.mock('expo-location/next', () => ({
  Location: { getPosition: async () => ({ coordinates: { latitude: 22.5, longitude: 114 } }) },
}));
jest.mock('@react-native-community/netinfo', () => ({
  __esModule: true,
  default: {
    configure: () => undefined,
    fetch: async () => ({ type: 'wifi', details: {} }),
    addEventListener: () => () => undefined,
  },
}));
jest.mock('expo/fetch', () => require('./network'));

const { Image } = require('react-native');

Image.getSize = async (_, tell) => {
  const size = { width: 320, height: 240 };
  tell?.(size.width, size.height);
  return size;
};
