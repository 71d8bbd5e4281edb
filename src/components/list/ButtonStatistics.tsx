import { StyleSheet, View } from 'react-native';
import { formatAmount } from '@/services/format';
import { usePageInsets } from '../ui/pageInsets';
import { Retry } from '../ui/Retry';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, px2dp } from '../ui/theme';

/** Totals of a list by their labels, in the server's order. */
export type StatisticsTotals = Record<string, unknown>;

/** The totals bar below a list. */
export function ButtonStatistics({ data, retry }: { data: StatisticsTotals; retry?: () => unknown }) {
  const { bottom } = usePageInsets();
  const totals = Object.entries(data).map(
    ([label, value]) => [label, value ? formatAmount(value as number | string) : '-'] as const,
  );
  if (!totals.length && !retry) return null;
  const fontSize = sizeFor(Math.max(usualDigits, ...totals.map(([, amount]) => amount.length)));
  return (
    <View style={[styles.bar, { minHeight: 70 + bottom, paddingBottom: 6 + bottom }]}>
      <Retry onRetry={retry} />
      {totals.map(([label, amount]) => (
        <View key={label} style={styles.cell}>
          <Text kind="note" numberOfLines={1}>
            {label}
          </Text>
          <Text numberOfLines={1} tone="blue" style={{ fontSize }}>
            <Text kind="note" tone="blue">
              ¥
            </Text>
            {amount}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** Of amounts in tens of millions: a filter that leaves less doesn't change the size. */
const usualDigits = 13;

/** Smaller for long amounts, so that a third of the phone's width holds them whole. */
const sizeFor = (digits: number) => Math.max(fontSizeMap.xs, Math.min(fontSizeMap.lg, px2dp(190) / digits));

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'center',
    paddingTop: 6,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.LightGrey,
    backgroundColor: AppColor.ColorW,
  },
  cell: { alignItems: 'center', width: '33.33%', paddingHorizontal: 2 },
});
