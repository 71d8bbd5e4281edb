import { shareAsync } from 'expo-sharing';
import { PermissionsAndroid, Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { askSystem } from './askSystem';
import { fileStatus } from './fileStatus';
import { mime } from './mime';

export interface FileLoad {
  url: string;
  /** Ends in "/"; made when it is missing. */
  folder: string;
  name: string;
  /** `total` is 0 or less while the length is not known. */
  onProgress: (received: number, total: number) => void;
}

export interface SharedFile {
  path: string;
  type: string;
  title: string;
}

/** A file on the phone. */
export interface KeptFile {
  name: string;
  /** In bytes. */
  size: number;
  /** In milliseconds. */
  time: number;
}

const { fs } = BlobUtil;

/** The app's documents folder, ending in "/". */
export const documentsFolder = `${fs.dirs.DocumentDir}/`;

export const cacheFolder = `${fs.dirs.CacheDir}/`;

/** What was downloaded stays where the app can list it. */
export const keepsFiles = true;

/** Makes the folder with its parents; the phone's cloud backup leaves it out. */
export async function makeFolder(folder: string): Promise<void> {
  await fs.mkdir(folder).catch(async (failure) => {
    if (!(await fs.isDir(folder))) throw failure;
  });
  // Up to iOS 16, react-native-blob-util (0.25.1) makes no address of a path with a blank, and says nothing.
  if (Platform.OS === 'ios')
    await BlobUtil.ios.excludeFromBackupKey(folder.split('/').map(encodeURIComponent).join('/'));
}

let loads = 0;

/** Loads a file into a folder. Gives the status and the file's path; only status 200 replaces a file of that name. */
export async function loadFile({ url, folder, name, onProgress }: FileLoad) {
  await makeFolder(folder);
  const path = folder + name;
  const unfinished = `${fs.dirs.CacheDir}/load-${Date.now()}-${++loads}`;
  try {
    const reply = await BlobUtil.config({ path: unfinished })
      .fetch('GET', url)
      .progress((received, total) => onProgress(Number(received), Number(total)));
    const info = reply.info();
    const status = fileStatus(info.status, info.headers, name);
    if (status === 200) await replace(path, unfinished);
    return { status, path };
  } finally {
    await fs.unlink(unfinished).catch(() => undefined);
  }
}

async function replace(path: string, by: string): Promise<void> {
  if (await fs.exists(path)) await fs.unlink(path);
  // The phone's shared storage is a volume of its own, to which a file can only be copied.
  await fs.mv(by, path).catch(() => fs.cp(by, path));
}

/** Writes a file, in place of one of that name, and gives its path. */
export async function writeFile(folder: string, name: string, bytes: Uint8Array): Promise<string> {
  await makeFolder(folder);
  await fs.writeFile(folder + name, Array.from(bytes), 'ascii');
  return folder + name;
}

/** The files of a folder; none when there is no such folder. */
export async function filesIn(folder: string): Promise<KeptFile[]> {
  const entries = await fs.lstat(folder).catch(() => []);
  return entries
    .filter(({ type, filename }) => type === 'file' && filename !== '.DS_Store')
    .map(({ filename, size, lastModified }) => ({
      name: filename,
      size: Number(size),
      time: Number(lastModified),
    }));
}

export const deleteFile = (path: string): Promise<void> => fs.unlink(path);

/** Shows the file, or lets the user choose an app for it; rejects when none can open it. */
export async function openFile(path: string): Promise<void> {
  if (Platform.OS === 'ios')
    await BlobUtil.ios
      .openDocument(path)
      // It shows the usual kinds only; another app may know more.
      .catch(() => shareFile({ path, type: typeOf(path), title: '打开' }));
  // Without a title the system shows its own chooser, in the phone's language, and tells when no app fits.
  else await BlobUtil.android.actionViewIntent(path, mime.getType(path) ?? '*/*');
}

/** Opens what a picker of the system has given, by its "file://" address. */
export const openPicked = (uri: string, _name: string) =>
  openFile(decodeURIComponent(uri.replace('file://', '')));

/** For the share sheet. */
export const typeOf = (path: string) => mime.getType(path) ?? 'application/octet-stream';

export const addressOf = (path: string) => `file://${path.split('/').map(encodeURIComponent).join('/')}`;

export async function shareFile({ path, type, title }: SharedFile): Promise<void> {
  // An iPhone knows the type by the name. Told of it, expo-sharing 58.0.24 adds its usual ending: "a.jpg.jpeg".
  const mimeType = Platform.OS === 'ios' ? undefined : type;
  await shareAsync(addressOf(path), { mimeType, dialogTitle: title });
}

/** Older Android phones ask before an app may write to the shared storage. */
export async function askForStorage(): Promise<void> {
  if (Platform.OS !== 'android') return;
  const permission = PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE;
  if (await PermissionsAndroid.check(permission)) return;
  await askSystem(() =>
    PermissionsAndroid.request(permission, {
      title: '需要存储空间权限',
      message: 'App提示您，需要存储权限',
      buttonNeutral: '等会问我',
      buttonNegative: '取消',
      buttonPositive: '同意',
    }),
  );
}
