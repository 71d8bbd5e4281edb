import { useCallback, useMemo, useRef, useState } from 'react';
import type { Loader } from '../useLoader';
import type { Row } from './cards/card';
import type { ListPages } from './usePages';

/** Deals with the row of this id, unless that is under way. Ends, as `act` does, with false when it is still where it was. */
export type Deal = (id: unknown, act: () => Promise<boolean>) => Promise<boolean>;

type IdOf<Shown> = (row: Shown) => unknown;

/**
 * An optimistic update: a row that the user deals with leaves its list at the tap. It comes back if that fails, or if the server
 * still lists it.
 */
function useLeft<Shown>(
  rows: Shown[] | undefined,
  drop: (isGone: (row: Shown) => boolean) => void,
  idOf: IdOf<Shown>,
): [Shown[] | undefined, Deal] {
  const sent = useRef(new Set<unknown>());
  const [underWay, setUnderWay] = useState<readonly unknown[]>([]);
  const deal = useCallback<Deal>(
    async (id, act) => {
      if (sent.current.has(id)) return false;
      setUnderWay([...sent.current.add(id)]);
      const isDone = await act();
      if (isDone) drop((row) => idOf(row) === id);
      sent.current.delete(id);
      setUnderWay([...sent.current]);
      return isDone;
    },
    [drop, idOf],
  );
  const left = useMemo(
    () => (underWay.length ? rows?.filter((row) => !underWay.includes(idOf(row))) : rows),
    [rows, underWay, idOf],
  );
  return [left, deal];
}

const documentOf = ({ BillID }: Row) => BillID;

/** For a list that comes in pages. */
export function useDealtWith(pages: ListPages<Row>, idOf: IdOf<Row> = documentOf): [ListPages<Row>, Deal] {
  const [rows = [], deal] = useLeft(pages.rows, pages.drop, idOf);
  return [useMemo(() => (rows === pages.rows ? pages : { ...pages, rows }), [pages, rows]), deal];
}

/** For one that comes whole. */
export const useEntriesDealtWith = <Shown>(
  { content, patch }: Pick<Loader<unknown, Shown[]>, 'content' | 'patch'>,
  idOf: IdOf<Shown>,
) => useLeft(content, (isGone) => patch((rows) => rows.filter((row) => !isGone(row))), idOf);
