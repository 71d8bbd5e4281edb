/*
 * Lists bills as cards that open their own page, with a button to the whole list below. A
 * Definition says where the rows come from and which pages to open, so the same component serves
 * both deliveries and collections. `seen` holds the request back, load turns the reply into rows,
 * and Bill draws each of them. Without rows, a placeholder takes the place of the cards.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { getParams } from '@/components/list/listRequest';
import { useRecord } from '@/components/record/useRecord';
import { Btn } from '@/components/ui/Btn';
import { Card } from '@/components/ui/Card';
import { Divider } from '@/components/ui/Divider';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { Text } from '@/components/ui/Text';
import { edge, space } from '@/components/ui/theme';
import { ask } from '@/services/ask';
import { ApiNext, goodsMoves } from '@/services/endpoints';
import { shortTime, textOf } from '@/services/format';
import { openStackPage, type PageKey } from '@/services/navigation';
import { rowsOf, type BillRecord } from '@/services/rows';

interface Definition {
  path: string;
  /** The page of one of them, and that of all. */
  page: PageKey;
  list: PageKey;
  title: string;
  /**
   * Left out, it shows all the rows that were loaded, because slice(0, undefined) cuts nothing
   * off.
   */
  most?: number;
}

export const delivered: Definition = {
  path: ApiNext.XsHouQinList,
  page: 'DeliveryAndReceiptBillCh',
  list: 'DeliveryAndReceipt',
  title: '出货单',
  most: 5,
};
export const collected: Definition = {
  path: ApiNext.CgHouQinList_Detail,
  page: 'SignGoodsBillCh',
  list: 'SignGoods',
  title: '拿货中',
};

/**
 * Asks for the first page alone; further bills are reached through the button. It stands outside
 * the component, so useRecord gets the same function each time.
 */
const load = async (path: string) => rowsOf(await ask(path, { query: { pageindex: 1 }, body: getParams() }));

/** The newest goods on their way. They are asked for when the user first looks at them. */
export function BillsUnderWay({ path, page, list, title, most, seen }: Definition & { seen: boolean }) {
  // An undefined `content` and an empty list both bring up the placeholder, and `isEmpty` tells
  // them apart: it is true only once a reply has come without rows. The cards are keyed by place,
  // so Bill should keep no state of its own, or that state would stay at its place when the rows
  // move.
  const { content, retry } = useRecord(seen ? path : undefined, load, { changes: goodsMoves });
  return (
    <View>
      {content?.slice(0, most).map((bill, place) => (
        <Pressable
          key={place}
          accessibilityRole="button"
          onPress={() => openStackPage({ name: page, params: { BillID: bill.BillID, title } })}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <Bill bill={bill} />
        </Pressable>
      ))}
      {!content?.length && (
        <View style={styles.place}>
          <LoadingPlaceholder isEmpty={!!content} onRetry={retry} />
        </View>
      )}
      <Btn quiet title="查看更多" onPress={() => openStackPage({ name: list })} btnStyle={styles.more} />
    </View>
  );
}

/**
 * The number shown is PENO, or BillID where PENO gives an empty text, while the press in the list
 * passes on BillID in either case.
 */
const Bill = ({ bill: { BillID, PENO, CompanyName, CreateTime, Address } }: { bill: BillRecord }) => (
  <Card style={styles.bill}>
    <View style={styles.head}>
      <Text strong numberOfLines={1} style={styles.company}>
        {textOf(CompanyName)}
      </Text>
      <Text kind="note">{shortTime(textOf(CreateTime))}</Text>
    </View>
    <Divider />
    <Text kind="note" numberOfLines={1}>
      {`${textOf(PENO) || textOf(BillID)} | ${textOf(CompanyName)}`}
    </Text>
    <Text kind="note" numberOfLines={1}>
      {textOf(Address)}
    </Text>
  </Card>
);

/**
 * `place` gives the placeholder a height of its own, as no card is there to provide one.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  place: { height: 160 },
  more: { marginHorizontal: edge.card },
  bill: { gap: space.sm },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: space.sm },
  company: { flex: 1 },
});
