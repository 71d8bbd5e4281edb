import { useCallback, useMemo, useState } from 'react';
import type { Row } from './cards/card';
import type { ListPages } from './usePages';

/** Deals with the document of a row; `act` ends with false when it is still where it was. */
export type Deal = (BillID: unknown, act: () => Promise<boolean>) => Promise<void>;

/** A row that the user deals with leaves its list at the tap. It comes back if that fails, or if the server still lists it. */
export function useDealtWith(pages: ListPages<Row>): [ListPages<Row>, Deal] {
  const { rows, drop } = pages;
  const [underWay, setUnderWay] = useState<readonly unknown[]>([]);
  const deal = useCallback<Deal>(
    async (BillID, act) => {
      setUnderWay((before) => [...before, BillID]);
      if (await act()) drop((row) => row.BillID === BillID);
      setUnderWay((before) => before.filter((other) => other !== BillID));
    },
    [drop],
  );
  const left = useMemo(() => {
    const others = rows.filter(({ BillID }) => !underWay.includes(BillID));
    return others.length < rows.length ? { ...pages, rows: others } : pages;
  }, [pages, rows, underWay]);
  return [left, deal];
}
