import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { windowWidth } from '@/platform/windowWidth';
import { AppColor, finger, radius } from '@/components/ui/theme';

interface ToggleProps {
  label: string;
  on: boolean;
  onPress: () => void;
}

/** A toggle that looks like a chip. */
export const FilterSingleChoice = ({ label, on, onPress }: ToggleProps) => (
  <Pressable role="checkbox" aria-checked={on} onPress={onPress} style={styles.area}>
    <View style={[styles.chip, on && styles.lit]}>
      <Text
        kind={isNarrow && label.length > 4 ? 'note' : 'value'}
        numberOfLines={1}
        style={[styles.label, on && styles.litLabel]}
      >
        {label}
      </Text>
    </View>
  </Pressable>
);

/** The same toggle as a round check box. */
export const FilterSingleCheckBox = ({ label, on, onPress }: ToggleProps) => (
  <Pressable role="checkbox" aria-checked={on} onPress={onPress} style={[styles.area, styles.box]}>
    <Icon
      name={on ? 'ion/checkmark-circle' : 'ion/ellipse-outline'}
      size={20}
      color={on ? blue : AppColor.ColorGrey}
    />
    <Text style={styles.boxLabel}>{label}</Text>
  </Pressable>
);

const blue = '#3370ff';
const isNarrow = windowWidth < 360;

const styles = StyleSheet.create({
  area: { flex: 1, height: finger, justifyContent: 'center' },
  chip: {
    alignItems: 'center',
    paddingVertical: 8,
    borderRadius: radius.md,
    backgroundColor: AppColor.checkGrey,
  },
  lit: { backgroundColor: '#e0e9fd' },
  label: { lineHeight: 18, color: AppColor.ColorB },
  litLabel: { color: blue },
  boxLabel: { flexShrink: 0 },
  box: { flexDirection: 'row', justifyContent: 'flex-start', alignItems: 'center', gap: 4 },
});
