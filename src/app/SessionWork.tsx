import { useEffect } from 'react';
import { AppState } from 'react-native';
import { onStoredElsewhere } from '@/platform/otherTabs';
import { AppVersion } from '@/services/constants';
import { $AppUpgrade } from '@/services/events';
import { sessionKey } from '@/services/session';
import { Logout } from '@/services/sessionCheck';
import { store } from '@/services/state';
import { emptyUser, type UserInfo } from '@/services/state/login';
import { readItem, USERINFO } from '@/services/storage';
import { Get_ServiceAppUpgradeInfo, isAppVersionUpdate, latestVersion } from '@/services/versions';
import { useChannel } from './channel/useChannel';

/** What runs beside the pages: notices, session check, version check. */
export function SessionWork() {
  useChannel();

  useEffect(() => {
    const watch = AppState.addEventListener('change', (state) => {
      if (state === 'active') Logout();
    });
    return () => watch.remove();
  }, []);

  useEffect(() => onStoredElsewhere(followSession, USERINFO), []);

  useEffect(() => {
    offerUpgrade().catch(() => undefined);
  }, []);

  return null;
}

/** The page is starting anew already, and follows nothing more. */
let isLeaving = false;

/**
 * The session has changed in another tab of the browser, and with it the cookies of this one. The page stays for the user
 * who had opened it, and for whoever was asked to log in for it.
 */
async function followSession() {
  const user = store.getState().login;
  const stored = (await readItem<UserInfo>(USERINFO)) ?? emptyUser;
  if (isLeaving || sessionKey(stored) === sessionKey(user)) return;
  isLeaving = true;
  if (!user.app_token || stored.app_userid === user.app_userid) window.location.reload();
  else window.location.replace('/');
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
