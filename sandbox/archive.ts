import { Router } from 'express';
import path from 'node:path';

export interface StoredFile {
  id: number;
  /** The document or record it belongs to. */
  bill: number | string;
  /** The line that a picture shows; absent for attachments of the whole document. */
  line?: string;
  name: string;
  /** Absent when the file is lost and only its entry is left. */
  content?: () => Buffer;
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

/** What the pictures of a part belong to, as they are no document's. */
export const partPictures = (PartNo: string) => `PartNo/${PartNo}`;

/** Path under the web server's address, unencoded, as the handlers tell it. */
export const pathOf = ({ id, name }: StoredFile) => `${FOLDER}/${id}/${name}`;

/** Attachments and pictures of the documents. They live in memory and are found by number, never by name. */
export class Archive {
  constructor(private files: StoredFile[] = []) {}

  store(file: Omit<StoredFile, 'id'>): StoredFile {
    const name = file.name.split(/[\\/]/).pop() || '未命名';
    const stored = { ...file, name, id: this.files.length + 1 };
    this.files.push(stored);
    return stored;
  }

  find = (test: (file: StoredFile) => boolean) => this.files.filter(test);
  attachmentsOf = (bill: StoredFile['bill']) => this.find((file) => file.bill === bill && !file.line);
  picturesOf = (bill: StoredFile['bill']) => this.find((file) => file.bill === bill && Boolean(file.line));
  picturesOfLine = (line: string) => this.find((file) => file.line === line);

  routes = () =>
    Router().get(`/${FOLDER}/:id/:name`, (request, response, next) => {
      const file = this.files[Number(request.params.id) - 1];
      if (!file?.content) return next();
      const { name } = file;
      // Only what a browser merely shows is handed out for showing: anything else could run in the app's origin.
      if (kindOf(name) === 'file' && path.extname(name) !== '.pdf') response.attachment(name);
      response
        .set({ 'X-Content-Type-Options': 'nosniff', 'Accept-Ranges': 'bytes' })
        .type(path.extname(name) || 'bin');
      const content = file.content();
      // Players ask for a video piece by piece.
      const pieces = request.range(content.length);
      if (!Array.isArray(pieces)) return response.send(content);
      const [{ start, end }] = pieces;
      response
        .status(206)
        .set('Content-Range', `bytes ${start}-${end}/${content.length}`)
        .send(content.subarray(start, end + 1));
    });
}
