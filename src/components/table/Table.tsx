/*
 * Draws the rows near the visible part of the scroll view, in blocks, with empty space above and
 * below for the rest. `Table` asks `useNearRows` which blocks to mount, cuts them out of `data`
 * and hands each row the same two strips of columns. `Row` turns the templates into cells, the
 * frozen ones apart from those that scroll. Sideways movement comes from `translateX`, which the
 * titles must share. A press goes to `onItemPress` if there is one, and otherwise changes the
 * selection held by the parent.
 */
import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppColor, finger } from '@/components/ui/theme';
import { CellRow, Cells } from '@/platform/Cells';
import { SidewaysScroll } from '@/platform/sideways';
import { blockRows, useNearRows } from '@/components/list/nearRows';
import { beginningOf } from '@/services/format';
import { endRoom, type Strip, type TableProps, type TableRow } from './tableProps';
import { useFirstColumns } from './useFirstColumns';

const widthOf = ({ columns }: Strip) => columns.reduce((sum, { width }) => sum + width, 0);

/** The rows. Frozen columns keep their place at the left while the others scroll sideways under them. */
export function Table(props: TableProps) {
  const {
    data,
    translateX,
    containerItemHeight = 40,
    containerItemVertial = 3,
    clickIndex,
    frozen,
    scrolling,
  } = props;
  const press = useRowPress(props);
  const drawn = useFirstColumns(scrolling, data.length > 0);
  // Rows that can be pressed are at least as high as a finger needs, even if a smaller height is
  // asked for.
  const minHeight = press ? Math.max(containerItemHeight, finger) : containerItemHeight;
  const { body, first, last, above, below } = useNearRows(data.length, minHeight);

  const blocks = [];
  // `last` is included. With blocks of 4 rows, say, block 2 would start at row 8; `slice` cuts the
  // final block short where the data ends.
  for (let block = first; block <= last; block++) {
    const start = block * blockRows;
    blocks.push(
      <View key={block}>
        {data.slice(start, start + blockRows).map((row, place) => {
          // Counts through all of `data`, not within the block: selection, stripes and presses
          // rely on it.
          const index = start + place;
          // A row with an id keeps its identity when it moves. One without, or with id 0, goes by
          // its place, such as `#3`.
          return (
            <Row
              key={row.id ? String(row.id) : `#${index}`}
              row={row}
              index={index}
              select={clickIndex?.some((entry) => entry.index === index && entry.status) ?? false}
              frozen={frozen}
              scrolling={drawn}
              minHeight={minHeight}
              inset={containerItemVertial}
              offset={translateX}
              onPress={press}
            />
          );
        })}
      </View>,
    );
  }
  // The width is taken from all scrolling columns, not from `drawn`, so it doesn't depend on how
  // many are drawn yet.
  return (
    <SidewaysScroll offset={translateX} frozen={widthOf(frozen)}>
      <View ref={body} style={[styles.body, { minWidth: widthOf(frozen) + widthOf(scrolling) + endRoom }]}>
        <View style={{ height: above }} />
        {blocks}
        <View style={{ height: below }} />
      </View>
    </SidewaysScroll>
  );
}

function useRowPress({ onItemPress, clickIndex, setClickIndex }: TableProps) {
  const press = useCallback(
    (index: number, row: TableRow) => {
      // `onItemPress` comes first: where it is given, a press leaves the selection alone.
      if (onItemPress) return onItemPress(index, row);
      if (!clickIndex || !setClickIndex) return;
      // A known entry is turned over in place, an unknown one is added as selected. Pressing row 1
      // twice gives status true, then false, and the entry stays. The list is copied, never
      // changed, so that React sees a new one.
      const known = clickIndex.some((entry) => entry.index === index);
      setClickIndex(
        known
          ? clickIndex.map((entry) => (entry.index === index ? { index, status: !entry.status } : entry))
          : [...clickIndex, { index, status: true }],
      );
    },
    [onItemPress, clickIndex, setClickIndex],
  );
  // Undefined when a press would do nothing, so that rows are neither raised to finger height nor
  // pressable.
  return onItemPress || (clickIndex && setClickIndex) ? press : undefined;
}

interface RowProps {
  row: TableRow;
  index: number;
  select: boolean;
  frozen: Strip;
  scrolling: Strip;
  minHeight: number;
  inset: number;
  offset: TableProps['translateX'];
  onPress?: (index: number, row: TableRow) => void;
}

/**
 * Memoized, so a row is drawn again when one of its props changes identity. `onPress` does so with
 * every new `clickIndex`, because it reads that list.
 */
const Row = memo(function Row({ row, index, select, frozen, scrolling, offset, onPress, ...size }: RowProps) {
  // Odd rows with an id are grey: index 1 is, index 2 isn't. A row's own `bg` goes before the
  // stripe.
  const stripe = index % 2 && row.id ? 'rgb(248,248,248)' : undefined;
  const color = typeof row.bg === 'string' && row.bg ? row.bg : stripe;
  const contentsOf = ({ templates }: Strip) =>
    templates.map((template) => {
      // Templates are called as plain functions, not mounted as components, so a hook inside one
      // would belong to `Row`.
      const content = template({ row, index, select });
      return typeof content === 'string' ? beginningOf(content) : content;
    });
  return (
    <CellRow
      color={color}
      line={AppColor.borderColor}
      onPress={onPress && (() => onPress(index, row))}
      frozen={
        frozen.columns.length > 0 && (
          <Cells
            {...size}
            columns={frozen.columns}
            contents={contentsOf(frozen)}
            color={select ? 'rgba(0,0,0,0.05)' : color}
            frozenAt={offset}
          />
        )
      }
    >
      <Cells {...size} columns={scrolling.columns} contents={contentsOf(scrolling)} />
    </CellRow>
  );
});

const styles = StyleSheet.create({ body: { flexGrow: 1, backgroundColor: AppColor.ColorW } });
