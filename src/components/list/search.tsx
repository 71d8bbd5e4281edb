import { useMemo, useState, type ReactNode } from 'react';
import { hold, useRead, type Held } from '@/platform/held';
import { SearchTextContext } from './cards/parts';
import type { Criteria } from './criteria';
import { MenuSearch } from './MenuSearch';

/** What lists are searched for. It outlives a filter where the page keeps it, and not the list. */
export interface Search {
  typed: Held<string>;
  /** None until the first search; each search is a new one, though the text be the same. */
  found: Held<{ SearchTextID: string } | undefined>;
}

/** For the page that owns the lists. A first text, be it empty, is searched for at once. */
export const useSearch = (first?: string): Search =>
  useState(() => ({
    typed: hold(first ?? ''),
    found: hold(first === undefined ? undefined : { SearchTextID: first }),
  }))[0];

/** The criteria with what was searched for last. */
export function useSearched(criteria: Criteria, { found }: Search): Criteria {
  const last = useRead(found);
  return useMemo(() => ({ ...criteria, ...last }), [criteria, last]);
}

export function SearchBar({
  search: { typed, found },
  placeholder,
}: {
  search: Search;
  placeholder?: string;
}) {
  return (
    <MenuSearch
      text={useRead(typed)}
      setText={typed.set}
      onSearch={() => found.set({ SearchTextID: typed.value })}
      placeholder={placeholder}
      clearable={false}
    />
  );
}

/** The titles of the cards in here mark what is typed. */
export const Marked = ({ search, children }: { search: Search; children: ReactNode }) => (
  <SearchTextContext value={search.typed}>{children}</SearchTextContext>
);
