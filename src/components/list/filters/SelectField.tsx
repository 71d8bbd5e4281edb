import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { ink } from '@/components/ui/theme';
import { textOf } from '@/services/format';
import type { Criterion } from '../criteria';
import { FieldOutline, fieldStyles } from './FieldOutline';

interface SelectFieldProps {
  placeholder: string;
  /** What is chosen; its text, where that isn't the value itself. */
  value?: Criterion;
  label?: string;
  icon?: IconName;
  onPress: () => void;
}

/** A field that shows a choice and opens something to choose from. */
export const SelectField = ({
  placeholder,
  value,
  label = textOf(value),
  icon = 'ant/down',
  onPress,
}: SelectFieldProps) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={[fieldStyles.field, styles.field]}>
    <FieldOutline />
    <Text numberOfLines={1} tone={value ? 'plain' : 'hint'} style={[fieldStyles.text, styles.text]}>
      {label || placeholder}
    </Text>
    <Icon name={icon} size={12} color={ink.hint} />
  </Pressable>
);

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flex: 1 },
});
