import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { PartRank } from '@/components/figures/PartRank';
import type { Criteria } from '@/components/list/criteria';
import { FilteredList } from '@/components/list/FilteredList';
import { FilterDateSelect } from '@/components/list/filters/presets';
import type { Drawer } from '@/components/list/filters/types';
import { getParams } from '@/components/list/listRequest';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { Divider } from '@/components/ui/Divider';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { criteria } from '@/documents/engine';
import { ask } from '@/services/ask';
import { openPage } from '@/services/navigation';
import { rowsOf } from '@/services/rows';

/** The server expects those of a shipment list. */
const defaults = {
  ...criteria.matchedLeft,
  ...criteria.order,
  ...criteria.off('shoukuan', 'noshoukuan', 'noyushoukuan', 'yushoukuan'),
  ...criteria.off('noxsfapiao', 'xsfapiao', 'noxstuihuo', 'isxstuihuo'),
  ...criteria.more,
};

const drawer: Drawer<keyof typeof defaults> = { blocks: [FilterDateSelect] };

/** The part numbers that are searched for most, all of them. */
export default function TypeNoRank() {
  return (
    <FilteredList name="热搜型号榜单" drawerName="TypeNoRankBottomDrawer" criteria={defaults} drawer={drawer}>
      {(params) => <Ranking params={params} />}
    </FilteredList>
  );
}

const size = 20;

async function GetHotSearchAll(page: number, params: Criteria) {
  const reply = await ask<{ total: number; rows: unknown }>(
    `data/search/paihang.ashx?action=List&BillPage=PaiHang&pageindex=${page}&pagesize=${size}`,
    { body: getParams(params) },
  );
  const rows = rowsOf(reply).map((row, place) => ({
    ...row,
    id: place + 1,
    rank: (page - 1) * size + place + 1,
  }));
  return { ...reply, rows };
}

function Ranking({ params }: { params: Criteria }) {
  const request = useCallback((page: number) => GetHotSearchAll(page, params), [params]);
  return (
    <TabList
      pages={usePages(request, { changes: [] })}
      card={Ranked}
      size={size}
      ListHeaderComponent={titles}
    />
  );
}

const Ranked = ({ row }: CardProps<Record<string, unknown>>) => (
  <View style={styles.row}>
    <PartRank
      row={row}
      rank={Number(row.rank)}
      top={Number(row.id) <= 3}
      onPress={(PartNo) => openPage('SearchPage', { PartNo })}
    />
    <Divider />
  </View>
);

const styles = StyleSheet.create({
  titles: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: space.sm,
    paddingHorizontal: edge.inside,
  },
  row: { paddingHorizontal: edge.inside, backgroundColor: AppColor.ColorW },
});

const titles = (
  <View style={styles.titles}>
    <Text kind="note">型号</Text>
    <Text kind="note">搜索次数</Text>
  </View>
);
