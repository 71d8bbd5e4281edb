import { Pressable, StyleSheet, View } from 'react-native';
import { WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { BlockTitle } from '@/components/ui/Titles';
import { AppColor, finger, radius, space } from '@/components/ui/theme';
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
    <View role="tablist" style={styles.tabs}>
      {tabs.map(({ label }, place) => (
        <Pressable
          key={label}
          role="tab"
          aria-selected={place === tab}
          onPress={() => onPress(place)}
          style={styles.touch}
        >
          <View style={[styles.tab, place === tab && styles.selected]}>
            <Text tone={place === tab ? 'plain' : 'quiet'} strong={place === tab}>
              {label}
            </Text>
          </View>
        </Pressable>
      ))}
    </View>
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
  tabs: { flexDirection: 'row', gap: space.sm },
  touch: { flex: 1, height: finger, justifyContent: 'center' },
  tab: {
    alignItems: 'center',
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: AppColor.borderColor,
    borderRadius: radius.pill,
  },
  selected: { backgroundColor: AppColor.MainGrey },
});
