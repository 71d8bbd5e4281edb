import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, px2dp, radius, space } from '../ui/theme';

/** A white card for the rows of a form. */
export const Form = ({ children }: { children: ReactNode }) => <View style={styles.form}>{children}</View>;

export interface FormItemProps {
  label?: string;
  children: ReactNode;
  /** The value stands at the right, or in the middle. */
  align?: 'end' | 'center';
  /** The value stands under the label, with the whole width for itself. */
  stacked?: boolean;
  /** The label stands out from the value: in a form to fill in. */
  strong?: boolean;
  /** Makes the row a link. */
  onPress?: () => void;
}

/** One row of a form: its label, and beside it the value or the input. */
export function FormItem({
  label,
  children,
  align,
  stacked = false,
  strong = false,
  onPress,
}: FormItemProps) {
  const row = [styles.row, stacked && styles.stacked];
  const content = (
    <>
      {label !== undefined && (
        <Text style={[styles.label, stacked && styles.wide, strong && styles.strong, onPress && styles.link]}>
          {label}
        </Text>
      )}
      <View style={[styles.value, !stacked && styles.beside, align && alignments[align]]}>{children}</View>
    </>
  );
  return onPress ? (
    <Pressable accessibilityRole="link" onPress={onPress} style={row}>
      {content}
    </Pressable>
  ) : (
    <View style={row}>{content}</View>
  );
}

/** Height of a value of one line. */
const normalHeight = 30;

const styles = StyleSheet.create({
  form: {
    marginHorizontal: 10,
    paddingHorizontal: space.lg,
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: AppColor.ColorW,
  },
  row: {
    flexDirection: 'row',
    gap: space.sm,
    paddingVertical: space.sm,
    // The last row's line falls outside the card.
    marginBottom: -StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.borderColor,
  },
  stacked: { flexDirection: 'column' },
  label: {
    width: px2dp(100),
    paddingVertical: 5,
    fontSize: fontSizeMap.sm,
    lineHeight: normalHeight - 10,
    color: AppColor.Color6,
  },
  wide: { width: 'auto' },
  strong: { fontWeight: '600', color: AppColor.ColorB },
  link: { color: AppColor.MianColor },
  value: { justifyContent: 'center', minHeight: normalHeight },
  beside: { flex: 1 },
});

const alignments = StyleSheet.create({
  end: { alignItems: 'flex-end' },
  center: { alignItems: 'center' },
});
