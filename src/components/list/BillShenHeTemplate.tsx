import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppColor, space } from '../ui/theme';
import { TabList, type CardProps } from './TabList';
import { TabPager } from './TabPager';
import type { TabPosition } from './tabPosition';
import type { ListPages } from './usePages';

/** One stage of the documents: its pages, and how a row of it is drawn. */
export interface Stage<Row, Field> {
  pages: ListPages<Row>;
  Card: ComponentType<CardProps<Row, Field>>;
  field?: Field[];
  topField?: string[];
}

interface BillShenHeTemplateProps<Row, Field> {
  offset: TabPosition;
  titleText: readonly [string, string, string];
  NeedReview: Stage<Row, Field>;
  Reviewed: Stage<Row, Field>;
  AllBill: Stage<Row, Field>;
  /** Leaves room for a totals bar below the last stage. */
  isNeedStatistics?: boolean;
}

/** Three paged lists side by side, for documents that pass through stages. */
export function BillShenHeTemplate<Row, Field>({
  offset,
  titleText,
  NeedReview,
  Reviewed,
  AllBill,
  isNeedStatistics = true,
}: BillShenHeTemplateProps<Row, Field>) {
  const stages = [NeedReview, Reviewed, AllBill];
  return (
    <View style={styles.page}>
      <TabPager offset={offset} titles={titleText} onTabPress={(index) => stages[index].pages.showFirst()}>
        {stages.map((stage, index) => (
          <TabList key={index} {...stage} isNeedStatistics={isNeedStatistics && stage === AllBill} />
        ))}
      </TabPager>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: space.lg, backgroundColor: AppColor.MainGrey },
});
