import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor } from '@/components/ui/theme';
import { FilterComponentStyles } from './FilterComponentStyles';

interface ToggleProps {
  label: string;
  on: boolean;
  onPress: () => void;
}

/** A toggle that looks like a chip. */
export const FilterSingleChoice = ({ label, on, onPress }: ToggleProps) => (
  <Pressable
    role="checkbox"
    aria-checked={on}
    onPress={onPress}
    style={[FilterComponentStyles.SingleChoice, styles.chip, on && styles.lit]}
  >
    <Text numberOfLines={1} style={on && styles.litLabel}>
      {label}
    </Text>
  </Pressable>
);

/** The same toggle as a round check box. */
export const FilterSingleCheckBox = ({ label, on, onPress }: ToggleProps) => (
  <Pressable role="checkbox" aria-checked={on} onPress={onPress} style={styles.box}>
    <Icon name={on ? 'ion/checkmark-circle' : 'ion/ellipse-outline'} size={20} color={on ? blue : '#ccc'} />
    <Text numberOfLines={1}>{label}</Text>
  </Pressable>
);

const blue = '#3370ff';

const styles = StyleSheet.create({
  chip: { paddingVertical: 8, backgroundColor: AppColor.checkGrey },
  lit: { backgroundColor: '#e0e9fd' },
  litLabel: { color: blue },
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 4 },
});
