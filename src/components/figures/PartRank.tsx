import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';
import { AppColor, finger, radius, space } from '@/components/ui/theme';
import { textOf } from '@/services/format';
import type { FigureRow } from './figureRows';

interface PartRankProps {
  /** With `PartNo` and `Count`. */
  row: FigureRow;
  rank: number;
  /** One of the first three on its page. */
  top: boolean;
  onPress: (PartNo: string) => void;
}

/** How often a part number has been searched for. */
export function PartRank({ row, rank, top, onPress }: PartRankProps) {
  const PartNo = textOf(row.PartNo);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress(PartNo)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.badge, top && styles.top]}>
        <Text kind={rank > 99 ? 'note' : 'value'} strong tone="white">
          {rank}
        </Text>
      </View>
      <Text numberOfLines={1} style={styles.part}>
        {PartNo}
      </Text>
      <Text kind="note">{`${textOf(row.Count)}次`}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm, minHeight: finger },
  pressed: { opacity: 0.6 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 24,
    height: 24,
    borderRadius: radius.sm,
    backgroundColor: AppColor.Color6,
  },
  top: { backgroundColor: AppColor.colorRed },
  part: { flex: 1 },
});
