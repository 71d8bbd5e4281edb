import { StyleSheet, View } from 'react-native';
import type { FormRecord } from '@/components/form/parts';
import { Table, TableLabel, useTable } from '@/components/table';
import { Btn, ButtonRow } from '@/components/ui/Btn';
import { BlockTitle } from '@/components/ui/Titles';
import { edge, space } from '@/components/ui/theme';
import { openPage } from '@/services/navigation';
import { columnArray } from './goodsColumns';

interface CommodityMXProps {
  storeQueryState?: FormRecord[];
  /** Takes the lines that are chosen in place of the former ones. */
  setStoreQueryState?: (lines: FormRecord[]) => void;
}

/** The goods of a new document. */
export function CommodityMX({ storeQueryState = [], setStoreQueryState }: CommodityMXProps) {
  const table = useTable(columnArray, storeQueryState);
  const insert = (type: string) => () =>
    openPage('SearchShopDetailPage', { type, storeQueryState, setStoreQueryState });
  return (
    <View style={styles.block}>
      <View style={styles.title}>
        <BlockTitle title="商品明细" />
      </View>
      {storeQueryState.length > 0 && (
        <>
          <TableLabel {...table} />
          <Table {...table} />
        </>
      )}
      <View style={styles.buttons}>
        <ButtonRow>
          <Btn quiet title="插入库存" onPress={insert('插入库存')} />
          <Btn quiet title="插入产品编码" onPress={insert('插入产品编码')} />
          <Btn quiet title="新增产品" onPress={() => openPage('NewProduct')} />
        </ButtonRow>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginVertical: edge.inside },
  title: { marginHorizontal: edge.text },
  buttons: { marginTop: space.sm, marginHorizontal: edge.card },
});
