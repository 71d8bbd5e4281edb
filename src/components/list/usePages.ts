import { useCallback, useState } from 'react';
import { endSession, isExpired } from '@/services/session';
import { useNewest } from '../useNewest';

export interface Page<Row> {
  total: number;
  rows: Row[];
}

type Loader = (pageindex: number) => Promise<unknown>;

/** The reply of a list request, read tolerantly: without rows it is an empty page. */
function pageOf(reply: unknown): Page<Record<string, unknown>> {
  const { total, rows } = (reply ?? {}) as { total?: unknown; rows?: unknown };
  return Array.isArray(rows) ? { total: Number(total) || 0, rows } : { total: 0, rows: [] };
}

/** One paged list: its page, the rows shown, and whether the server has said that there are none. */
export function usePages<Row>(request: Loader, arrange: (rows: Record<string, unknown>[]) => Row[]) {
  const newest = useNewest();
  const [currentPage, setCurrentPage] = useState(1);
  const [shown, setShown] = useState<Page<Row>>({ total: 0, rows: [] });
  const [judgedEmpty, setJudgedEmpty] = useState(false);

  const load = useCallback(
    ({ pageindex }: { pageindex: number }) =>
      newest(
        () => request(pageindex),
        (reply) => {
          if (isExpired(reply)) return endSession();
          const page = pageOf(reply);
          // What stood on a later page has gone since; its footer would go with it.
          if (!page.rows.length && pageindex > 1) return setCurrentPage(1);
          setShown({ total: page.total, rows: arrange(page.rows) });
          setJudgedEmpty(!page.rows.length);
        },
        () => {
          setShown({ total: 0, rows: [] });
          setJudgedEmpty(true);
        },
      ),
    [newest, request, arrange],
  );

  return { ...shown, currentPage, setCurrentPage, judgedEmpty, load };
}
