import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from './Icon';
import { Text } from './Text';
import { AppColor, fontSizeMap, radius, space } from './theme';

/** A white card that holds the rows of a menu. */
export function ListMenu({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.card, style]}>{children}</View>;
}

interface ListItemProps {
  title: string;
  /** A smaller line under the title. */
  desc?: string;
  /** Stands before the arrow. */
  note?: ReactNode;
  onPress: () => void;
}

export function ListItem({ title, desc, note, onPress }: ListItemProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {desc && <Text style={styles.desc}>{desc}</Text>}
      </View>
      {note}
      <Icon name="ion/chevron-forward" size={16} color={AppColor.ColorGrey} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: 10,
    marginHorizontal: 10,
    paddingHorizontal: 10,
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: AppColor.ColorW,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: 15,
    paddingHorizontal: 5,
    // The last row's line falls outside the card.
    marginBottom: -1,
    borderBottomWidth: 1,
    borderBottomColor: AppColor.MainGrey,
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: space.xs },
  title: { fontSize: fontSizeMap.md },
  desc: { fontSize: fontSizeMap.xs, color: AppColor.Color6 },
});
