import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, space } from '@/components/ui/theme';
import { hasPage, openBill } from '../catalogue';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { widthOf } from '@/components/ui/textWidth';
import { textOf } from '@/services/format';
import { GetDanJuView } from './requests';
import { useAnswer, type BillOnScreen } from './useAnswer';

/** The documents that belong to this one: its order, receipts, invoices, payments. */
export function RouteMapList(bill: BillOnScreen) {
  const { content, retry } = useAnswer(GetDanJuView, bill);
  const names = content?.map(({ Name }) => `【${textOf(Name)}】`) ?? [];
  // The numbers stand in a column of their own, whatever the longest name is.
  const width = Math.max(...names.map((name) => widthOf(name)));
  return (
    <View style={styles.page}>
      {content?.map((row, index) => (
        <Pressable
          key={index}
          accessibilityRole={hasPage(row.BillPage) ? 'button' : undefined}
          disabled={!hasPage(row.BillPage)}
          onPress={() => openBill(row)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <Text numberOfLines={1} style={[styles.name, { width }]}>
            {names[index]}
          </Text>
          <Text numberOfLines={1} tone={hasPage(row.BillPage) ? 'blue' : 'quiet'} style={styles.number}>
            {textOf(row.PENO)}
          </Text>
          <Text kind="note">{textOf(row.PEDate)}</Text>
        </Pressable>
      ))}
      {!content?.length && <LoadingPlaceholder isEmpty={!!content} onRetry={content ? undefined : retry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: space.sm, backgroundColor: AppColor.ColorW },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: finger,
    paddingRight: edge.inside,
  },
  pressed: { opacity: 0.6 },
  // On a narrow screen, the name gives way first.
  name: { flexShrink: 1000, minWidth: '28.6%', textAlign: 'right' },
  number: { flexGrow: 1, flexShrink: 1 },
});
