import { StyleSheet, View } from 'react-native';
import { ChipTabs } from '@/components/ui/ChipTabs';
import { WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { BlockTitle } from '@/components/ui/Titles';
import { AppColor, radius, space } from '@/components/ui/theme';
import { formatDateRangeLabel, hasDateRange, type DateRange } from './dateRange';
import type { Choice } from './periods';

interface PeriodTabsProps {
  tabs: readonly Choice[];
  tab: number;
  onPress: (tab: number) => void;
  /** Takes the place of the period when it is set. */
  range: DateRange;
  /** Opens the choice of days. */
  onDates?: false | (() => void);
}

export const PeriodTabs = ({ tabs, tab, onPress, range, onDates }: PeriodTabsProps) => (
  <View style={styles.bar}>
    <BlockTitle title="周期筛选">
      {onDates && (
        <WordButton
          inline
          title="自定义时间"
          icon="ion/options-outline"
          tone={hasDateRange(range) ? 'blue' : 'quiet'}
          onPress={onDates}
        />
      )}
    </BlockTitle>
    {hasDateRange(range) && (
      <Text tone="deepBlue" style={styles.range}>
        自定义时间：{formatDateRangeLabel(range)}
      </Text>
    )}
    <ChipTabs names={tabs.map(({ label }) => label)} shown={tab} onShow={onPress} />
  </View>
);

const styles = StyleSheet.create({
  bar: { marginBottom: space.sm },
  range: {
    marginBottom: space.xs,
    paddingVertical: space.sm,
    paddingHorizontal: space.md,
    borderRadius: radius.md,
    overflow: 'hidden',
    backgroundColor: AppColor.MianColor2,
  },
});
