import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { windowWidth } from '@/platform/windowWidth';
import { Text } from './Text';
import { AppColor, finger, ink, radius, space } from './theme';

interface ChipProps {
  label: string;
  chosen: boolean;
  /** What it is to a screen reader: one of several views, one of several values, or a value that can be taken back. */
  role: 'tab' | 'radio' | 'checkbox';
  onPress: () => void;
  /** Its share of the row. Without one it is as wide as its word. */
  place?: ViewStyle;
}

const isNarrow = windowWidth < 360;

/** A word that can be chosen: a period, a view, a filter. All that are chosen look like this. */
export const Chip = ({ label, chosen, role, onPress, place }: ChipProps) => (
  <Pressable
    role={role}
    aria-selected={role === 'tab' ? chosen : undefined}
    aria-checked={role === 'tab' ? undefined : chosen}
    onPress={onPress}
    style={[styles.area, place]}
  >
    <View style={[styles.chip, !place && styles.alone, chosen && styles.chosen]}>
      <Text
        kind={isNarrow && label.length > 4 ? 'note' : 'value'}
        numberOfLines={1}
        style={[styles.label, chosen && styles.chosenLabel]}
      >
        {label}
      </Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  area: { minWidth: finger, height: finger, justifyContent: 'center' },
  chip: {
    alignItems: 'center',
    paddingVertical: 7,
    borderRadius: radius.md,
    backgroundColor: AppColor.MainGrey,
  },
  alone: { paddingHorizontal: space.md },
  chosen: { backgroundColor: AppColor.MianColor2 },
  label: { lineHeight: 18, color: ink.plain },
  chosenLabel: { color: ink.deepBlue },
});
