import { useCallback, useMemo, useState } from 'react';
import { rowsOf } from '@/services/rows';
import { useNewest } from '../useNewest';
import type { Row } from './cards/card';

export interface Page<Shown> {
  total: number;
  rows: Shown[];
}

type Loader = (pageindex: number) => Promise<unknown>;

function pageOf(reply: unknown): Page<Row> {
  const rows = rowsOf(reply) as Row[];
  return { total: Number((reply as { total?: unknown }).total) || rows.length, rows };
}

const none = { total: 0, rows: [] };

/** For rows that have no id of their own, or not one each. */
export const numbered = (rows: readonly Row[]): Row[] =>
  rows.map((row, index) => ({ ...row, id: index + 1 }));
const asTheyAre = (rows: Row[]) => rows;

type Arrange<Shown> = (rows: Row[]) => Shown[];

/**
 * One paged list: its page, the rows shown, and whether the server has said that there are none. What can't be loaded
 * empties it, unless it `keepsRows`.
 */
export function usePages<Shown = Row>(
  request: Loader,
  {
    arrange = asTheyAre as Arrange<Shown>,
    keepsRows = false,
  }: { arrange?: Arrange<Shown>; keepsRows?: boolean } = {},
) {
  const newest = useNewest();
  const [currentPage, setPage] = useState(1);
  const [shown, setShown] = useState<Page<Shown>>(none);
  const [judgedEmpty, setJudgedEmpty] = useState(false);
  const [failed, setFailed] = useState(false);

  const load = useCallback(
    function load({ pageindex }: { pageindex: number }): Promise<void> {
      const show = ({ total, rows }: Page<Shown>) => {
        setShown({ total, rows });
        setJudgedEmpty(!rows.length);
      };
      const instead = keepsRows ? undefined : none;
      return newest(
        async () => pageOf(await request(pageindex)),
        ({ total, rows }) => {
          setFailed(false);
          // What stood on a later page has gone since; its footer would go with it.
          if (!rows.length && pageindex > 1) {
            setPage(1);
            void load({ pageindex: 1 });
          } else show({ total, rows: arrange(rows) });
        },
        () => {
          setFailed(true);
          if (instead) show(instead);
        },
      );
    },
    [newest, request, arrange, keepsRows],
  );

  /** Shows another page, or the same one anew. */
  const setCurrentPage = useCallback(
    (pageindex: number) => {
      void load({ pageindex });
      setPage(pageindex);
    },
    [load],
  );
  const showFirst = useCallback(() => setCurrentPage(1), [setCurrentPage]);

  // The same until something of it changes, so that lists beside this one aren't drawn again.
  return useMemo(
    () => ({ ...shown, currentPage, setCurrentPage, showFirst, judgedEmpty, failed, load }),
    [shown, currentPage, setCurrentPage, showFirst, judgedEmpty, failed, load],
  );
}

/** How many rows the list has on all its pages, once the server has said so. */
export const rowCountOf = ({ rows, judgedEmpty, failed, total }: ListPages<unknown>): number | undefined =>
  rows.length > 0 || (judgedEmpty && !failed) ? total : undefined;

export type ListPages<Shown> = ReturnType<typeof usePages<Shown>>;
