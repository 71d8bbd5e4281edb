import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '../ui/Icon';
import { AppColor, radius } from '../ui/theme';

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
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => [styles.badge, pressed && styles.pressed, style]}
    >
      <Icon name="ion/close" size={16} color={AppColor.colorRed} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderRadius: radius.pill,
    backgroundColor: AppColor.ColorW,
  },
  pressed: { opacity: 0.6 },
});
