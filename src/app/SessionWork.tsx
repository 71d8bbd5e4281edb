import { useEffect } from 'react';
import { Platform } from 'react-native';
import { showAlert } from '@/platform/alert';
import { onAppActive } from '@/platform/appInFront';
import { onStoredElsewhere } from '@/platform/otherTabs';
import { painted } from '@/platform/painted';
import { AppVersion } from '@/services/constants';
import { $AppUpgrade } from '@/services/events';
import { joinedIn } from '@/services/format';
import { sessionKey } from '@/services/session';
import { Logout } from '@/services/sessionCheck';
import { store, useUser } from '@/services/state';
import { emptyUser, type UserInfo } from '@/services/state/login';
import { readItem, USERINFO } from '@/services/storage';
import { Get_ServiceAppUpgradeInfo, isAppVersionUpdate, latestVersion } from '@/services/versions';
import { useChannel } from './channel/useChannel';

/** What runs beside the pages: notices, session check, version check. */
export function SessionWork() {
  useChannel();

  useEffect(() => onAppActive(Logout), []);

  const session = sessionKey(useUser());
  useEffect(() => {
    if (session && Platform.OS === 'android') tellOfLost().catch(() => undefined);
  }, [session]);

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

/** Android has ended the app under an open camera, or only its window: the page that had asked for the photo is gone. */
async function tellOfLost() {
  await painted();
  const { isPickerOpen, keepLost } = await import('@/platform/mediaPicker');
  const isStuck = isPickerOpen();
  if (await keepLost().catch(() => false))
    showAlert('已存入相册', '拍摄时应用被手机系统关闭，拍到的内容已存入手机相册。请从相册选择后上传。');
  if (isStuck)
    showAlert('无法拍摄和选择照片', '请先提交正在填写的内容，再从手机的最近任务中关闭应用，然后重新打开。');
}

/** Opens the upgrade dialog when there is a newer version that the server doesn't block. */
async function offerUpgrade() {
  const { version: blocked } = await Get_ServiceAppUpgradeInfo();
  if (blocked === undefined) return;
  const { appVersion } = await latestVersion();
  if (appVersion && !joinedIn(blocked).includes(appVersion) && isAppVersionUpdate(AppVersion, appVersion)) {
    $AppUpgrade({ visible: true });
  }
}
