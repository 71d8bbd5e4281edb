import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import {
  getForegroundPermissionsAsync,
  requestBackgroundPermissionsAsync,
  requestForegroundPermissionsAsync,
  type LocationPermissionResponse,
} from 'expo-location';
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';
import { Linking, Platform } from 'react-native';
import { showAlert } from './alert';
import { onAppActive } from './appInFront';
import { askSystem } from './askSystem';
import { askToNotify, isNotifying } from './notifications';
import { allows, type Explanation, type PermissionState } from './permissions.types';

export { allows, type Explanation, type PermissionState };

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
}

/** How the system is asked about each permission. */
const permissions = {
  camera: {
    check: getCameraPermissionsAsync,
    request: () => askSystem(requestCameraPermissionsAsync),
  },
  /** Pictures; an older Android phone has one permission for all stored files. */
  album: {
    check: () => getPermissionsAsync(false, ['photo']),
    request: () => askSystem(() => requestPermissionsAsync(false, ['photo'])),
  },
  notifications: {
    check: async () => ({ granted: await isNotifying(), canAskAgain: true }),
    request: async () => {
      await askToNotify();
      return { granted: await isNotifying(), canAskAgain: true };
    },
  },
  /** To the metre on Android. iOS is asked for any time; while the app is in use will do. */
  location: Platform.select({
    android: {
      check: async () => precise(await getForegroundPermissionsAsync()),
      request: async () => {
        const answer = await askSystem(requestForegroundPermissionsAsync);
        return answer && precise(answer);
      },
    },
    default: {
      check: getForegroundPermissionsAsync,
      request: async () => {
        await askSystem(requestBackgroundPermissionsAsync);
        return getForegroundPermissionsAsync();
      },
    },
  }),
} satisfies Record<string, { check: () => Promise<Answer>; request: () => Promise<Answer | undefined> }>;

export type PermissionName = keyof typeof permissions;

function precise({ canAskAgain, android }: LocationPermissionResponse): Answer {
  return { granted: android?.accuracy === 'fine', canAskAgain };
}

function stateOf({ granted, canAskAgain, accessPrivileges }: Answer): PermissionState {
  if (!granted) return canAskAgain ? 'denied' : 'blocked';
  return accessPrivileges === 'limited' ? 'limited' : 'granted';
}

const checkPermission = async (name: PermissionName) => stateOf(await permissions[name].check());
export async function requestPermission(name: PermissionName) {
  const { check, request } = permissions[name];
  return stateOf((await request()) ?? (await check()));
}

/** Tells the state at once, and again whenever the user may have changed it in the system settings. */
export function watchPermission(name: PermissionName, tell: (state: PermissionState) => void): () => void {
  const check = () => checkPermission(name).then(tell, console.log);
  check();
  return onAppActive(check);
}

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
  // Refused for good, it isn't asked for any more. But on Android a question that was closed with "back" counts so, too.
  if (state === 'blocked') return Platform.OS === 'android' ? requestPermission(name) : state;
  if (explanation && !(await accepted(explanation))) return null;
  return requestPermission(name);
}

/** Tells what a permission is for; false when the user turns it down. */
export const accepted = ({ title, message }: Explanation) =>
  new Promise<boolean>((resolve) =>
    showAlert(title, message, [
      { text: '取消', style: 'cancel', onPress: () => resolve(false) },
      { text: '确认', onPress: () => resolve(true) },
    ]),
  );

/** The app's page of the system settings. */
export const openSystemSettings = () => Linking.openSettings();

/** Browsers give the camera and the position to encrypted pages only. */
export const needsEncryption = () => false;
