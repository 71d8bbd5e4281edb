import { useCallback, useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import type { Fields } from '@/services/endpoints';
import { useNewest } from '../useNewest';
import { ButtonStatistics } from './ButtonStatistics';
import type { Criteria } from './criteria';
import { CustomScrollFlatlist } from './CustomScrollFlatlist';
import { getParams } from './listRequest';
import { TabPager } from './TabPager';
import type { TabPosition } from './tabPosition';

/** What the card of a row is given. */
export interface CardProps<Row, Field> {
  Data: Row;
  field: Field[];
  topField: string[];
  /** Marked in the card, where the list has been searched. */
  searchText?: string;
}

/** A paged list, as `usePages` keeps it. */
export interface ListPages<Row> {
  rows: Row[];
  total: number;
  currentPage: number;
  setCurrentPage: (page: number) => void;
  judgedEmpty: boolean;
  load: (page: { pageindex: number }) => Promise<void>;
}

interface BillListFrameProps<LeftRow, RightRow, LeftField, RightField> {
  params: Criteria;
  offset: TabPosition;
  left: ListPages<LeftRow>;
  right: ListPages<RightRow>;
  TypeDan: ComponentType<CardProps<LeftRow, LeftField>>;
  TypeMx: ComponentType<CardProps<RightRow, RightField>>;
  TypeDanField: LeftField[];
  TypeDanTopField: string[];
  TypeMXField: RightField[];
  TypeMXTopField: string[];
  titleText?: [string, string];
  isNeedStatistics?: boolean;
  GetStatisticsTotal?: (call: { Query?: Fields; formData: FormData }) => Promise<unknown>;
  searchText?: string;
  /** Beside and below the tab titles. */
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
  search?: ReactNode;
}

const byDocumentAndLine: [string, string] = ['按单', '按明细'];

/** Two paged lists side by side over one totals bar. */
export function BillListFrame<LeftRow, RightRow, LeftField, RightField>({
  params,
  offset,
  left,
  right,
  TypeDan,
  TypeMx,
  TypeDanField,
  TypeDanTopField,
  TypeMXField,
  TypeMXTopField,
  titleText = byDocumentAndLine,
  isNeedStatistics = true,
  GetStatisticsTotal,
  searchText,
  headerLeft,
  headerRight,
  search,
}: BillListFrameProps<LeftRow, RightRow, LeftField, RightField>) {
  const newest = useNewest();
  const [totals, setTotals] = useState<Record<string, unknown>>({});
  useEffect(() => {
    if (!isNeedStatistics || !GetStatisticsTotal) return;
    newest(
      () => GetStatisticsTotal({ formData: getParams(params) }),
      (reply) => setTotals(totalsOf(reply)),
    );
  }, [newest, isNeedStatistics, GetStatisticsTotal, params]);

  const tabs = [left, right];
  return (
    <View style={styles.fill}>
      <TabPager
        offset={offset}
        titles={titleText}
        onTabPress={(index) => tabs[index].load({ pageindex: tabs[index].currentPage })}
        left={headerLeft}
        right={headerRight}
        below={search}
      >
        <TabList
          pages={left}
          Card={TypeDan}
          field={TypeDanField}
          topField={TypeDanTopField}
          isNeedStatistics={isNeedStatistics}
          searchText={searchText}
        />
        <TabList
          pages={right}
          Card={TypeMx}
          field={TypeMXField}
          topField={TypeMXTopField}
          isNeedStatistics={isNeedStatistics}
          searchText={searchText}
        />
      </TabPager>
      {isNeedStatistics && <ButtonStatistics data={totals} />}
    </View>
  );
}

/** Amounts only: an expired session or an error text is no total. */
function totalsOf(reply: unknown): Record<string, unknown> {
  if (typeof reply !== 'object' || reply === null || Array.isArray(reply) || 'isLogin' in reply) return {};
  return reply as Record<string, unknown>;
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

function TabList<Row, Field>({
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
  fill: { flex: 1 },
  overTotals: { marginBottom: 0 },
  free: { marginBottom: 20 },
});
