import { useCallback, useEffect, type ComponentType } from 'react';
import { Platform } from 'react-native';
import { useToday } from '../useToday';
import type { CardLayout } from './cards/card';
import { CustomScrollFlatlist, type PagedListProps } from './CustomScrollFlatlist';
import type { ListPages } from './usePages';

/** What the card of a row is given. */
export interface CardProps<Row> {
  row: Row;
  layout: CardLayout;
}

interface TabListProps<Row> extends Pick<
  PagedListProps<Row>,
  'size' | 'underTotals' | 'ListHeaderComponent'
> {
  pages: ListPages<Row>;
  card: ComponentType<CardProps<Row>>;
  layout?: CardLayout;
}

/** On Android the page slides in first. */
const firstLoadDelay = Platform.OS === 'android' ? 300 : 0;

const plain: CardLayout = {};

/** A paged list of cards, alone or under a tab. It loads its first page when it is mounted, and for each new request. */
export function TabList<Row>({ pages, card: Card, layout = plain, ...list }: TabListProps<Row>) {
  const { showFirst } = pages;
  useEffect(() => {
    if (!firstLoadDelay) return showFirst();
    const timer = setTimeout(showFirst, firstLoadDelay);
    return () => clearTimeout(timer);
  }, [showFirst]);

  const today = useToday();
  const ListItem = useCallback(
    ({ item }: { item: Row }) => <Card row={item} layout={layout} />,
    // Cards say what is of today.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [Card, layout, today],
  );

  return <CustomScrollFlatlist {...list} pages={pages} ListItem={ListItem} />;
}
