import { useEffect } from 'react';
import { AppState } from 'react-native';
import { AppVersion } from '@/services/constants';
import { $AppUpgrade } from '@/services/events';
import { showPendingApprovals } from '@/services/notices';
import { useUser } from '@/services/state';
import { Get_ServiceAppUpgradeInfo, isAppVersionUpdate, latestVersion } from '@/services/versions';
import { useChannel } from './channel/useChannel';
import { Logout } from './sessionCheck';

/** What runs beside the pages: notices, approval counts, session check, version check. */
export function SessionWork() {
  const { app_token } = useUser();
  useChannel();

  useEffect(() => {
    if (app_token) showPendingApprovals();
  }, [app_token]);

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
  const blocked = (await Get_ServiceAppUpgradeInfo()).version.split(',');
  const { appVersion } = await latestVersion();
  if (appVersion && !blocked.includes(appVersion) && isAppVersionUpdate(AppVersion, appVersion)) {
    $AppUpgrade({ visible: true });
  }
}
