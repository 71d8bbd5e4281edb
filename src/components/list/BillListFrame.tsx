import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Fields } from '@/services/endpoints';
import { useNewest } from '../useNewest';
import { ButtonStatistics } from './ButtonStatistics';
import type { Criteria } from './criteria';
import { getParams } from './listRequest';
import { TabList, type CardProps } from './TabList';
import { TabPager } from './TabPager';
import type { TabPosition } from './tabPosition';
import type { ListPages } from './usePages';

interface BillListFrameProps<LeftRow, RightRow, LeftField, RightField> {
  params: Criteria;
  offset: TabPosition;
  left: ListPages<LeftRow>;
  right: ListPages<RightRow>;
  TypeDan: ComponentType<CardProps<LeftRow, LeftField>>;
  TypeMx: ComponentType<CardProps<RightRow, RightField>>;
  TypeDanField?: LeftField[];
  TypeDanTopField?: string[];
  TypeMXField?: RightField[];
  TypeMXTopField?: string[];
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

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
