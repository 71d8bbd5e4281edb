import { memo, useDeferredValue, useEffect, useRef, type ComponentType, type ReactElement } from 'react';
import {
  FlatList,
  Platform,
  RefreshControl,
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { FloorTotalPaging } from '@/services/rows';
import { usePageInsets } from '../ui/pageInsets';
import { AppColor } from '../ui/theme';
import { BillSkeleton } from './BillSkeleton';
import { PagingContainer } from './PagingContainer';
import { PullRefreshHeader } from './PullRefreshHeader';

export interface PagedListProps<Row> extends Omit<ScrollViewProps, 'children' | 'contentContainerStyle'> {
  /** The rows of the current page. */
  listData: Row[];
  ListItem: ComponentType<{ item: Row }>;
  /** Rows of all pages. */
  Total: number;
  size?: number;
  currentPage?: number;
  setCurrentPage: (page: number) => void;
  /** Loads a page; a pull shows its header until this has ended. */
  GetDate: (page: { pageindex: number }) => unknown;
  judgeEmptyData?: boolean;
  /** A totals bar covers the foot of the list. */
  isNeedStatistics?: boolean;
  isNeedPage?: boolean;
  customStyle?: StyleProp<ViewStyle>;
  keyExtractor?: (row: Row, index: number) => string;
  ListHeaderComponent?: ReactElement;
}

/** More rows than any page has: a list that comes whole. Keeping few of them mounted costs less than it saves below. */
const many = 50;

/** One page of rows over the page buttons. Another `currentPage` loads that page; a pull loads the same one again. */
export function CustomScrollFlatlist<Row>({
  listData,
  ListItem,
  Total,
  size = 20,
  currentPage = 1,
  setCurrentPage,
  GetDate,
  judgeEmptyData,
  isNeedStatistics = false,
  isNeedPage = true,
  customStyle = styles.free,
  keyExtractor = keyOf,
  ListHeaderComponent,
  ...scrollView
}: PagedListProps<Row>) {
  const { bottom } = usePageInsets();
  const scroller = useRef<ScrollView>(null);
  const loaded = useRef(currentPage);
  const turned = useRef(false);

  useEffect(() => {
    if (loaded.current === currentPage) return;
    loaded.current = currentPage;
    turned.current = true;
    GetDate({ pageindex: currentPage });
  }, [currentPage, GetDate]);

  // A new page is read from its top.
  useEffect(() => {
    if (turned.current) scroller.current?.scrollTo({ y: 0, animated: false });
    turned.current = false;
  }, [listData]);

  const reload = () => GetDate({ pageindex: currentPage });
  const frame: ScrollViewProps = {
    refreshControl:
      Platform.OS === 'android' ? (
        <RefreshControl refreshing={false} onRefresh={reload} colors={[AppColor.MianColor]} />
      ) : (
        <PullRefreshHeader onRefresh={reload} />
      ),
    ...scrollView,
    contentContainerStyle: [styles.content, customStyle],
    removeClippedSubviews: Platform.OS === 'android',
    scrollEventThrottle: 16,
    showsVerticalScrollIndicator: false,
  };
  const footer = isNeedPage && listData.length > 0 && (
    <View style={isNeedStatistics && { paddingBottom: 100 + bottom }}>
      <PagingContainer
        total={FloorTotalPaging(Total / size)}
        currentPage={currentPage}
        setCurrentPage={setCurrentPage}
      />
    </View>
  );

  if (listData.length > many) {
    return (
      <FlatList
        {...frame}
        data={listData}
        renderItem={({ item }) => <ListItem item={item} />}
        keyExtractor={keyExtractor}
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
      {listData.length ? (
        <Rows rows={listData} ListItem={ListItem} keyExtractor={keyExtractor} />
      ) : (
        <BillSkeleton judgeEmptyData={judgeEmptyData} />
      )}
      {footer}
    </ScrollView>
  );
}

interface RowsProps<Row> {
  rows: Row[];
  ListItem: ComponentType<{ item: Row }>;
  keyExtractor: (row: Row, index: number) => string;
}

/** The first screen of rows is drawn before the rest. */
function Rows<Row>({ rows, ListItem, keyExtractor }: RowsProps<Row>) {
  const drawn = useDeferredValue(rows.length, 10);
  const Item = ListItem as ComponentType<{ item: unknown }>;
  return rows
    .slice(0, Math.max(drawn, 10))
    .map((row, index) => <ListRow key={keyExtractor(row, index)} item={row} ListItem={Item} />);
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

function keyOf(row: unknown, index: number): string {
  const id = (row as { id?: unknown } | null)?.id;
  return String(id === undefined || id === null || id === '' ? index : id);
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, marginTop: 6 },
  free: { marginBottom: 20 },
});
