import { Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { Btn } from '@/components/ui/Btn';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, radius, space } from '@/components/ui/theme';
import type { MetricRows, TrendMetric } from './reports';

interface TrendMetricPickerProps {
  metrics: MetricRows;
  chosen: TrendMetric[];
  onChange: (chosen: TrendMetric[]) => void;
  onClose: () => void;
  onConfirm: () => void;
}

/** One or two metrics are always chosen: a third takes the place of the first. */
export function toggled(chosen: TrendMetric[], metric: TrendMetric): TrendMetric[] {
  if (!chosen.includes(metric)) return [...chosen, metric].slice(-2);
  return chosen.length > 1 ? chosen.filter((other) => other !== metric) : chosen;
}

/** Asks what the chart shows. */
export const TrendMetricPicker = ({
  metrics,
  chosen,
  onChange,
  onClose,
  onConfirm,
}: TrendMetricPickerProps) => (
  <BottomSheet height={metrics.length * (finger + space.sm) + 96} onClose={onClose}>
    <View style={styles.metrics}>
      {metrics.map((row, place) => (
        <View key={place} style={styles.row}>
          {row.map((metric) => {
            const isChosen = chosen.includes(metric);
            return (
              <Pressable
                key={metric.name}
                role="checkbox"
                aria-checked={isChosen}
                onPress={() => onChange(toggled(chosen, metric))}
                style={[styles.chip, isChosen && styles.chosen]}
              >
                <Text tone={isChosen ? 'deepBlue' : 'plain'}>{metric.name}</Text>
              </Pressable>
            );
          })}
        </View>
      ))}
      <Btn title="确认选择" onPress={onConfirm} />
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({
  metrics: { gap: space.sm, paddingHorizontal: edge.inside },
  row: { flexDirection: 'row', gap: space.sm },
  chip: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: finger,
    borderWidth: 1,
    borderColor: AppColor.TP,
    borderRadius: radius.md,
    backgroundColor: AppColor.MainGrey,
  },
  chosen: { borderColor: AppColor.MianColor, backgroundColor: AppColor.MianColor2 },
});
