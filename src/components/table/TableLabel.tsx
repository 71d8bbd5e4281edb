import { memo, useMemo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor } from '@/components/ui/theme';
import { Cells } from '@/platform/Cells';
import { MovesAlong } from '@/platform/sideways';
import type { SortEntry, TableProps } from './tableProps';

/** The column titles. Those of the scrolling columns follow the rows sideways. */
export const TableLabel = ({ data: _, ...props }: TableProps) => <Labels {...props} />;

/** Doesn't change with the rows. */
const Labels = memo(function Labels({
  FixedLabels,
  noFixedLabels,
  labelWidths,
  fixedIndex,
  labelHeight = 30,
  translateX,
  sortKey,
  sortData,
}: Omit<TableProps, 'data'>) {
  const [sorted, setSorted] = useState<Record<string, SortEntry['status']>>({});
  const columns = useMemo(
    () => labelWidths.map((width) => ({ width, align: 'flex-start' as const })),
    [labelWidths],
  );
  const sort = (key: string) => {
    const status = sorted[key] === 'arrowdown' ? 'arrowup' : 'arrowdown';
    setSorted({ ...sorted, [key]: status });
    sortData?.({ key, status });
  };
  const size = { minHeight: labelHeight, inset: 0 };
  return (
    <View style={styles.labels}>
      {FixedLabels.length > 0 && (
        <Cells
          {...size}
          columns={columns.slice(0, fixedIndex)}
          contents={FixedLabels.map((label) => (
            <Title key={label} label={label} />
          ))}
        />
      )}
      <MovesAlong offset={translateX}>
        <Cells
          {...size}
          columns={columns.slice(fixedIndex)}
          contents={noFixedLabels.map((label) =>
            sortKey?.includes(label) ? (
              <SortTitle key={label} label={label} status={sorted[label]} onPress={() => sort(label)} />
            ) : (
              <Title key={label} label={label} />
            ),
          )}
        />
      </MovesAlong>
    </View>
  );
});

const Title = ({ label, color }: { label: string; color?: string }) => (
  <Text numberOfLines={1} style={[styles.title, color !== undefined && { color }]}>
    {label}
  </Text>
);

interface SortTitleProps {
  label: string;
  /** Absent until the title has been tapped. */
  status?: SortEntry['status'];
  onPress: () => void;
}

function SortTitle({ label, status, onPress }: SortTitleProps) {
  const color = status ? AppColor.colorRed : AppColor.ColorGrey;
  return (
    <Pressable accessibilityRole="button" hitSlop={5} onPress={onPress} style={styles.sortTitle}>
      <Title label={label} color={color} />
      <Icon name={status === 'arrowup' ? 'ant/arrow-up' : 'ant/arrow-down'} size={12} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  labels: {
    flexDirection: 'row',
    borderTopWidth: 0.5,
    borderBottomWidth: 0.5,
    borderColor: AppColor.MainGrey,
    backgroundColor: AppColor.ColorW,
  },
  title: { flexShrink: 1, fontSize: 13, color: AppColor.ColorGrey },
  sortTitle: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
