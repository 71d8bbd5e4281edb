import busboy from 'busboy';
import type { Request } from 'express';
import { buffer } from 'node:stream/consumers';

interface SentFile {
  name: string;
  type: string;
  content: Buffer;
}

export interface Body {
  fields: Record<string, string>;
  files: SentFile[];
}

/** Reads a form, urlencoded or multipart; its fields keep their order. */
export async function readBody(request: Request): Promise<Body> {
  const body: Body = { fields: {}, files: [] };
  if (!/^(multipart|application\/x-www-form-urlencoded)/.test(request.headers['content-type'] ?? '')) {
    request.resume();
    return body;
  }
  const reading: Promise<unknown>[] = [];
  await new Promise((resolve, reject) => {
    const form = busboy({
      headers: request.headers,
      defParamCharset: 'utf8',
      limits: { fileSize: 100e6, files: 30 },
    });
    form.on('field', (name, value) => (body.fields[name] = value));
    form.on('file', (_, stream, { filename, mimeType }) => {
      reading.push(
        buffer(stream).then((content) => body.files.push({ name: filename ?? '', type: mimeType, content })),
      );
    });
    form.on('close', resolve);
    form.on('error', reject);
    request.pipe(form);
  });
  await Promise.all(reading);
  return body;
}

export function cookiesOf(request: Request): Record<string, string> {
  return Object.fromEntries(
    (request.headers.cookie ?? '').split(';').map((pair) => {
      const [name, ...value] = pair.trim().split('=');
      return [name, value.join('=')];
    }),
  );
}
