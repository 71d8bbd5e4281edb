import { useMemo, useState } from 'react';
import { useSteady } from '@/platform/useSteady';
import type { Row } from './cards/card';
import type { ListPages } from './usePages';

/** Deals with the document of a row; `act` ends with false when it is still where it was. */
export type Deal = (BillID: unknown, act: () => Promise<boolean>) => Promise<void>;

/** A row that the user deals with leaves its list at the tap. It comes back if that fails. */
export function useDealtWith(pages: ListPages<Row>): [ListPages<Row>, Deal] {
  const { rows } = pages;
  /** With the rows that were on show when the server had agreed: those that it sends afterwards count again. */
  const [dealt, setDealt] = useState<ReadonlyMap<unknown, Row[] | 'under way'>>(new Map());
  const mark = useSteady((BillID: unknown, state: 'done' | 'under way' | 'failed') =>
    setDealt((before) => {
      const now = new Map(before);
      if (state === 'failed') now.delete(BillID);
      else now.set(BillID, state === 'done' ? rows : state);
      return now;
    }),
  );
  const deal = useSteady<Parameters<Deal>, Promise<void>>(async (BillID, act) => {
    mark(BillID, 'under way');
    mark(BillID, (await act()) ? 'done' : 'failed');
  });
  const left = useMemo(() => {
    const isThere = ({ BillID }: Row) => !['under way', rows].includes(dealt.get(BillID) ?? []);
    const left = rows.filter(isThere);
    return left.length < rows.length ? { ...pages, rows: left } : pages;
  }, [pages, rows, dealt]);
  return [left, deal];
}
