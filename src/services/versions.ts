import { Platform } from 'react-native';
import { isNewBuildServed } from '@/platform/servedBuild';
import { ask } from './ask';
import { AppVersion } from './constants';
import { formEncode } from './endpoints';
import { textOf } from './format';
import { FetchPost } from './http';
import { settings } from './settings';

/** The latest version, with its release notes. */
export interface AppUpgradeInfo {
  appVersion?: string;
  description: string;
}

export async function Get_AndroidAppUpgradeInfo(): Promise<AppUpgradeInfo> {
  try {
    const { version, description } = await ask<{ version: string; description: string }>('comm/version.ashx');
    return { appVersion: textOf(version), description: description!.replaceAll(';', '\n') };
  } catch {
    throw '发生了错误Get_AndroidAppUpgradeInfo';
  }
}

export async function Get_IosAppUpgradeInfo(): Promise<AppUpgradeInfo> {
  try {
    const query = formEncode({ id: settings.appStoreId, country: 'cn', entity: 'software' });
    const { results } = await FetchPost<{ results: { version: string; releaseNotes: string }[] }>(
      `${settings.appStoreLookup}?${query}`,
    );
    return { appVersion: results[0].version, description: results[0].releaseNotes };
  } catch {
    throw '发生了错误Get_IosAppUpgradeInfo';
  }
}

/** A browser runs what the server serves: as long as that is the same build, it has the latest version. */
async function webUpgradeInfo(): Promise<AppUpgradeInfo> {
  const latest = await Get_AndroidAppUpgradeInfo();
  return (await isNewBuildServed()) ? latest : { ...latest, appVersion: AppVersion };
}

/** The latest version as this platform's store, or the ERP server, knows it. */
export const latestVersion = Platform.select({
  ios: Get_IosAppUpgradeInfo,
  web: webUpgradeInfo,
  default: Get_AndroidAppUpgradeInfo,
});

/** Versions that must not be offered at start. */
export const Get_ServiceAppUpgradeInfo = () => ask<{ version: string }>('comm/version.ashx?action=block');

const partsOf = (version: string) => version.split('.').map((part) => Number(part) || 0);

/** Whether the latest version is newer; missing parts and parts that are no numbers count 0. */
export function isAppVersionUpdate(current?: string, latest?: string): boolean {
  if (!current || !latest) return false;
  const [now, next] = [partsOf(current), partsOf(latest)];
  for (let index = 0; index < Math.max(now.length, next.length); index++) {
    const difference = (next[index] ?? 0) - (now[index] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}
