import { useCallback, useEffect, type ComponentType } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { CustomScrollFlatlist } from './CustomScrollFlatlist';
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

interface TabListProps<Row, Field> {
  pages: ListPages<Row>;
  Card: ComponentType<CardProps<Row, Field>>;
  field: Field[];
  topField: string[];
  isNeedStatistics: boolean;
  searchText?: string;
}

/** The paged list of one tab. It loads its first page when it is mounted. */
export function TabList<Row, Field>({
  pages,
  Card,
  field,
  topField,
  isNeedStatistics,
  searchText,
}: TabListProps<Row, Field>) {
  const { load } = pages;
  useEffect(() => {
    if (!firstLoadDelay) {
      load({ pageindex: 1 });
      return;
    }
    const timer = setTimeout(() => load({ pageindex: 1 }), firstLoadDelay);
    return () => clearTimeout(timer);
  }, [load]);

  const ListItem = useCallback(
    ({ item }: { item: Row }) => (
      <Card Data={item} field={field} topField={topField} searchText={searchText} />
    ),
    [Card, field, topField, searchText],
  );

  return (
    <CustomScrollFlatlist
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
  );
}

const styles = StyleSheet.create({
  overTotals: { marginBottom: 0 },
  free: { marginBottom: 20 },
});
