import { Pressable, StyleSheet } from 'react-native';
import { Icon } from './Icon';
import { AppColor } from './theme';

interface AddButtonProps {
  /** What a screen reader says. */
  label: string;
  onPress: () => void;
}

/** Adds something to the list under it. Leave room for it at the list's end: `addButtonRoom`. */
export const AddButton = ({ label, onPress }: AddButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Icon name="ion/add" size={28} color={AppColor.ColorW} />
  </Pressable>
);

export const addButtonRoom = 96;

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 20,
    bottom: 28,
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: AppColor.MianColor,
  },
  pressed: { opacity: 0.7 },
});
