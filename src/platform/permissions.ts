import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';
import { Linking } from 'react-native';
import { showAlert } from './alert';
import type { Explanation, PermissionState } from './permissions.types';

export type { Explanation, PermissionState };

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
}

/** How the system is asked about each permission. */
const permissions = {
  camera: { check: getCameraPermissionsAsync, request: requestCameraPermissionsAsync },
  /** Pictures; an older Android phone has one permission for all stored files. */
  album: {
    check: () => getPermissionsAsync(false, ['photo']),
    request: () => requestPermissionsAsync(false, ['photo']),
  },
} satisfies Record<string, { check: () => Promise<Answer>; request: () => Promise<Answer> }>;

export type PermissionName = keyof typeof permissions;

function stateOf({ granted, canAskAgain, accessPrivileges }: Answer): PermissionState {
  if (!granted) return canAskAgain ? 'denied' : 'blocked';
  return accessPrivileges === 'limited' ? 'limited' : 'granted';
}

export const checkPermission = async (name: PermissionName) => stateOf(await permissions[name].check());

/**
 * Asks for a permission where it is missing, after telling what it is for if there is an explanation. Null when the
 * user has turned that down. What to do with a refusal is for the caller to say.
 */
export async function askFor(
  name: PermissionName,
  explanation?: Explanation,
): Promise<PermissionState | null> {
  const state = await checkPermission(name);
  if (allows(state)) return state;
  if (explanation && !(await accepted(explanation))) return null;
  return stateOf(await permissions[name].request());
}

const accepted = ({ title, message }: Explanation) =>
  new Promise<boolean>((resolve) =>
    showAlert(title, message, [
      { text: '取消', style: 'cancel', onPress: () => resolve(false) },
      { text: '确认', onPress: () => resolve(true) },
    ]),
  );

export const allows = (state: PermissionState) => state === 'granted' || state === 'limited';

/** The app's page of the system settings. */
export const openSystemSettings = () => Linking.openSettings();
