import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor } from '@/components/ui/theme';
import type { Criterion } from '../criteria';
import { FilterComponentStyles } from './FilterComponentStyles';

interface SelectFieldProps {
  placeholder: string;
  /** What is chosen; its text, where that isn't the value itself. */
  value?: Criterion;
  label?: string;
  icon?: IconName;
  onPress: () => void;
}

/** A field that shows a choice and opens something to choose from. */
export function SelectField({
  placeholder,
  value,
  label = String(value ?? ''),
  icon = 'ant/down',
  onPress,
}: SelectFieldProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[FilterComponentStyles.input, styles.field]}
    >
      <Text numberOfLines={1} style={[FilterComponentStyles.SelectText, !value && styles.empty]}>
        {label || placeholder}
      </Text>
      <Icon name={icon} size={12} color={AppColor.ColorGrey} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  empty: { color: AppColor.ColorGrey },
});
