import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../ui/Icon';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, space } from '../ui/theme';

export interface BottomBarEntry {
  name: string;
  icon: IconName;
  handlerClick: () => void;
}

/** Buttons pinned to the foot of a customer's or supplier's page. */
export function BillTab({ tab }: { tab: readonly BottomBarEntry[] }) {
  return (
    <View style={styles.bar}>
      {tab.map(({ name, icon, handlerClick }) => (
        <Pressable
          key={name}
          accessibilityRole="button"
          onPress={handlerClick}
          style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
        >
          <Icon name={icon} color={AppColor.ColorGrey} />
          <Text style={styles.name}>{name}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    height: 80,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.LightGrey,
    backgroundColor: AppColor.ColorW,
  },
  entry: { flex: 1, alignItems: 'center', gap: space.xs, paddingTop: space.md },
  pressed: { opacity: 0.6 },
  name: { fontSize: fontSizeMap.xs, color: AppColor.ColorGrey },
});
