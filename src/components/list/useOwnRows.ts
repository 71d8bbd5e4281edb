import { useCallback } from 'react';
import { textOf } from '@/services/format';
import type { Criteria } from './criteria';
import { useSearched, type Search } from './search';
import { pageSize, usePages } from './usePages';

/** One page of rows that the app holds itself: of those whose fields with these keys hold what is searched for. */
export function pageOfOwn<Shown extends object>(
  rows: readonly Shown[],
  keys: readonly (keyof Shown)[],
  { SearchTextID }: Criteria,
  page = 1,
) {
  const wanted = textOf(SearchTextID).trim().toLowerCase();
  const found = rows.filter((row) => keys.some((key) => textOf(row[key]).toLowerCase().includes(wanted)));
  return { total: found.length, rows: found.slice((page - 1) * pageSize, page * pageSize) };
}

const none = {};

/** A list whose rows the app holds itself. A search looks into the fields with these keys. */
export function useOwnRows<Shown extends object>(
  rows: readonly Shown[],
  search: Search,
  ...keys: (keyof Shown)[]
) {
  const params = useSearched(none, search);
  const request = useCallback(
    async (page: number) => pageOfOwn(rows, keys, params, page),
    // The keys are written where the list is.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [rows, params],
  );
  return usePages<Shown>(request, { changes: [] });
}
