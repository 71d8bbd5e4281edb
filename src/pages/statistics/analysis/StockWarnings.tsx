/*
 * Lists stock warnings under two tabs, one for parts above their upper limit and one for those
 * below their lower limit. The chosen tab supplies the page name that goes into the request
 * address, and each row draws its rate as a bar beside the quantities. Every press of a tab also
 * raises a counter that serves as the key of the list, so the list is mounted afresh.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Row } from '@/components/list/cards/card';
import { TabList, type CardProps } from '@/components/list/TabList';
import { usePages } from '@/components/list/usePages';
import { ChipTabs } from '@/components/ui/ChipTabs';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, space } from '@/components/ui/theme';
import { ask } from '@/services/ask';
import { numberOf, textOf, thousands } from '@/services/format';

const kinds = [
  { page: 'GaoYuJing', title: '最高库存预警' },
  { page: 'DiYuJing', title: '最低库存预警' },
];

/** Parts of which there is too much or too little. */
export function StockWarnings() {
  // The state holds an element of kinds itself, since indexOf finds the shown tab by reference; a
  // copy would give -1. Pressing the tab already shown leaves kind alone but takes taps from 0 to
  // 1, and the new key makes React discard the old list with its state.
  const [{ kind, taps }, choose] = useState({ kind: kinds[0], taps: 0 });
  return (
    <View style={styles.page}>
      <ChipTabs
        names={kinds.map(({ title }) => title)}
        shown={kinds.indexOf(kind)}
        // The one that is chosen leads back to its first page.
        onShow={(place) => choose({ kind: kinds[place], taps: taps + 1 })}
        style={styles.kinds}
      />
      <View style={styles.titles}>
        <Text kind="note">型号</Text>
        <Text kind="note">预警率</Text>
      </View>
      <Warnings key={taps} page={kind.page} />
    </View>
  );
}

function Warnings({ page }: { page: string }) {
  // The page name becomes part of the path: GaoYuJing asks data/productid/GaoYuJing.ashx. The
  // callback stays the same between renders as long as the page does.
  const request = useCallback(
    (pageindex: number) => ask(`data/productid/${page}.ashx?action=List`, { query: { pageindex } }),
    [page],
  );
  return <TabList pages={usePages(request, { changes: [] })} card={StockWarningRow} />;
}

function StockWarningRow({ row }: CardProps<Row>) {
  // Only the width of the bar is held between 0 and 100, while the text shows the rate as it is:
  // 130 fills the track and reads 130%, and -5 leaves it empty and reads -5%. The limit after the
  // slash is StockQtyMax, or StockQtyLow where the former is null or absent; a maximum of 0 still
  // counts as given.
  const rate = numberOf(row.XiShu);
  return (
    <View style={styles.row}>
      <View style={styles.part}>
        <Text kind="title" numberOfLines={2}>
          {textOf(row.PartNo)}
        </Text>
        <Text kind="note" numberOfLines={1}>
          {textOf(row.Brand)}
        </Text>
      </View>
      <View style={styles.stock}>
        <View style={styles.rate}>
          <View style={styles.track}>
            <View style={[styles.fill, { width: `${Math.min(Math.max(rate, 0), 100)}%` }]} />
          </View>
          <Text>{rate}%</Text>
        </View>
        <Text kind="note" style={styles.limit}>
          {thousands(row.CanUseQty)}/{thousands(row.StockQtyMax ?? row.StockQtyLow)}
        </Text>
      </View>
    </View>
  );
}

/**
 * The track clips its fill to the rounded ends, and both need the same height. Where 48% of the
 * row would come to 192, maxWidth holds the stock column at 180 and the part number gets the rest.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  kinds: { paddingHorizontal: edge.inside },
  titles: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: space.sm,
    paddingHorizontal: edge.inside,
  },
  row: {
    flexDirection: 'row',
    gap: space.md,
    paddingVertical: 10,
    paddingHorizontal: edge.inside,
  },
  part: { flex: 1, gap: space.xs },
  // A narrow phone needs the room for part numbers.
  stock: { width: '48%', maxWidth: 180, gap: space.xs },
  rate: { flexDirection: 'row', alignItems: 'center', gap: space.sm, minHeight: 22 },
  track: { flex: 1, height: 7, borderRadius: 4, overflow: 'hidden', backgroundColor: AppColor.LightGrey },
  fill: { height: 7, borderRadius: 4, backgroundColor: '#fd5c2e' },
  limit: { textAlign: 'right' },
});
