import fs from 'node:fs';
import path from 'node:path';
import type { ExpoConfig } from 'expo/config';
import defaults from './settings.defaults.json';

const ownFile = path.join(__dirname, 'settings.json');
const own: Partial<typeof defaults> = fs.existsSync(ownFile)
  ? JSON.parse(fs.readFileSync(ownFile, 'utf8'))
  : {};

/** TESSARY_ERP_SERVER sets `erpServer`; records are given as JSON. */
function fromEnvironment(name: string, fallback: unknown): unknown {
  // eslint-disable-next-line expo/no-dynamic-env-var -- read once, while the app is built
  const text = process.env[`TESSARY_${name.replace(/[A-Z]/g, (letter) => `_${letter}`).toUpperCase()}`];
  if (text === undefined) return fallback;
  return typeof fallback === 'string' ? text : JSON.parse(text);
}

const settings = Object.fromEntries(
  Object.entries({ ...defaults, ...own }).map(([name, value]) => [name, fromEnvironment(name, value)]),
);

const config: ExpoConfig = {
  name: 'Tessary',
  slug: 'tessary',
  scheme: 'tessary',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  ios: { bundleIdentifier: 'com.ombrix.tessary', supportsTablet: true },
  android: { package: 'com.ombrix.tessary' },
  web: { bundler: 'metro', output: 'single', name: 'Tessary', lang: 'zh-CN' },
  plugins: ['expo-sqlite', 'expo-secure-store', 'expo-localization', 'expo-font', 'expo-asset'],
  extra: { settings },
};

export default config;
