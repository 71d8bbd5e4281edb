import { readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

const load = createRequire(__filename);

/** What the files below a folder export under one name, by file. New files need no list. */
export function exportsOf<T>(folder: string, name: string): [file: string, found: T][] {
  return (
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => file.endsWith('.ts'))
      // The company grows from these names, and is the same on every system.
      .map((file) => file.replaceAll(path.sep, '/'))
      .sort()
      .flatMap((file): [string, T][] => {
        const found = (load(path.join(folder, file)) as Record<string, T>)[name];
        return found ? [[file, found]] : [];
      })
  );
}
