import { StyleSheet, View } from 'react-native';
import { Text } from './Text';
import { AppColor, radius } from './theme';

interface BadgeProps {
  /** A number above 99 shows as "99+". */
  count: number | string;
  /** Grey, while the number isn't known. */
  waiting?: boolean;
}

/** A number on red, when there is anything to count, over the upper right corner of what it stands in. */
export const Badge = ({ count, waiting = false }: BadgeProps) =>
  Number(count) !== 0 && (
    <View style={[styles.badge, waiting && styles.waiting]}>
      <Text tone="white" strong style={[styles.count, waiting && styles.dots]}>
        {typeof count === 'number' && count > 99 ? '99+' : count}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -6,
    // Grows to both sides of the corner, so that a long number covers little of the icon.
    left: '100%',
    marginLeft: -12,
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: radius.pill,
    backgroundColor: AppColor.colorRed,
  },
  waiting: { paddingHorizontal: 2, backgroundColor: AppColor.ColorGrey },
  count: { fontSize: 10, lineHeight: 12 },
  // Chinese fonts draw each as wide as a character.
  dots: { fontSize: 7 },
});
