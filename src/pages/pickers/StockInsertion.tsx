import { useNavigation } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FormRecord } from '@/components/form/parts';
import { HeaderSearchView } from '@/components/list/HeaderSearchView';
import { getParams } from '@/components/list/listRequest';
import { usePages } from '@/components/list/usePages';
import { PagedTable, type TableRow } from '@/components/table';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { AppColor } from '@/components/ui/theme';
import { partNumber } from '@/documents/engine/criteria';
import { columnArray } from '@/documents/form/goodsColumns';
import { ask } from '@/services/ask';
import { ApiNext } from '@/services/endpoints';
import { usePageParams } from '@/services/navigation';

export interface StockInsertionParams {
  /** What the button says that hands over the rows. */
  type: string;
  /** Goods that the form has already: they start ticked. */
  storeQueryState?: FormRecord[];
  setStoreQueryState?: (rows: FormRecord[]) => void;
}

/** Lets a form take goods from stock. */
export default function StockInsertion() {
  const navigation = useNavigation();
  const {
    type = '插入库存',
    storeQueryState = [],
    setStoreQueryState,
  } = usePageParams<StockInsertionParams>();
  /** In the order in which they were ticked; a product may lie in several places, and each is a row of its own. */
  const [ticked, setTicked] = useState(() => new Map(storeQueryState.map((row) => [row.id, row])));
  const [text, setText] = useState('');
  const [searched, setSearched] = useState('');

  const pages = usePages(
    useCallback(
      (pageindex: number) =>
        ask(ApiNext.StockList, {
          query: { pageindex },
          body: getParams({ ...partNumber, DetailFieldValue: searched }),
        }),
      [searched],
    ),
  );
  const rows = useMemo(
    () => pages.rows.map((row) => (ticked.has(row.id) ? { ...row, bg: AppColor.MianColor2 } : row)),
    [pages.rows, ticked],
  );
  const tick = (_: number, { bg: _bg, ...row }: TableRow) => {
    const next = new Map(ticked);
    if (!next.delete(row.id)) next.set(row.id, row);
    setTicked(next);
  };

  return (
    <View style={styles.page}>
      <HeaderSearchView placeholder="搜索型号" {...{ text, setText }} onSearch={setSearched} />
      <PagedTable pages={{ ...pages, rows }} columns={columnArray} onItemPress={tick} />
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
            navigation.goBack();
          }}
        />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
