import { useCallback, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { noteDrag } from '@/platform/taps';
import { Icon } from './Icon';
import { AppColor, space } from './theme';

interface SortableRowsProps<Row> {
  rows: Row[];
  /** Unique among the rows. */
  keyOf: (row: Row) => string;
  renderRow: (row: Row) => ReactElement;
  /** The rows in their new order, after each drop. */
  onReorder: (rows: Row[]) => void;
}

/** A scrolling list whose rows are dragged into order, by a long press anywhere on them. */
export default function SortableRows<Row>({ rows, keyOf, renderRow, onReorder }: SortableRowsProps<Row>) {
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const [dragging, setDragging] = useState(false);
  const renderItem = useCallback(
    ({ item }: { item: Row }) => (
      <View onPointerDown={noteDrag} style={styles.row}>
        <View style={styles.content}>{renderRow(item)}</View>
        <View role="img" aria-label="拖动排序" style={styles.handle}>
          <Icon name="ion/reorder-three-outline" size={24} color={AppColor.ColorGrey} />
        </View>
      </View>
    ),
    [renderRow],
  );
  return (
    <Animated.ScrollView ref={scroller} scrollEnabled={!dragging} style={styles.list}>
      <Sortable.Grid
        columns={1}
        data={rows}
        keyExtractor={keyOf}
        renderItem={renderItem}
        overDrag="vertical"
        activeItemScale={1.02}
        inactiveItemOpacity={1}
        scrollableRef={scroller}
        onDragStart={() => setDragging(true)}
        onDragEnd={({ data, fromIndex, toIndex }) => {
          setDragging(false);
          if (fromIndex !== toIndex) onReorder(data);
        }}
      />
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: AppColor.ColorW },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 60,
    borderBottomWidth: 1,
    borderBottomColor: AppColor.MainGrey,
    backgroundColor: AppColor.ColorW,
  },
  content: { flex: 1, height: '100%' },
  handle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 59,
    paddingRight: space.xs,
    // Here a browser leaves the finger to the drag; beside it, a swipe scrolls the list.
    ...{ touchAction: 'none' },
  },
});
