import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { textOf } from '@/services/format';
import { Text } from '../../ui/Text';
import { AppColor, edge, fontSizeMap, radius, space } from '../../ui/theme';
import { BillListItemCustomField } from './BillListItemCustomField';
import { amountOf, dateOf, titleOf, type CardLayout, type Row } from './card';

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
  const amount = amountOf(row, layout, ' ');
  return (
    <CompactCard onPress={onPress} holdsButtons={!!children}>
      <CompactLine>
        <Text
          numberOfLines={1}
          style={[state === '' ? styles.title : [styles.tag, { backgroundColor: state }]]}
        >
          {titleOf(row, layout)}
        </Text>
        {date !== '' && <Text kind="label">{date}</Text>}
        {right === undefined
          ? amount && (
              <Text tone="red" style={styles.amount}>
                {amount}
              </Text>
            )
          : right}
      </CompactLine>
      <CompactLine last>
        <View style={styles.fields}>
          <BillListItemCustomField fields={layout.fields ?? []} row={row} style={styles.small} />
        </View>
        {end}
        {children}
      </CompactLine>
    </CompactCard>
  );
}

interface CompactCardProps {
  onPress?: () => void;
  /** A button inside a button would be out of reach for a screen reader. */
  holdsButtons?: boolean;
  children: ReactNode;
}

export const CompactCard = ({ onPress, holdsButtons = false, children }: CompactCardProps) => (
  <Pressable
    accessibilityRole={holdsButtons ? undefined : 'button'}
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    {children}
  </Pressable>
);

/** Its parts stand at both ends. */
export const CompactLine = ({ last = false, children }: { last?: boolean; children: ReactNode }) => (
  <View style={[styles.line, last && styles.lastLine]}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    marginTop: edge.card,
    marginHorizontal: edge.card,
    paddingHorizontal: edge.inside,
    paddingBottom: 2,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  pressed: { opacity: 0.7 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.sm,
    paddingTop: 10,
    paddingBottom: 11,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.RealtimeData.HomeBg,
  },
  lastLine: { borderBottomWidth: 0 },
  title: { flex: 1 },
  tag: { flexShrink: 1, paddingHorizontal: 5, borderRadius: 2, color: AppColor.ColorW },
  amount: { flexShrink: 0 },
  fields: { flex: 1 },
  small: { fontSize: fontSizeMap.xs },
});
