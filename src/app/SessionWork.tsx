import { useEffect } from 'react';
import { AppState } from 'react-native';
import { AppVersion } from '@/services/constants';
import { $AppUpgrade } from '@/services/events';
import { Get_ServiceAppUpgradeInfo, isAppVersionUpdate, latestVersion } from '@/services/versions';
import { useChannel } from './channel/useChannel';
import { Logout } from '@/services/sessionCheck';

/** What runs beside the pages: notices, session check, version check. */
export function SessionWork() {
  useChannel();

  useEffect(() => {
    const watch = AppState.addEventListener('change', (state) => {
      if (state === 'active') Logout();
    });
    return () => watch.remove();
  }, []);

  useEffect(() => {
    offerUpgrade().catch(() => undefined);
  }, []);

  return null;
}

/** Opens the upgrade dialog when there is a newer version that the server doesn't block. */
async function offerUpgrade() {
  const { version: blocked } = await Get_ServiceAppUpgradeInfo();
  if (blocked === undefined) return;
  const { appVersion } = await latestVersion();
  if (appVersion && !blocked.split(',').includes(appVersion) && isAppVersionUpdate(AppVersion, appVersion)) {
    $AppUpgrade({ visible: true });
  }
}
