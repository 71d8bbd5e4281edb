import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '../ui/Icon';
import { AppColor, finger, radius } from '../ui/theme';

interface DeleteCrossProps {
  /** What goes. */
  name: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Takes a picked file out of its list. */
export function DeleteCross({ name, onPress, style }: DeleteCrossProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`删除${name}`}
      onPress={onPress}
      style={({ pressed }) => [styles.area, pressed && styles.pressed, style]}
    >
      <View style={styles.badge}>
        <Icon name="ion/close" size={16} color={AppColor.colorRed} />
      </View>
    </Pressable>
  );
}

const size = 20;

const styles = StyleSheet.create({
  area: {
    width: finger,
    height: finger,
    alignItems: 'center',
    justifyContent: 'center',
    // Reaches over the empty edges beside the badge.
    margin: (size - finger) / 2,
  },
  badge: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: AppColor.ColorW,
  },
  pressed: { opacity: 0.6 },
});
