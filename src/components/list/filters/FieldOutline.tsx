import { StyleSheet, View } from 'react-native';
import { AppColor, finger, radius } from '@/components/ui/theme';

/** Height of every field. What a finger hits is higher, and so the outline lies behind it. */
const normalHeight = 32;

export const FieldOutline = () => <View aria-hidden style={styles.outline} />;

export const fieldStyles = StyleSheet.create({
  field: { height: finger, paddingHorizontal: 8 },
  text: { fontSize: 15 },
});

const styles = StyleSheet.create({
  outline: {
    position: 'absolute',
    top: (finger - normalHeight) / 2,
    right: 0,
    left: 0,
    height: normalHeight,
    borderWidth: 0.6,
    borderColor: AppColor.LightGrey,
    borderRadius: radius.md,
    pointerEvents: 'none',
  },
});
