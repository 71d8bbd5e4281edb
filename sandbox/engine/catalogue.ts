import path from 'node:path';
import { exportsOf } from './folder';
import type { DocumentTypes, Morning, Story } from './types';

const folder = path.join(__dirname, '..', 'documents');

/** Every type of document and record, by its `BillPage`. */
export const documentTypes: DocumentTypes = {};
for (const [file, types] of exportsOf<DocumentTypes>(folder, 'types')) {
  for (const [page, type] of Object.entries(types)) {
    const rival = Object.entries(documentTypes).find(
      ([other, { prefix }]) => other === page || prefix === type.prefix,
    );
    if (rival) throw new Error(`${file}: ${page} (${type.prefix}) is taken by ${rival[0]}`);
    documentTypes[page] = type;
  }
}

/** Numbers of a type begin with its prefix, so that no other type's documents can move them. */
export const firstId = (page: string) =>
  100_000 * [...documentTypes[page].prefix].reduce((sum, letter) => sum * 27 + letter.charCodeAt(0) - 64, 0);

export const mornings = exportsOf<Morning>(folder, 'morning');

/** "RuKu paid" → the steps that follow, each with a name of its own. */
export const steps = new Map<string, { name: string; act: Story[string] }[]>();
for (const [file, story] of exportsOf<Story>(folder, 'story')) {
  for (const [event, act] of Object.entries(story)) {
    steps.set(event, [...(steps.get(event) ?? []), { name: `${file} ${event}`, act }]);
  }
}
