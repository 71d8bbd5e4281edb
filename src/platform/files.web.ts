import axios from 'axios';
import { noteAsker } from './appUser';
import { fileStatus } from './fileStatus';
import type { FileLoad, KeptFile, SharedFile } from './files';

// A browser keeps what it loads in the user's own download folder: a file has a name there, but no path, and the
// browser itself offers to open or share it.

export const documentsFolder = '';
export const cacheFolder = '';
export const keepsFiles = false;

function save(content: Blob, name: string): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

export async function loadFile({ url, name, onProgress }: FileLoad) {
  const isHis = noteAsker();
  const { data, ...reply } = await axios.get<Blob>(url, {
    responseType: 'blob',
    validateStatus: null,
    onDownloadProgress: ({ loaded, total = 0 }) => onProgress(loaded, total),
  });
  const status = fileStatus(reply.status, reply.headers, name);
  if (status === 200 && isHis()) save(data, name);
  return { status, path: name };
}

export async function writeFile(
  folder: string,
  name: string,
  bytes: Uint8Array<ArrayBuffer>,
): Promise<string> {
  save(new Blob([bytes]), name);
  return name;
}

export async function openFile(_path: string): Promise<void> {}

/**
 * What every browser merely shows. Some pictures it would save under a name of its own; anything else could run as a
 * page of the app, and read its session.
 */
const shown = /^(image\/(?!svg|hei[cf]|tiff)|application\/pdf$|text\/plain$)/;

/** Shows a file that the user has picked in a tab of its own, or saves it. */
export async function openPicked(uri: string, name: string): Promise<void> {
  const content = await (await fetch(uri)).blob();
  if (shown.test(content.type)) window.open(uri, '_blank');
  else save(content, name);
}
export async function shareFile(_file: SharedFile): Promise<void> {}
export async function askForStorage(): Promise<void> {}
export const filesIn = async (_folder: string): Promise<KeptFile[]> => [];
export async function deleteFile(_path: string): Promise<void> {}
export const addressOf = (path: string) => path;
