import { useCallback, useState } from 'react';
import { recordsOf } from '@/services/rows';
import {
  countOf,
  GetBill_FilesCount,
  GetBill_FilesView,
  GetBill_ImgsCount,
  GetBill_ImgsView,
} from './requests';
import type { TabName } from './tabs';
import { useAnswer, type BillOnScreen } from './useAnswer';

/** The attachments and pictures of the document on screen, as far as the page has a tab for them. */
export function useBillFiles(bill: BillOnScreen, tabs: readonly TabName[]) {
  const [uploads, setUploads] = useState(0);
  const newest = { ...bill, reading: bill.reading && bill.reading + uploads };
  const [attached, pictured] = [tabs.includes('附件'), tabs.includes('图片')];
  return {
    files: useAnswer(attached ? GetBill_FilesView : undefined, recordsOf, newest),
    images: useAnswer(pictured ? GetBill_ImgsView : undefined, recordsOf, newest),
    counts: {
      附件: useAnswer(attached ? GetBill_FilesCount : undefined, countOf, newest).content,
      图片: useAnswer(pictured ? GetBill_ImgsCount : undefined, countOf, newest).content,
    } as Partial<Record<TabName, number>>,
    /** After an upload. */
    reload: useCallback(() => setUploads((count) => count + 1), []),
  };
}
