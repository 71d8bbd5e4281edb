import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from './Icon';
import { Text } from './Text';
import { AppColor, edge, radius, space } from './theme';

interface MenuTileProps {
  name: string;
  title: string;
  icon: IconName;
  color: string;
  onPress: () => void;
}

/** A way on, in words; its icon stands at the right. Two stand in a row of `MenuTiles`. */
export const MenuTile = ({ name, title, icon, color, onPress }: MenuTileProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
  >
    <View style={styles.texts}>
      <Text strong numberOfLines={2}>
        {name}
      </Text>
      <Text kind="note" numberOfLines={2}>
        {title}
      </Text>
    </View>
    <Icon name={icon} size={26} color={color} />
  </Pressable>
);

export const MenuTiles = ({ children }: { children: React.ReactNode }) => (
  <View style={styles.tiles}>{children}</View>
);

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: edge.card, paddingHorizontal: edge.card },
  tile: {
    // Two with the gap between them fill the row; one alone keeps its width.
    flexBasis: '45%',
    flexGrow: 1,
    maxWidth: '48.6%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    padding: edge.inside,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: space.xs },
});
