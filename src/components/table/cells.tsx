import { Pressable, StyleSheet, View } from 'react-native';
import { Deed } from '@/components/ui/Deed';
import { Icon, type IconName } from '@/components/ui/Icon';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, finger, radius, space } from '@/components/ui/theme';
import { Copy } from '@/services/copy';
import { formatAmount, textOf } from '@/services/format';
import type { CellRenderer, TableRow } from './tableProps';

/** What a cell does when it is tapped. */
type RowAction = (row: TableRow) => void;

export const textCell =
  (key: string): CellRenderer =>
  ({ row }) =>
    textOf(row[key]);

const atRight = { alignSelf: 'flex-end' as const };

/** Texts at the right of their columns: numbers that are compared, or the currency before a price. */
export const rightCells = (...keys: string[]): Record<string, CellRenderer> =>
  Object.fromEntries(keys.map((key) => [key, Object.assign(textCell(key), atRight)]));

/** The sum of all rows stands out. */
export const amountCell = (key: string): CellRenderer =>
  Object.assign(function AmountCell({ row }: Parameters<CellRenderer>[0]) {
    const amount = formatAmount(row[key] as string);
    return key === 'Amount' && !row.id ? <Text strong>{amount}</Text> : amount;
  }, atRight);

/** An amount that not every row has. */
export const amountOfLine = (key: string): CellRenderer =>
  Object.assign(
    ({ row }: Parameters<CellRenderer>[0]) => textOf(row[key]) && formatAmount(textOf(row[key])),
    atRight,
  );

/** A text that a tap copies. */
export function copyCell(key: string, toast?: string): CellRenderer {
  return function CopyCell({ row }) {
    const text = textOf(row[key]);
    return (
      text !== '' && (
        <Text
          accessibilityRole="button"
          onPress={() => Copy(text, toast)}
          style={[styles.pressedText, styles.underlined]}
        >
          {text}
        </Text>
      )
    );
  };
}

/** An icon under a part number. */
export interface PartIcon {
  icon: IconName;
  /** What a tap does, for those who can't see the icon. */
  name: string;
  active?: boolean;
  /** Stands beside the icon when there is anything to count. */
  count?: number;
  onPress: () => void;
}

/** A part number, copied by a tap, over the icons that its row has. */
export function partNumberCell(
  iconsOf: (row: TableRow) => readonly (PartIcon | undefined)[] = () => [],
): CellRenderer {
  return function PartNumberCell({ row }) {
    const partNo = textOf(row.PartNo);
    const icons = iconsOf(row).filter((icon) => icon !== undefined);
    if (row.isSum) return <Text kind="title">合计</Text>;
    return (
      <View style={styles.part}>
        {partNo !== '' && (
          <Text
            kind="title"
            accessibilityRole="button"
            selectable
            numberOfLines={2}
            onPress={() => Copy(partNo, '型号已复制成功')}
            style={[styles.pressedText, partNo.length > 14 && styles.long]}
          >
            {partNo}
          </Text>
        )}
        {icons.length > 0 && (
          <View style={styles.icons}>
            {icons.map((icon) => (
              <PartIconButton key={icon.name} {...icon} />
            ))}
          </View>
        )}
      </View>
    );
  };
}

const PartIconButton = ({ icon, name, active = false, count = 0, onPress }: PartIcon) => (
  <>
    <IconButton
      inline
      icon={icon}
      label={name}
      size={24}
      color={active ? AppColor.MianColor : AppColor.ColorGrey}
      onPress={onPress}
    />
    {count > 0 && (
      <Text kind="note" style={styles.count}>
        {count}
      </Text>
    )}
  </>
);

/** A small button in every row. Where it has nothing to do it is grey, and can be tapped nevertheless. */
export function buttonCell(
  text: string,
  onPress: RowAction,
  isActive: (row: TableRow) => boolean = () => true,
): CellRenderer {
  return function ButtonCell({ row, index }) {
    const active = isActive(row);
    return (
      <Deed about={index} accessibilityRole="button" onPress={() => onPress(row)} style={styles.touch}>
        <View style={[styles.button, active && styles.activeButton]}>
          <Text tone={active ? 'white' : 'quiet'}>{text}</Text>
        </View>
      </Deed>
    );
  };
}

export function linkCell(text: string, onPress: RowAction): CellRenderer {
  return function LinkCell({ row, index }) {
    return (
      <Deed about={index} accessibilityRole="link" onPress={() => onPress(row)} style={styles.touch}>
        <Text tone="blue">{text}</Text>
      </Deed>
    );
  };
}

/** A state in a word; none leaves the cell empty. */
export function statusCell(
  statusOf: (row: TableRow) => { text: string; color: string } | undefined,
): CellRenderer {
  return function StatusCell({ row }) {
    const status = statusOf(row);
    return status && <Text style={{ color: status.color }}>{status.text}</Text>;
  };
}

/** A box that is ticked while the row's `key` is true. */
export function tickCell(key: string, onChange: (ticked: boolean, row: TableRow) => void): CellRenderer {
  return function TickCell({ row }) {
    const ticked = row[key] === true;
    return (
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel="选择"
        aria-checked={ticked}
        onPress={() => onChange(!ticked, row)}
        style={styles.touch}
      >
        <View style={styles.tick}>
          {ticked && <Icon name="ion/checkmark" size={16} color={AppColor.MianColor} />}
        </View>
      </Pressable>
    );
  };
}

const styles = StyleSheet.create({
  pressedText: {
    minWidth: finger,
    maxWidth: '100%',
    // As high as a finger needs: its area reaches over the empty edges around. In a padding, browsers would show lines
    // beyond the last one.
    marginVertical: -space.md,
    borderTopWidth: space.md,
    borderBottomWidth: space.md,
    borderColor: AppColor.TP,
  },
  long: { fontSize: 14 },
  underlined: { textDecorationLine: 'underline' },
  part: { gap: space.xs },
  icons: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  count: {
    minWidth: 18,
    paddingHorizontal: space.xs,
    borderRadius: radius.sm,
    textAlign: 'center',
    lineHeight: 18,
    backgroundColor: AppColor.LightGreyBackground,
  },
  touch: { justifyContent: 'center', minWidth: finger, minHeight: finger, marginVertical: -3 },
  button: {
    alignSelf: 'flex-start',
    paddingHorizontal: space.sm,
    paddingVertical: space.xs,
    borderRadius: radius.sm,
    backgroundColor: AppColor.LightGreyBackground,
  },
  activeButton: { backgroundColor: AppColor.MianColor },
  tick: {
    alignSelf: 'flex-start',
    width: 18,
    height: 18,
    borderWidth: 1,
    borderColor: AppColor.ColorGrey,
    borderRadius: radius.sm,
  },
});
