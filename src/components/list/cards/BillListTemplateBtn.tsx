import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { textOf } from '@/services/format';
import { Text } from '../../ui/Text';
import { AppColor, fontSizeMap, space } from '../../ui/theme';
import { BillListItemCustomField } from './BillListItemCustomField';
import { amountOf, dateOf, titleOf, type CardLayout, type Row } from './card';
import { RowCard } from './parts';

interface BillListTemplateBtnProps {
  row: Row;
  layout: CardLayout;
  onPress?: () => void;
  /** In place of the amount; null leaves it out. */
  right?: ReactNode;
  /** The title is a tag in the colour of the row's stock state. */
  tagged?: boolean;
  /** At the end of the second line: a curve, for instance. */
  end?: ReactNode;
  /** The same for a button. */
  children?: ReactNode;
}

/** A dense card of two lines, for lists of many short rows. */
export function BillListTemplateBtn({
  row,
  layout,
  onPress,
  right,
  tagged = false,
  end,
  children,
}: BillListTemplateBtnProps) {
  // The time of day would leave the name no room.
  const date = dateOf(row, layout).replace(/ \d{1,2}:\d{2}.*$/, '');
  const state = tagged ? textOf(row.StockStateColor) : '';
  const amount = amountOf(row, layout);
  const figure = right === undefined ? amount && <Text strong>{amount}</Text> : right;
  return (
    <RowCard onPress={onPress} holdsButtons={!!children} style={styles.card}>
      <View style={[styles.line, styles.ruled]}>
        <Text
          numberOfLines={1}
          style={[state === '' ? styles.title : [styles.tag, { backgroundColor: state }]]}
        >
          {titleOf(row, layout)}
        </Text>
        {/* Below a name that leaves them no room. */}
        {(date !== '' || figure) && (
          <View style={styles.figures}>
            {date !== '' && <Text kind="label">{date}</Text>}
            {figure}
          </View>
        )}
      </View>
      <View style={styles.line}>
        <View style={styles.fields}>
          <BillListItemCustomField fields={layout.fields ?? []} row={row} style={styles.small} />
        </View>
        {end}
        {children}
      </View>
    </RowCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingTop: 0, paddingBottom: 2 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.sm,
    paddingTop: 10,
    paddingBottom: 11,
  },
  ruled: {
    flexWrap: 'wrap',
    rowGap: 0,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.RealtimeData.HomeBg,
  },
  title: { flexShrink: 1 },
  tag: { flexShrink: 1, paddingHorizontal: 5, borderRadius: 2, color: AppColor.ColorW },
  figures: { flexDirection: 'row', alignItems: 'center', gap: space.sm, marginLeft: 'auto' },
  fields: { flex: 1 },
  small: { fontSize: fontSizeMap.xs },
});
