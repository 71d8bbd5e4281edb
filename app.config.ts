import fs from 'node:fs';
import path from 'node:path';
import type { ExpoConfig } from 'expo/config';
import defaults from './settings.defaults.json';

const ownFile = path.join(__dirname, 'settings.json');
// eslint-disable-next-line @typescript-eslint/no-require-imports -- it names a file that it can't read, and takes it from any editor
const own: Partial<typeof defaults> = fs.existsSync(ownFile) ? require(ownFile) : {};

/** TESSARY_ERP_SERVER sets `erpServer`; records are given as JSON. */
function fromEnvironment(name: string, fallback: unknown): unknown {
  // eslint-disable-next-line expo/no-dynamic-env-var -- read once, while the app is built
  const text = process.env[`TESSARY_${name.replace(/[A-Z]/g, (letter) => `_${letter}`).toUpperCase()}`];
  if (text === undefined) return fallback;
  return typeof fallback === 'string' ? text : JSON.parse(text);
}

/** Paths that begin with "/" are put behind these. */
const bare = ['attendanceServer', 'crmServer', 'tencentMapSite', 'amapSite', 'baiduMapSite'];

/** What is mistyped would show in the app alone, as requests that fail. */
function addressIn(name: string, text: string): string {
  const address = text.trim();
  if (address !== '' && !/^https?:\/\/[^/]/i.test(address))
    throw new Error(`${name} has to begin with "http://" or "https://": ${address}`);
  return address && address.replace(/\/*$/, bare.includes(name) ? '' : '/');
}

function checked(name: string, value: unknown): unknown {
  if (!(name in defaults)) throw new Error(`settings.json: there is no setting "${name}"`);
  if (value === null) throw new Error(`${name} can't be null`);
  if (name === 'tenantServers') {
    const servers = Object.entries(value as Record<string, string>);
    return Object.fromEntries(servers.map(([code, text]) => [code, addressIn(name, text)]));
  }
  if (name === 'tenantDomainSuffix')
    return String(value)
      .trim()
      .replace(/(?<=.)\/*$/, '/');
  return /(Server|Site|geocoder)$/.test(name) ? addressIn(name, String(value)) : value;
}

const settings = Object.fromEntries(
  Object.entries({ ...defaults, ...own }).map(([name, value]) => [
    name,
    checked(name, fromEnvironment(name, value)),
  ]),
);

const appId = 'com.ombrix.tessary';

/** The push service stands in the native projects only when there is a key for it. */
const withPush = Boolean(settings.pushKey);
const pushService = { appKey: settings.pushKey, channel: 'dev', packageName: appId };

/** Servers without encryption; some settings hold several. */
const httpAddresses = Object.values(settings)
  .flatMap((value) => (typeof value === 'string' ? value : Object.values(value as Record<string, string>)))
  .filter((address) => /^http:/i.test(address));

const photosPermission = '用于选择要上传的图片和视频，以及保存单据的图片和视频。';

const locationPermission = '用于考勤打卡时核对打卡地点。';

const roboto = (weight: number, name: string) => ({
  path: `./node_modules/@expo-google-fonts/roboto/${weight}${name}/Roboto_${weight}${name}.ttf`,
  weight,
});

const config: ExpoConfig = {
  name: 'Tessary',
  slug: 'tessary',
  scheme: 'tessary',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  ios: {
    bundleIdentifier: appId,
    supportsTablet: true,
    infoPlist: {
      // The system's own pages, such as its share sheet, speak the language of the phone.
      CFBundleLocalizations: ['zh-Hans'],
      CFBundleAllowMixedLocalizations: true,
      NSLocalNetworkUsageDescription: '用于连接公司网络中的服务器。',
    },
    entitlements: {
      'com.apple.developer.networking.wifi-info': true,
      ...(withPush && {
        // The store's build gets its own when it is signed.
        'aps-environment': 'development',
        'com.apple.developer.usernotifications.time-sensitive': true,
      }),
    },
  },
  android: {
    package: appId,
    adaptiveIcon: {
      foregroundImage: './assets/adaptiveIcon.png',
      monochromeImage: './assets/adaptiveIconMono.png',
      backgroundColor: '#0066ff',
    },
    // Packages ask for these, the app doesn't need them: the phone's own camera records the sound of a video.
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      'android.permission.ACCESS_BACKGROUND_LOCATION',
      'android.permission.GET_TASKS',
      'android.permission.READ_PHONE_STATE',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
  },
  web: {
    bundler: 'metro',
    output: 'single',
    name: 'Tessary',
    lang: 'zh-CN',
    favicon: './assets/favicon.png',
  },
  plugins: [
    'expo-sqlite',
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-localization',
    'expo-asset',
    [
      'expo-image-picker',
      {
        cameraPermission: '用于扫码，以及拍摄要上传的图片和视频。',
        microphonePermission: '用于录制要上传的视频的声音。',
        photosPermission,
      },
    ],
    [
      'expo-media-library',
      {
        photosPermission,
        savePhotosPermission: '用于把单据的图片和视频保存到相册。',
        granularPermissions: ['photo'],
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: locationPermission,
        locationAlwaysAndWhenInUsePermission: locationPermission,
        locationAlwaysPermission: false,
        locationFullAccuracyPermission: false,
        // The package can read motion data, so the app store wants a text; the app doesn't ask for any.
        motionUsagePermission: '应用不使用运动数据。',
      },
    ],
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 120, backgroundColor: '#ffffff' }],
    [
      'react-native-notify-kit',
      {
        android: { icons: [{ name: 'ic_small_icon', type: 'small', path: './assets/ic_small_icon.png' }] },
      },
    ],
    './plugins/withAllCode',
    './plugins/withTheme',
    './plugins/withOneSending',
    [
      'expo-font',
      {
        android: {
          fonts: [
            {
              fontFamily: 'Roboto',
              fontDefinitions: [roboto(400, 'Regular'), roboto(600, 'SemiBold')],
            },
          ],
        },
      },
    ],
    ['./plugins/withSounds', ['./assets/sounds/default1.wav']],
    ...(httpAddresses.length ? [['./plugins/withHttp', httpAddresses] as [string, string[]]] : []),
    ...(withPush
      ? ['./plugins/withPushEnvironment', ['mx-jpush-expo', pushService] as [string, object]]
      : []),
  ],
  extra: { settings },
};

export default config;
