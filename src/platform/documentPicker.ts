import { getDocumentAsync, type DocumentPickerResult } from 'expo-document-picker';
import { forAsker } from './appUser';
import { readingFiles } from './reading';

/** A document that the user has chosen. */
export interface PickedFile {
  name: string;
  uri: string;
  mimeType: string;
  /** In bytes, where the phone says it. */
  size?: number;
}

/** Lets the user choose any number of documents of these MIME types; none when the user cancels. */
export async function pickDocuments(types: string[]): Promise<PickedFile[]> {
  const { assets } = await forAsker<DocumentPickerResult>(
    () => readingFiles(getDocumentAsync({ type: types, multiple: true, base64: false })),
    () => ({ canceled: true, assets: null }),
  );
  return (assets ?? []).map(({ name, uri, mimeType = '', size }) => ({ name, uri, mimeType, size }));
}
