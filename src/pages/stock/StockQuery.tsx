/*
 * Searches the stock and shows the result in two tabs, single rows and sums by product. StockQuery
 * starts a new Stock for each searched text; Stock holds the right, the search, the tab position
 * and the chosen fields, and FilteredList passes the drawer's criteria down to StockLists. There
 * the criteria and the search text become one set of parameters that both lists load by. If the
 * right is refused, a message takes the place of all this.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useMemo, useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BillListFrame } from '@/components/list/BillListFrame';
import { BillListNewRoot } from '@/components/list/cards/BillListNewRoot';
import type { CardLayout, Row } from '@/components/list/cards/card';
import type { Criteria } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import { HeaderRight, type FrameHandle } from '@/components/list/FilterMainRoute';
import { Marked, SearchBar, useSearch, useSearched, type Search } from '@/components/list/search';
import type { CardProps } from '@/components/list/TabList';
import { useTabPosition, type TabPosition } from '@/components/list/TabStrip';
import { useCardFields, type CardFields } from '@/components/list/useCardFields';
import { numbered, usePages } from '@/components/list/usePages';
import { BackButton } from '@/components/ui/BackButton';
import { EmptyState } from '@/components/ui/EmptyState';
import { usePageInsets } from '@/components/ui/pageInsets';
import { IconButton } from '@/components/ui/Press';
import { AppColor } from '@/components/ui/theme';
import { stockEdits } from '@/services/endpoints';
import { textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import { GetStock_Permission, GetStockListDetail, GetStockListTypeDan } from './requests';
import { DanField, StockCard, stockCard } from './stockCards';
import { SearchCriteria, stockDrawer } from './stockFilter';
import { useRight } from './useRight';

/**
 * Shared by both tabs; the row tab replaces its fields with the user's choice.
 */
const card = stockCard('CompanyName');

const cardFields: CardFields = {
  BillPage: 'Stock',
  fields: DanField,
  storage: 'StockQueryTopDanField',
  restored: 'STOCKQUERYTOREOUT',
  hidden: ['型号'],
  keys: { 批号: 'DC' },
};

export interface StockQueryParams {
  /** Searched for at once, in the whole stock. */
  SearchTextID?: string;
}

export default function StockQuery() {
  const { SearchTextID } = usePageParams<StockQueryParams>();
  // The key remounts Stock when the text changes. Without it the search, which takes the text as
  // its initial value, and the other state would live on from the previous one.
  return <Stock key={SearchTextID} SearchTextID={SearchTextID} />;
}

/**
 * One constant object, so that passing it on each render does not look like changed criteria.
 */
const none: Criteria = {};

function Stock({ SearchTextID }: StockQueryParams) {
  const frame = useRef<FrameHandle>(null);
  const { top } = usePageInsets();
  // Both lists wrap their requests in this afterGrant, so one check of the right covers the two.
  const { refused, afterGrant } = useRight(GetStock_Permission);
  const { fields, choose } = useCardFields(cardFields);
  const search = useSearch(SearchTextID ?? '');
  const position = useTabPosition();
  // The navigator's header is shown only on refusal, because the lists that bring the back button
  // are not rendered then. Its right side is emptied as well. The layout effect sets this before
  // the screen is painted.
  const navigation = useNavigation();
  // A search from elsewhere goes through the whole stock, whatever the drawer has saved.
  const goesByFilter = (filtered: boolean) => SearchTextID === undefined || filtered;
  // The lists bring a header of their own.
  useLayoutEffect(
    () => navigation.setOptions({ headerShown: refused, ...(refused && { headerRight: () => null }) }),
    [navigation, refused],
  );
  if (refused) return <EmptyState text="您没有权限查看此页面。" />;
  // FilteredList calls its child as a function, where hooks may not be used; that is why the
  // loading lives in StockLists, a component of its own.
  return (
    <FilteredList
      ref={frame}
      name="库存查询"
      drawerName="StockQueryBottomDrawer"
      criteria={SearchCriteria}
      drawer={stockDrawer}
    >
      {(criteria, filtered, filtering) => (
        <View style={[styles.page, { paddingTop: top }]}>
          <StockLists
            criteria={goesByFilter(filtered) ? criteria : none}
            {...{ afterGrant, fields, search, position }}
            right={
              <>
                <HeaderRight
                  filterOpen
                  filtering={filtering && goesByFilter(filtered)}
                  filter={() => frame.current?.openDrawer()}
                />
                <IconButton icon="ion/ellipsis-horizontal" label="自定义" onPress={choose} />
              </>
            }
          />
        </View>
      )}
    </FilteredList>
  );
}

interface StockListsProps {
  criteria: Criteria;
  /**
   * Taken from useRight's return type, so the two cannot drift apart.
   */
  afterGrant: ReturnType<typeof useRight>['afterGrant'];
  fields: CardLayout['fields'];
  search: Search;
  position: TabPosition;
  right: ReactNode;
}

/** The stock row by row, and summed by product. */
function StockLists({ criteria, afterGrant, fields, search, position, right }: StockListsProps) {
  // Every new params object gives both lists new request functions, so the tabs stay on the same
  // search.
  const params = useSearched(criteria, search);
  // An edit in StockRecord is written to a path that begins with stockEdits, the entry both lists
  // name under changes.
  const rows = usePages(
    useCallback((page) => afterGrant(GetStockListTypeDan(params, page)), [afterGrant, params]),
    { changes: [stockEdits] },
  );
  // Sums go through numbered as well, which the single rows do not.
  const products = usePages(
    useCallback((page) => afterGrant(GetStockListDetail(params, page)), [afterGrant, params]),
    { arrange: numbered, changes: [stockEdits] },
  );
  // Only fields is replaced; title and price stay as in card. The sums keep the plain card, so the
  // user's choice does not touch them.
  const chosenCard = useMemo(() => ({ ...card, fields }), [fields]);
  return (
    <Marked search={search}>
      <BillListFrame
        position={position}
        tabs={[
          { title: '按库存', pages: rows, card: StockCard, layout: chosenCard },
          { title: '按汇总', pages: products, card: ProductCard, layout: card },
        ]}
        left={<BackButton />}
        right={right}
        below={<SearchBar search={search} placeholder="请输入型号" />}
      />
    </Marked>
  );
}

/**
 * A sum has no single stock row to open, so it leads to the list of the product's rows.
 */
const ProductCard = (card: CardProps<Row>) => (
  <BillListNewRoot
    {...card}
    onPress={() => openPage('ProductQuery', { BillID: '', ProductID: textOf(card.row.ProductID) })}
  />
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: AppColor.ColorW } });
