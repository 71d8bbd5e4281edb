import { useCallback, useMemo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { FormRecord } from '@/components/form/parts';
import { HeaderSearchView } from '@/components/list/HeaderSearchView';
import { getParams } from '@/components/list/listRequest';
import { usePages } from '@/components/list/usePages';
import { PagedTable, type CellRenderer, type TableRow } from '@/components/table';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { Text } from '@/components/ui/Text';
import { AppColor, finger } from '@/components/ui/theme';
import { partNumber } from '@/documents/engine/criteria';
import { columnArray } from '@/documents/form/goodsColumns';
import { useLeave } from '@/components/useLeave';
import { ask } from '@/services/ask';
import { ApiNext, stockEdits } from '@/services/endpoints';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';

export interface StockInsertionParams {
  /** What the button says that hands over the rows. */
  type: string;
  /** Goods that the form has already: they start ticked. */
  storeQueryState?: FormRecord[];
  setStoreQueryState?: (rows: FormRecord[]) => void;
}

/** What is frozen takes its taps itself: the part number ticks its row as the other cells do. */
const columnsWith = (tick: (row: TableRow) => void) =>
  columnArray.map((column) => {
    const template: CellRenderer = ({ row }) => (
      <Pressable tabIndex={-1} onPress={() => tick(row)} style={styles.partNo}>
        <Text>{textOf(row.PartNo)}</Text>
      </Pressable>
    );
    return column.isFixed ? { ...column, template } : column;
  });

/** Lets a form take goods from stock. */
export default function StockInsertion() {
  const leave = useLeave();
  const {
    type = '插入库存',
    storeQueryState = [],
    setStoreQueryState,
  } = usePageParams<StockInsertionParams>();
  /** In the order in which they were ticked; a product may lie in several places, and each is a row of its own. */
  const [ticked, setTicked] = useState(() => new Map(storeQueryState.map((row) => [row.id, row])));
  const [text, setText] = useState('');
  const [searched, setSearched] = useState({ text: '' });

  const pages = usePages(
    useCallback(
      (pageindex: number) =>
        ask(ApiNext.StockList, {
          query: { pageindex },
          body: getParams({ ...partNumber, DetailFieldValue: searched.text }),
        }),
      [searched],
    ),
    { changes: [stockEdits] },
  );
  const rows = useMemo(
    () => pages.rows.map((row) => (ticked.has(row.id) ? { ...row, bg: AppColor.MianColor2 } : row)),
    [pages.rows, ticked],
  );
  const { tick, columns } = useMemo(() => {
    const tick = ({ bg: _bg, ...row }: TableRow) =>
      setTicked((before) => {
        const next = new Map(before);
        if (!next.delete(row.id)) next.set(row.id, row);
        return next;
      });
    return { tick, columns: columnsWith(tick) };
  }, []);

  return (
    <View style={styles.page}>
      <HeaderSearchView
        placeholder="搜索型号"
        {...{ text, setText }}
        onSearch={(wanted) => setSearched({ text: wanted })}
      />
      <PagedTable pages={{ ...pages, rows }} columns={columns} onItemPress={(_, row) => tick(row)} />
      <Foot>
        <Btn
          quiet
          title="取消"
          onPress={() => {
            setTicked(new Map());
            setStoreQueryState?.([]);
          }}
        />
        <Btn
          title={type}
          onPress={() => {
            setStoreQueryState?.([...ticked.values()]);
            leave();
          }}
        />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  partNo: { alignSelf: 'stretch', justifyContent: 'center', minHeight: finger },
});
