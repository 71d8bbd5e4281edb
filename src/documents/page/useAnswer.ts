import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import { painted } from '@/platform/painted';
import { quietly } from '@/services/http';
import type { BillQuery } from './requests';

/** The document on screen. */
export interface BillOnScreen extends BillQuery {
  /** Grows whenever what belongs to the document is to be read anew; 0 until the server has let the user in. */
  reading: number;
}

/**
 * What belongs to the document on screen: its attachments, progress, related documents. It is read anew with the document,
 * mostly unasked: where that fails, an empty list stays one.
 */
export function useAnswer<Content>(
  request: ((bill: BillQuery) => Promise<Content>) | undefined,
  { BillID, BillPage, reading }: BillOnScreen,
) {
  const wanted = request && reading > 0 ? BillID : undefined;
  return useRecord(wanted, (id) => painted().then(() => quietly(() => request!({ BillID: id, BillPage }))), {
    ...once,
    opening: reading,
  });
}
