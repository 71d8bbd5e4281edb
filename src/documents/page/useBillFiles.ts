/*
 * Asks for a document's files, its pictures and the count of each, leaving out the requests of a
 * kind whose tab is missing from `names`. The four share one parameter object, so `reload` renews
 * them together by raising a counter in it.
 */
import { useState } from 'react';
import { GetBill_FilesCount, GetBill_FilesView, GetBill_ImgsCount, GetBill_ImgsView } from './requests';
import { useAnswer } from './useAnswer';
import type { ShownBill } from './useBill';

/** The attachments and pictures of the document on screen, as far as the page shows them. */
export function useBillFiles({ BillPage, id: BillID, reading }: ShownBill, names: readonly string[]) {
  const [uploads, setUploads] = useState(0);
  // A falsy `reading` passes through unchanged; otherwise uploads are added, so reading 3 after
  // two uploads becomes 5.
  const newest = { BillPage, BillID, reading: reading && reading + uploads };
  const [attached, pictured] = [names.includes('附件'), names.includes('图片')];
  return {
    files: useAnswer(attached ? GetBill_FilesView : undefined, newest),
    fileCount: useAnswer(attached ? GetBill_FilesCount : undefined, newest).content,
    images: useAnswer(pictured ? GetBill_ImgsView : undefined, newest),
    imageCount: useAnswer(pictured ? GetBill_ImgsCount : undefined, newest).content,
    /** After an upload. */
    reload: () => setUploads((count) => count + 1),
  };
}

export type BillFiles = ReturnType<typeof useBillFiles>;
