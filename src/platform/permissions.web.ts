import { showAlert } from './alert';
import { allows, type Explanation, type PermissionState } from './permissions.types';

export { allows, type Explanation, type PermissionState };

/** What a browser asks the user about. It lets any page have the files that the user picks. */
const uses = {
  notifications: async () => {
    if ((await Notification.requestPermission()) !== 'granted') throw new Error('Notifications are refused');
  },
  camera: async () => {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    stream.getTracks().forEach((track) => track.stop());
  },
  location: () =>
    new Promise<unknown>((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject)),
  album: async () => undefined,
};

export type PermissionName = keyof typeof uses;

const browserNames = { notifications: 'notifications', camera: 'camera', location: 'geolocation' } as const;

const states = { granted: 'granted', denied: 'blocked', prompt: 'denied' } as const;

/** The browser's own record of a permission; rejects where the browser keeps none. */
const statusOf = async (name: keyof typeof browserNames) =>
  navigator.permissions.query({ name: browserNames[name] as PermissionName & 'notifications' });

/** Tells the state at once, and again whenever the user changes it in the browser. */
export function watchPermission(name: PermissionName, tell: (state: PermissionState) => void): () => void {
  if (name === 'album') {
    tell('granted');
    return () => undefined;
  }
  const end = new AbortController();
  statusOf(name).then((status) => {
    const show = () => tell(states[status.state]);
    if (end.signal.aborted) return;
    show();
    status.addEventListener('change', show, { signal: end.signal });
  }, console.log);
  return () => end.abort();
}

/** Whether browsers keep the camera, the position and notifications from the page, whatever the user allows. */
export const needsEncryption = () => !window.isSecureContext;

const sayEncryption = () =>
  showAlert(
    '需要加密连接',
    '只有通过 https 打开的网页才能使用相机、位置和通知，请改用以 https:// 开头的网址。',
  );

/** A browser asks when a permission is first used. */
export async function requestPermission(name: PermissionName): Promise<PermissionState> {
  if (name !== 'album' && needsEncryption()) {
    sayEncryption();
    return 'denied';
  }
  try {
    await uses[name]();
    return 'granted';
  } catch {
    const status = name === 'album' ? undefined : await statusOf(name).catch(() => undefined);
    return status ? states[status.state] : 'denied';
  }
}

/** The page that uses a camera or a file makes the browser ask by itself. */
export async function askFor(
  name: PermissionName,
  _explanation?: Explanation,
): Promise<PermissionState | null> {
  if (name !== 'location' || !needsEncryption()) return 'granted';
  sayEncryption();
  return null;
}
export const accepted = async (_explanation: Explanation) => true;

/** No page can open the browser's settings. */
export async function openSystemSettings(): Promise<void> {
  if (needsEncryption()) sayEncryption();
  else showAlert('在浏览器中打开权限', '请点击地址栏左侧的图标，在网站设置中选择“允许”。');
}
