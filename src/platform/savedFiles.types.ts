import type { FileLoad } from './files';

export interface SavedFile extends Omit<FileLoad, 'folder'> {
  kind: 'image' | 'video' | 'document';
}

/** The phone refuses the folder. */
export class FolderError extends Error {}
