import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { showFailure } from '@/services/ask';
import { rowsOf } from '@/services/rows';
import { useLoader, type Freshness } from '../useLoader';
import { useSteady } from '@/platform/useSteady';
import type { Row } from './cards/card';

export interface BillListPage<Shown> {
  total: number;
  rows: Shown[];
}

interface LoadedPage<Shown> extends BillListPage<Shown> {
  pageindex: number;
  /** The server has said that there are none. */
  judgedEmpty: boolean;
}

/** Rows of a page, unless a list has others. */
export const pageSize = 20;

type PageRequest = (page: number) => Promise<unknown>;

function pageOf(reply: unknown): BillListPage<Row> {
  const rows = rowsOf(reply) as Row[];
  return { total: Number((reply as { total?: unknown }).total) || rows.length, rows };
}

const none = { total: 0, rows: [], pageindex: 1, judgedEmpty: false };

/** For rows that have no id of their own, or not one each. */
export const numbered = (rows: readonly Row[]): Row[] =>
  rows.map((row, index) => ({ ...row, id: index + 1 }));
const asTheyAre = (rows: Row[]) => rows;

interface Options<Shown> extends Pick<Freshness, 'changes' | 'stands'> {
  arrange?: (rows: Row[]) => Shown[];
}

/**
 * One paged list: its page, the rows shown, and whether the server has said that there are none. When another page can't be
 * loaded, the one that is shown stays.
 */
export function usePages<Shown = Row>(
  request: PageRequest,
  { changes, stands, arrange = asTheyAre as (rows: Row[]) => Shown[] }: Options<Shown>,
) {
  // A pull is meant for one list only.
  const loader = useLoader<PageRequest, LoadedPage<Shown>>({ changes, stands, pulled: false });
  const { of, content, failed, reason, read, reload, retry, patch } = loader;
  /** The page that the user has asked for, until it has arrived or failed to. */
  const [coming, setComing] = useState<number>();

  // The rows that stay don't show it.
  const tell = useEffectEvent(() => {
    if (content?.rows.length) showFailure(reason, '加载失败，请重试');
  });
  useEffect(() => {
    if (failed) tell();
  }, [failed]);

  /** What the user has just created stands on the first page. */
  const hasGrown = useSteady((total: number) => content !== undefined && total > content.total);
  const newest = useRef({});
  const setCurrentPage = useCallback(
    (wanted: number) => {
      /** Read anew, the list begins where it has ended up. A reading that another one has overtaken ends nowhere. */
      let place = wanted;
      const load = async (again: unknown) => {
        const own = (newest.current = {});
        let pageindex = place;
        let page = pageOf(await request(pageindex));
        // What stood on a later page may also have gone since; its footer would go with it.
        const isElsewhere = !page.rows.length || (again === 'creation' && hasGrown(page.total));
        if (isElsewhere && pageindex > 1) page = pageOf(await request((pageindex = 1)));
        if (newest.current === own) place = pageindex;
        const rows = arrange(page.rows);
        return { total: page.total, rows, pageindex, judgedEmpty: !rows.length };
      };
      setComing(wanted);
      void read(request, load).then(() => setComing((now) => (now === wanted ? undefined : now)));
    },
    [read, request, arrange, hasGrown],
  );
  const showFirst = useCallback(() => setCurrentPage(1), [setCurrentPage]);
  /** Takes rows out that have been dealt with. What the server lists afterwards counts again. */
  const drop = useCallback(
    (isGone: (row: Shown) => boolean) =>
      patch((page) => ({ ...page, rows: page.rows.filter((row) => !isGone(row)) })),
    [patch],
  );

  // The same until something of it changes, so that lists beside this one aren't drawn again.
  return useMemo(() => {
    const { total, rows, pageindex, judgedEmpty } = content ?? none;
    return {
      total,
      rows,
      currentPage: coming ?? pageindex,
      /** What the rows have been asked for with. */
      asked: of as unknown,
      judgedEmpty,
      retry,
      /** Reads the page that is shown anew. */
      reload,
      drop,
      setCurrentPage,
      showFirst,
    };
  }, [content, of, coming, retry, reload, drop, setCurrentPage, showFirst]);
}

/** How many rows the list has on all its pages, once the server has said so. */
export const rowCountOf = ({ rows, judgedEmpty, retry, total }: ListPages<unknown>): number | undefined =>
  rows.length > 0 || (judgedEmpty && !retry) ? total : undefined;

export type ListPages<Shown> = ReturnType<typeof usePages<Shown>>;
