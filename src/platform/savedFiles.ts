import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { noteAsker } from './appUser';
import { addressOf, loadFile, makeFolder, shareFile, typeOf } from './files';
import { addToAlbum } from './photoAlbum';
import { FolderError, type SavedFile } from './savedFiles.types';

export { FolderError };

const { fs } = BlobUtil;

/**
 * Loads a file to where the user finds it outside the app. Android: pictures in the album, all else in the phone's
 * downloads. iOS: pictures and videos in the album; for a document the share sheet asks where to, and false says that
 * nobody knows what came of it.
 */
export async function saveFile({ kind, ...file }: SavedFile): Promise<boolean> {
  if (Platform.OS === 'android') {
    const isPicture = kind === 'image';
    const folder = isPicture ? `${fs.dirs.PictureDir}/` : `${fs.dirs.LegacyDownloadDir}/TessaryApp/`;
    await makeFolder(folder).catch((failure: Error) => {
      throw new FolderError(failure.message);
    });
    const path = await load({ ...file, folder, name: await unusedName(folder, file.name) });
    if (isPicture) await addToAlbum(addressOf(path));
    return true;
  }
  const isHis = noteAsker();
  const path = await load({ ...file, folder: `${fs.dirs.CacheDir}/` });
  if (kind === 'document') {
    if (isHis()) await shareFile({ path, type: typeOf(path), title: '保存' });
    return false;
  }
  await addToAlbum(addressOf(path));
  return true;
}

async function load(file: Parameters<typeof loadFile>[0]): Promise<string> {
  const { status, path } = await loadFile(file);
  if (status !== 200) throw new Error(`Status ${status}`);
  // The last report may come short of the end.
  file.onProgress(1, 1);
  return path;
}

/** "a.pdf", else "a(1).pdf" and so on: no file that was saved earlier is lost. */
async function unusedName(folder: string, name: string): Promise<string> {
  const [, stem, ending] = /^(.+?)(\.[^.]*)?$/.exec(name) ?? ['', name, ''];
  let unused = name;
  for (let count = 1; await fs.exists(folder + unused); count++) unused = `${stem}(${count})${ending ?? ''}`;
  return unused;
}
