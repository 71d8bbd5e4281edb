import { useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { LongColumn } from '@/components/list/LongColumn';
import { EmptyState } from '@/components/ui/EmptyState';
import { Text } from '@/components/ui/Text';
import { AppColor, ink, radius, space } from '@/components/ui/theme';
import { numberOf, formatAmount, textOf } from '@/services/format';
import type { FigureRow } from './figureRows';
import { createDoubleLineChart, createSingleLineChart } from './rankingBars';
import { chartColors } from '../chart/config';

const { blue, yellow } = chartColors;

interface LineProgressProps {
  /** Each with `name`, `amount` and `profit`. */
  data: readonly FigureRow[];
  /** What the upper bars and the lower ones show. */
  names: readonly string[];
  onPress?: (row: FigureRow) => void;
}

/** A ranking as bars: for each row its amount over its profit. */
export function LineProgress({ data, names, onPress }: LineProgressProps) {
  const bars = useMemo(() => createDoubleLineChart(data), [data]);
  if (bars.length === 0) return <EmptyState text="暂无数据。" />;
  const rows = bars.map(({ row, width, profitWidth }, place) => (
    <Pressable
      key={place}
      role={onPress && 'button'}
      disabled={!onPress}
      onPress={() => onPress?.(row)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Text numberOfLines={1}>{textOf(row.name)}</Text>
      <View>
        <Bar
          value={row.amount}
          width={width}
          color={blue}
          shape={width > profitWidth ? styles.above : styles.upper}
        />
        <Bar value={row.profit} width={profitWidth} color={yellow} shape={styles.lower} />
      </View>
    </Pressable>
  ));
  return (
    <>
      <View style={styles.names}>
        {names.map((name, place) => (
          <View key={name} style={styles.name}>
            <View style={[styles.dot, { backgroundColor: [blue, yellow][place] }]} />
            <Text kind="note">{name}</Text>
          </View>
        ))}
      </View>
      <LongColumn rows={rows} />
    </>
  );
}

interface SingleLineProgressProps {
  /** Each with a `name`. */
  data: readonly FigureRow[];
  dataKey?: string;
  /** Where the rows bring the widths of their bars. */
  widthKey?: string;
  mainColor?: string;
  /** Writes the figures. */
  format?: (value: number) => string;
}

/** A ranking as bars: one for each row. */
export function SingleLineProgress({
  data,
  dataKey = 'amount',
  widthKey,
  mainColor = blue,
  format,
}: SingleLineProgressProps) {
  const bars = useMemo(() => createSingleLineChart(data, dataKey, widthKey), [data, dataKey, widthKey]);
  if (bars.length === 0) return <EmptyState text="暂无数据。" />;
  const rows = bars.map(({ row, width }, place) => (
    <View key={place} style={styles.row}>
      <Text numberOfLines={1}>{textOf(row.name)}</Text>
      <Bar value={row[dataKey]} width={width} color={mainColor} shape={styles.alone} format={format} />
    </View>
  ));
  return <LongColumn rows={rows} />;
}

interface BarProps {
  value: unknown;
  /** Percent of the line. */
  width: number;
  color: string;
  shape: object;
  format?: (value: number) => string;
}

function Bar({ value, width, color, shape, format = formatAmount }: BarProps) {
  const amount = numberOf(value);
  const ground = Math.trunc(amount) === 0 ? ink.quiet : amount < 0 ? AppColor.colorRed : color;
  return (
    <View style={[styles.bar, shape, { minWidth: `${width}%`, backgroundColor: ground }]}>
      <View style={styles.dot} />
      <Text strong numberOfLines={1} tone={ground === yellow ? 'plain' : 'white'} style={styles.figure}>
        {format(amount)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  names: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.md },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  row: { gap: space.xs, paddingVertical: space.sm, borderRadius: radius.md },
  pressed: { backgroundColor: 'rgb(210,230,255)' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    // It grows with a figure that is longer than the bar.
    alignSelf: 'flex-start',
    maxWidth: '100%',
    height: 20,
    paddingHorizontal: space.xs,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: AppColor.ColorW },
  figure: { fontSize: 11 },
  alone: { borderRadius: radius.md },
  upper: { borderTopLeftRadius: radius.md, borderTopRightRadius: radius.md },
  above: {
    borderTopLeftRadius: radius.md,
    borderTopRightRadius: radius.md,
    borderBottomRightRadius: radius.md,
  },
  lower: { borderBottomLeftRadius: radius.md, borderBottomRightRadius: radius.md },
});
