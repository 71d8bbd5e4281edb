import { createContext, useCallback, useEffect, useEffectEvent, type ComponentType } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { CustomScrollFlatlist, type PagedListProps } from './CustomScrollFlatlist';
import type { ListPages } from './usePages';

/** What the card of a row is given. */
export interface CardProps<Row, Field> {
  Data: Row;
  field: Field[];
  topField: string[];
  /** Marked in the card, where the list has been searched. */
  searchText?: string;
}

/** On Android the page slides in first. */
const firstLoadDelay = Platform.OS === 'android' ? 300 : 0;

interface TabListProps<Row, Field> extends Pick<PagedListProps<Row>, 'size' | 'ListHeaderComponent'> {
  pages: ListPages<Row>;
  Card: ComponentType<CardProps<Row, Field>>;
  field?: Field[];
  topField?: string[];
  /** A totals bar covers the foot of the list. */
  isNeedStatistics?: boolean;
  searchText?: string;
}

const none: never[] = [];

/** What is typed into a search box shows in the cards without drawing them anew. */
const SearchText = createContext<string | undefined>(undefined);

/** A paged list of cards, alone or under a tab. It loads its first page when it is mounted, and for each new request. */
export function TabList<Row, Field>({
  pages,
  Card,
  field = none,
  topField = none,
  isNeedStatistics = false,
  searchText,
  ...list
}: TabListProps<Row, Field>) {
  const { load } = pages;
  const start = useEffectEvent(pages.showFirst);
  useEffect(() => {
    if (!firstLoadDelay) {
      start();
      return;
    }
    const timer = setTimeout(() => start(), firstLoadDelay);
    return () => clearTimeout(timer);
  }, [load]);

  const ListItem = useCallback(
    ({ item }: { item: Row }) => (
      <SearchText.Consumer>
        {(text) => <Card Data={item} field={field} topField={topField} searchText={text} />}
      </SearchText.Consumer>
    ),
    [Card, field, topField],
  );

  return (
    <SearchText value={searchText}>
      <CustomScrollFlatlist
        {...list}
        listData={pages.rows}
        ListItem={ListItem}
        Total={pages.total || 10}
        currentPage={pages.currentPage}
        setCurrentPage={pages.setCurrentPage}
        GetDate={load}
        judgeEmptyData={pages.judgedEmpty}
        isNeedStatistics={isNeedStatistics}
        customStyle={isNeedStatistics ? styles.overTotals : styles.free}
      />
    </SearchText>
  );
}

const styles = StyleSheet.create({
  overTotals: { marginBottom: 0 },
  free: { marginBottom: 20 },
});
