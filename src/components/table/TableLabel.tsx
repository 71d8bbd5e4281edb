/*
 * Draws the row of column titles and keeps the sort order that each sortable title shows.
 * `TableLabel` holds back `data`, so the memoized `Labels` isn't drawn again when just the rows
 * change. Frozen titles stand still, and the others move with the `translateX` shared with the
 * rows. A tap on a title listed in `sortKey` turns its arrow and reports to `sortData`; sorting
 * the rows is left to the parent.
 */
import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, ink, finger } from '@/components/ui/theme';
import { Cells } from '@/platform/Cells';
import { MovesAlong, titlesIdOf } from '@/platform/sideways';
import { endRoom, type SortEntry, type TableProps } from './tableProps';
import { useFirstColumns } from './useFirstColumns';

/** The column titles. Those of the scrolling columns follow the rows sideways. */
export const TableLabel = ({ data, ...props }: TableProps) => (
  // The rows take the titles into their table. Without rows they are one by themselves.
  <View role={data.length ? undefined : 'table'}>
    <Labels {...props} />
  </View>
);

/** Doesn't change with the rows. */
const Labels = memo(function Labels({
  frozen,
  scrolling,
  labelHeight = 30,
  translateX,
  sortKey,
  sortData,
}: Omit<TableProps, 'data'>) {
  // Kept by title, not by column key. A tap leaves the other titles as they were, so several can
  // be marked at once.
  const [sorted, setSorted] = useState<Record<string, SortEntry['status']>>({});
  const drawn = useFirstColumns(scrolling);
  const sort = (key: string) => {
    // The first tap gives `arrowdown`, the next `arrowup`, and so on in turn.
    const status = sorted[key] === 'arrowdown' ? 'arrowup' : 'arrowdown';
    setSorted({ ...sorted, [key]: status });
    sortData?.({ key, status });
  };
  // Has to stay below the hooks, which React needs to run in the same order on every render.
  if (!frozen.columns.length && !scrolling.columns.length) return null;
  const titles = { minHeight: labelHeight, inset: 0, titles: true };
  // The id is made from the shared offset, which the rows have too.
  return (
    <View role="row" id={titlesIdOf(translateX)} style={styles.labels}>
      {frozen.columns.length > 0 && (
        <Cells {...titles} columns={frozen.columns} contents={frozen.columns.map(({ title }) => title)} />
      )}
      <MovesAlong offset={translateX} frozen={frozen.columns.length}>
        <Cells
          {...titles}
          columns={drawn.columns}
          contents={drawn.columns.map(({ title }) =>
            sortKey?.includes(title) ? (
              <SortTitle key={title} label={title} status={sorted[title]} onPress={() => sort(title)} />
            ) : (
              title
            ),
          )}
        />
        <View style={styles.end} />
      </MovesAlong>
    </View>
  );
});

interface SortTitleProps {
  label: string;
  /** Absent until the title has been tapped. */
  status?: SortEntry['status'];
  onPress: () => void;
}

function SortTitle({ label, status, onPress }: SortTitleProps) {
  // An untapped title shows the same down arrow as `arrowdown`; the colour alone tells them apart.
  const color = status ? AppColor.colorRed : ink.hint;
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.sortTitle}>
      <Text numberOfLines={1} style={[styles.title, { color }]}>
        {label}
      </Text>
      <Icon name={status === 'arrowup' ? 'ant/arrow-up' : 'ant/arrow-down'} size={12} color={color} />
    </Pressable>
  );
}

/**
 * `end` is as wide as the room that `Table` adds to its rows, so titles and rows scroll equally
 * far.
 */
const styles = StyleSheet.create({
  labels: {
    flexDirection: 'row',
    borderTopWidth: 0.5,
    borderBottomWidth: 0.5,
    borderColor: AppColor.MainGrey,
    backgroundColor: AppColor.ColorW,
  },
  end: { width: endRoom },
  title: { flexShrink: 1, fontSize: 13 },
  sortTitle: { flexDirection: 'row', alignItems: 'center', gap: 2, minHeight: finger },
});
