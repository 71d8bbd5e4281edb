import { useNavigation } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { setItem_Ls } from '@/services/storage';
import { Btn } from '../ui/Btn';
import { Icon } from '../ui/Icon';
import { SortableRows } from '../ui/SortableRows';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, space } from '../ui/theme';

/** A field of a list's cards. What else it holds passes through unchanged. */
export interface ColumnItem {
  /** Unique within the list. */
  name: string;
  show: boolean;
  /** Place in the list, counted from 1, once it has been reordered. */
  index?: number;
  [member: string]: unknown;
}

interface StockFormProps {
  formArr?: ColumnItem[];
  saveDsl?: (columns: ColumnItem[]) => void;
  /** Key under which "恢复" writes the list that the page was opened with. */
  storage?: string;
  title?: string;
  /** In place of saving and going back. */
  onPress?: () => void;
}

const copyOf = (columns: ColumnItem[]) => columns.map((column) => ({ ...column }));

/** Which fields a list's cards show, and in which order. The caller's list stays as it is until it saves this one. */
export function StockForm({ formArr = [], saveDsl, storage, title = '完成', onPress }: StockFormProps) {
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  const [opened] = useState(() => copyOf(formArr));
  const [columns, setColumns] = useState(opened);

  const restore = useCallback(() => {
    if (storage) setItem_Ls(storage, opened).catch(() => undefined);
    setColumns(opened);
  }, [storage, opened]);

  useLayoutEffect(() => {
    const ask = () =>
      showAlert('提示', '是否恢复默认设置?', [
        { text: '取消', style: 'cancel' },
        { text: '恢复', onPress: restore },
      ]);
    navigation.setOptions({
      headerRight: () => (
        <Pressable accessibilityRole="button" accessibilityLabel="更多" hitSlop={space.sm} onPress={ask}>
          <Icon name="ion/ellipsis-horizontal" size={22} />
        </Pressable>
      ),
    });
  }, [navigation, restore]);

  const finish = () => {
    saveDsl?.(columns);
    navigation.goBack();
  };
  return (
    <View style={styles.page}>
      <StockFormTable
        columns={columns}
        updateReducer={(ordered) =>
          setColumns(ordered.map((column, place) => ({ ...column, index: place + 1 })))
        }
        setReducer={({ name, show }) =>
          setColumns((last) => last.map((column) => (column.name === name ? { ...column, show } : column)))
        }
      />
      <Btn title={title} onPress={onPress ?? finish} btnStyle={[styles.button, { width: width / 1.2 }]} />
    </View>
  );
}

interface StockFormTableProps {
  columns: ColumnItem[];
  /** The whole list in its new order, after every drag. */
  updateReducer: (columns: ColumnItem[]) => void;
  setReducer: (change: Pick<ColumnItem, 'name' | 'show'>) => void;
}

const nameOf = ({ name }: ColumnItem) => name;

export function StockFormTable({ columns, updateReducer, setReducer }: StockFormTableProps) {
  return (
    <SortableRows
      rows={columns}
      keyOf={nameOf}
      onReorder={updateReducer}
      renderRow={(item) => <TableNewItem item={item} onChangeShow={setReducer} />}
    />
  );
}

interface TableNewItemProps {
  item: ColumnItem;
  onChangeShow: StockFormTableProps['setReducer'];
}

const TableNewItem = ({ item: { name, show }, onChangeShow }: TableNewItemProps) => (
  <Pressable
    role="checkbox"
    aria-checked={show}
    onPress={() => onChangeShow({ name, show: !show })}
    style={styles.item}
  >
    <Icon
      name={show ? 'ion/checkmark-circle' : 'ion/checkmark-circle-outline'}
      size={fontSizeMap.md}
      color={show ? AppColor.MianColor : AppColor.ColorGrey}
    />
    <Text style={styles.name}>{name}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  button: { alignSelf: 'center', marginBottom: 20 },
  item: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.sm, paddingLeft: space.lg },
  name: { fontSize: fontSizeMap.md },
});
