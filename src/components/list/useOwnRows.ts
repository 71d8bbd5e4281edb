import { useCallback } from 'react';
import { textOf } from '@/services/format';
import type { Row } from './cards/card';
import { useSearched, type Search } from './search';
import { usePages } from './usePages';

const none = {};

/** A list whose rows the app holds itself. A search looks into the fields with these keys. */
export function useOwnRows<Shown extends object>(
  rows: readonly Shown[],
  search: Search,
  ...keys: (keyof Shown)[]
) {
  const { SearchTextID } = useSearched(none, search);
  const request = useCallback(async () => {
    const wanted = textOf(SearchTextID).trim().toLowerCase();
    const found = rows.filter(
      (row) => !wanted || keys.some((key) => textOf(row[key]).toLowerCase().includes(wanted)),
    );
    return { total: found.length, rows: found as Row[] };
    // The keys are written where the list is.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [rows, SearchTextID]);
  return usePages<Shown>(request, { changes: [] });
}
