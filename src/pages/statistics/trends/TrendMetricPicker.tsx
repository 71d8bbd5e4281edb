/*
 * Offers the metrics as chips in a bottom sheet, in the same rows as the tiles. It holds no choice
 * itself: each tap hands the caller a new list, worked out by `toggled`, and the button only
 * reports that the user is done.
 */
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { Btn } from '@/components/ui/Btn';
import { Chip } from '@/components/ui/Chip';
import { edge, finger, space } from '@/components/ui/theme';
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
  // Metrics are compared as objects, so `chosen` must hold the very objects of `metrics`, not
  // copies. With A and B chosen, a tap on C gives B and C.
  if (!chosen.includes(metric)) return [...chosen, metric].slice(-2);
  // A tap on the only chosen metric returns the same array, so the chart is never left without
  // one.
  return chosen.length > 1 ? chosen.filter((other) => other !== metric) : chosen;
}

const equal = { flex: 1 };

/** Asks what the chart shows. */
export const TrendMetricPicker = ({
  metrics,
  chosen,
  onChange,
  onClose,
  onConfirm,
}: TrendMetricPickerProps) => (
  <BottomSheet height={metrics.length * finger + 96} onClose={onClose}>
    <View style={styles.metrics}>
      {metrics.map((row, place) => (
        <View key={place} style={styles.row}>
          {row.map((metric) => (
            <Chip
              key={metric.name}
              role="checkbox"
              label={metric.name}
              chosen={chosen.includes(metric)}
              onPress={() => onChange(toggled(chosen, metric))}
              place={equal}
            />
          ))}
        </View>
      ))}
      <Btn title="确认选择" onPress={onConfirm} />
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({
  metrics: { paddingHorizontal: edge.inside },
  row: { flexDirection: 'row', gap: space.sm },
});
