/*
 * Fetches a tab's rows on mount and whenever the request or the document's key changes, turning
 * the outcome into data, an empty flag and a retry. `request` must keep its identity between
 * renders, or each render would fetch again.
 */
import { useCallback, useEffect, useState } from 'react';
import { useNewest } from '../useNewest';
import { rowsOf, type BillQuery, type BillRecord } from './requests';

type Request = (call: { Query: BillQuery }) => Promise<unknown>;

/** The rows that a tab asks for by itself, in the form in which `LoadingPlaceholder` takes them. */
export function useRows(request: Request, BillID: BillQuery['BillID'], BillPage: string) {
  const newest = useNewest();
  const [state, setState] = useState<{ data: BillRecord[]; isEmpty: boolean; failed: boolean }>({
    data: [],
    isEmpty: false,
    failed: false,
  });
  const load = useCallback(
    () =>
      newest(
        () => request({ Query: { BillID, BillPage } }),
        (reply) => {
          const data = rowsOf(reply);
          // Empty is said only after a reply, so waiting and failure, which also have no rows, are
          // not taken for it.
          setState({ data, isEmpty: !data.length, failed: false });
        },
        () => setState({ data: [], isEmpty: false, failed: true }),
      ),
    [newest, request, BillID, BillPage],
  );
  useEffect(() => void load(), [load]);
  const { failed, ...rows } = state;
  return { ...rows, onRetry: failed ? load : undefined };
}
