import { memo, useDeferredValue, useEffect, useRef, type ComponentType, type ReactElement } from 'react';
import {
  FlatList,
  Platform,
  RefreshControl,
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewProps,
  type ScrollViewInstance,
} from 'react-native';
import { StillRows } from '@/platform/taps';
import { textOf } from '@/services/format';
import { FloorTotalPaging } from '@/services/rows';
import { EmptyState } from '../ui/EmptyState';
import { usePageInsets } from '../ui/pageInsets';
import { AppColor } from '../ui/theme';
import { Waiting } from '../ui/Waiting';
import { usePull } from '../readings';
import { PagingContainer } from './PagingContainer';
import { PullRefreshHeader } from './PullRefreshHeader';
import { pageSize, type ListPages } from './usePages';

export interface PagedListProps<Row> {
  /** The rows of the current page. A pull shows its header until `reload` has ended. */
  pages: Omit<ListPages<Row>, 'showFirst' | 'drop'>;
  ListItem: ComponentType<{ item: Row }>;
  /** Rows of a page. */
  size?: number;
  /** A totals bar covers the foot of the list. */
  underTotals?: boolean;
  ListHeaderComponent?: ReactElement;
}

/** More rows than any page has: a list that comes whole. Keeping few of them mounted costs less than it saves below. */
const many = 50;

/** One page of rows over the page buttons. A pull loads it again. */
export const CustomScrollFlatlist = memo(function PagedList<Row>({
  pages,
  ListItem,
  size = pageSize,
  underTotals = false,
  ListHeaderComponent,
}: PagedListProps<Row>) {
  const { rows, total, currentPage, asked, setCurrentPage, reload, judgedEmpty, retry } = pages;
  const { bottom } = usePageInsets();
  const scroller = useRef<ScrollViewInstance>(null);
  const longList = useRef<FlatList<Row>>(null);

  // A new page is read from its top, and so are other rows: of another day, status or filter.
  const read = useRef({ rows, currentPage, asked });
  useEffect(() => {
    const before = read.current;
    if (before.rows === rows && before.asked === asked) return;
    if (before.currentPage !== currentPage || before.asked !== asked) {
      scroller.current?.scrollTo({ y: 0, animated: false });
      longList.current?.scrollToOffset({ offset: 0, animated: false });
    }
    read.current = { rows, currentPage, asked };
  }, [rows, currentPage, asked]);

  const pull = usePull(reload);
  const frame: ScrollViewProps = {
    refreshControl:
      Platform.OS === 'android' ? (
        <RefreshControl refreshing={false} onRefresh={() => void pull()} colors={[AppColor.MianColor]} />
      ) : (
        <PullRefreshHeader onRefresh={reload} />
      ),
    contentContainerStyle: [styles.content, { marginBottom: underTotals ? 0 : 20 }],
    removeClippedSubviews: Platform.OS === 'android',
    scrollEventThrottle: 16,
    showsVerticalScrollIndicator: false,
    keyboardShouldPersistTaps: 'handled',
    keyboardDismissMode: 'on-drag',
  };
  const footer = rows.length > 0 && (
    <View style={underTotals && { paddingBottom: 100 + bottom }}>
      <PagingContainer
        total={FloorTotalPaging(total / size)}
        currentPage={currentPage}
        setCurrentPage={setCurrentPage}
      />
    </View>
  );

  if (rows.length > many) {
    return (
      <FlatList
        ref={longList}
        {...frame}
        data={rows}
        renderItem={({ item, index }) => (
          <StillRows order={[nameOf(item, index)]}>
            <ListItem key={keyOf(item, index)} item={item} />
          </StillRows>
        )}
        keyExtractor={byPlace}
        ListHeaderComponent={ListHeaderComponent}
        ListFooterComponent={footer || undefined}
        initialNumToRender={10}
        maxToRenderPerBatch={10}
        windowSize={7}
      />
    );
  }
  return (
    <ScrollView ref={scroller} {...frame}>
      {ListHeaderComponent}
      {rows.length ? (
        <Rows rows={rows} ListItem={ListItem} />
      ) : judgedEmpty || retry ? (
        <EmptyState onPress={retry} />
      ) : (
        <Waiting />
      )}
      {footer}
    </ScrollView>
  );
}) as <Row>(props: PagedListProps<Row>) => ReactElement;

interface RowsProps<Row> {
  rows: Row[];
  ListItem: ComponentType<{ item: Row }>;
}

const none: unknown[] = [];
/** More than a screen shows. */
const first = 10;

/** The first screen of rows is drawn before the rest, which stays that of the page before until then. */
function Rows<Row>({ rows, ListItem }: RowsProps<Row>) {
  const drawn = useDeferredValue(rows, none as Row[]);
  const Item = ListItem as ComponentType<{ item: unknown }>;
  const keys = new Set<string>();
  const order: string[] = [];
  const list = [...rows.slice(0, first), ...drawn.slice(first)].map((row, index) => {
    const id = keyOf(row, index);
    // A row that has moved up stands there only.
    if (keys.has(id) && index >= first && drawn !== rows) return null;
    const key = keys.has(id) ? `${id} ${index}` : id;
    keys.add(key);
    order.push(nameOf(row, index, key));
    return <ListRow key={key} item={row} ListItem={Item} />;
  });
  return <StillRows order={order}>{list}</StillRows>;
}

const ListRow = memo(function ListRow({
  item,
  ListItem,
}: {
  item: unknown;
  ListItem: ComponentType<{ item: unknown }>;
}) {
  return <ListItem item={item} />;
});

/** A row without an id goes by its document or product: rows below one that has gone aren't that one. */
function keyOf(row: unknown, index: number): string {
  const { id, BillID, ProductID } = (row ?? {}) as Record<string, unknown>;
  return textOf(id) || textOf(BillID) || textOf(ProductID) || String(index);
}

/** Rows that are numbered by their places are told apart by their documents. */
const nameOf = (row: unknown, index: number, key = keyOf(row, index)) =>
  `${key} ${textOf((row as { BillID?: unknown } | null)?.BillID)}`;

/** A place stays, so that it knows of another row that comes there. */
const byPlace = (_: unknown, index: number) => String(index);

const styles = StyleSheet.create({
  content: { flexGrow: 1, marginTop: 6 },
});
