import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from './Icon';
import { Text } from './Text';
import { AppColor, edge, space } from './theme';

interface ListItemProps {
  title: string;
  /** A smaller line under the title. */
  desc?: string;
  /** Stands at the right, before the arrow. */
  note?: ReactNode;
  /** Without it the row only tells something. */
  onPress?: () => void;
}

/** A row of a `ListMenu`. */
export function ListItem({ title, desc, note, onPress }: ListItemProps) {
  const content = (
    <>
      <View style={[styles.texts, typeof note === 'string' ? styles.whole : styles.wide]}>
        <Text kind="title">{title}</Text>
        {desc && <Text kind="note">{desc}</Text>}
      </View>
      {typeof note === 'string' ? (
        <Text kind="label" style={styles.note}>
          {note}
        </Text>
      ) : (
        note
      )}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
      <Icon name="ion/chevron-forward" size={16} color={AppColor.ColorGrey} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm, paddingVertical: edge.inside },
  pressed: { opacity: 0.6 },
  texts: { gap: space.xs },
  wide: { flex: 1 },
  /** A long text beside the title wraps, and leaves the title whole. */
  whole: { maxWidth: '65%' },
  note: { flex: 1, textAlign: 'right' },
});
