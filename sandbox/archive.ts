import { Router } from 'express';
import path from 'node:path';

export interface StoredFile {
  id: number;
  /** The document it belongs to. */
  bill: number;
  /** The line that a picture shows; absent for attachments of the whole document. */
  line?: string;
  name: string;
  content: () => Buffer;
  time: string;
  user: string;
}

const FOLDER = 'uploadFile_Img';
const kinds: Record<string, string> = {
  '.jpg': 'image',
  '.jpeg': 'image',
  '.png': 'image',
  '.gif': 'image',
  '.webp': 'image',
  '.mp4': 'Video',
  '.mov': 'Video',
};

export const kindOf = (name: string) => kinds[path.extname(name).toLowerCase()] ?? 'file';

/** Path under the web server's address, unencoded, as the handlers tell it. */
export const pathOf = ({ id, name }: StoredFile) => `${FOLDER}/${id}/${name}`;

/** Attachments and pictures of the documents. They live in memory and are found by number, never by name. */
export class Archive {
  private files: StoredFile[] = [];

  store(file: Omit<StoredFile, 'id'>): StoredFile {
    const name = file.name.split(/[\\/]/).pop() || '未命名';
    const stored = { ...file, name, id: this.files.length + 1 };
    this.files.push(stored);
    return stored;
  }

  attachmentsOf = (bill: number) => this.files.filter((file) => file.bill === bill && !file.line);
  picturesOf = (bill: number) => this.files.filter((file) => file.bill === bill && file.line);
  picturesOfLine = (line: string) => this.files.filter((file) => file.line === line);

  routes = () =>
    Router().get(`/${FOLDER}/:id/:name`, (request, response, next) => {
      const file = this.files[Number(request.params.id) - 1];
      if (!file) return next();
      const { name } = file;
      // Only what a browser merely shows is handed out for showing: anything else could run in the app's origin.
      if (kindOf(name) === 'file' && path.extname(name) !== '.pdf') response.attachment(name);
      response
        .set('X-Content-Type-Options', 'nosniff')
        .type(path.extname(name) || 'bin')
        .send(file.content());
    });
}
