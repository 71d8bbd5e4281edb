import { Pressable, StyleSheet } from 'react-native';
import { Chip } from '@/components/ui/Chip';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, finger } from '@/components/ui/theme';

interface ToggleProps {
  label: string;
  on: boolean;
  onPress: () => void;
}

/** A toggle that looks like a chip. */
export const FilterSingleChoice = ({ label, on, onPress }: ToggleProps) => (
  <Chip role="checkbox" label={label} chosen={on} onPress={onPress} place={equal} />
);

/** The same toggle as a round check box. */
export const FilterSingleCheckBox = ({ label, on, onPress }: ToggleProps) => (
  <Pressable role="checkbox" aria-checked={on} onPress={onPress} style={styles.box}>
    <Icon
      name={on ? 'ion/checkmark-circle' : 'ion/ellipse-outline'}
      size={20}
      color={on ? AppColor.MianColor : AppColor.ColorGrey}
    />
    <Text style={styles.boxLabel}>{label}</Text>
  </Pressable>
);

const equal = { flex: 1 };

const styles = StyleSheet.create({
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, height: finger },
  boxLabel: { flexShrink: 0 },
});
