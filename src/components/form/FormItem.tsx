import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../ui/Text';
import { finger, px2dp, space } from '../ui/theme';

export interface FormItemProps {
  label?: string;
  children: ReactNode;
  /** The value stands at the right. */
  align?: 'end';
  /** The value stands under the label, with the whole width for itself. */
  stacked?: boolean;
  /** The label stands out from the value: in a form to fill in. */
  strong?: boolean;
  /** Marks what has to be filled in. */
  required?: boolean;
  /** Makes the row a link. */
  onPress?: () => void;
}

/** Follows the name of what has to be filled in. */
export const RequiredMark = () => (
  <Text kind="same" tone="red">
    {' *'}
  </Text>
);

/** One row of a form, in a `ListMenu`: its label, and beside it the value or the input. */
export function FormItem({
  label,
  children,
  align,
  stacked = false,
  strong = false,
  required = false,
  onPress,
}: FormItemProps) {
  const row = !stacked && styles.row;
  const content = (
    <>
      {label !== undefined && (
        <Text
          kind={strong ? 'value' : 'label'}
          strong={strong}
          tone={onPress && 'blue'}
          style={[styles.label, !stacked && styles.narrow]}
        >
          {label}
          {required && <RequiredMark />}
        </Text>
      )}
      <View style={[stacked ? styles.under : styles.beside, align && styles.end]}>{children}</View>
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

const lineHeight = 20;
const width = px2dp(100);

/** From the row's begin to the value beside the label. */
export const labelRoom = width + space.sm;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.sm },
  label: { paddingVertical: (finger - lineHeight) / 2, lineHeight },
  narrow: { width },
  beside: { flex: 1, justifyContent: 'center', minHeight: finger },
  under: { paddingBottom: space.md },
  end: { alignItems: 'flex-end' },
});
