import { loadFile } from './files';
import { FolderError, type SavedFile } from './savedFiles.types';

export { FolderError };

/** Saves a file as the browser saves its downloads. */
export async function saveFile({ kind: _kind, ...file }: SavedFile): Promise<boolean> {
  const { status } = await loadFile({ ...file, folder: '' });
  if (status !== 200) throw new Error(`Status ${status}`);
  return true;
}
