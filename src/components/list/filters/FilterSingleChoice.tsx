import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor } from '@/components/ui/theme';
import type { Criteria } from '../criteria';
import { FilterComponentStyles } from './FilterComponentStyles';
import { tapped } from './toggles';

export interface ToggleProps {
  placeholder: string;
  form: Criteria;
  setForm: (form: Criteria) => void;
  formKey: string;
  /** Toggles that a tap turns off; without any, all others. */
  needFilterField?: string[];
}

const tap = ({ form, setForm, formKey, needFilterField }: ToggleProps) =>
  setForm(tapped(form, { key: formKey, clears: needFilterField }));

/** A toggle that looks like a chip. */
export function FilterSingleChoice(props: ToggleProps) {
  const lit = props.form[props.formKey] === true;
  return (
    <Pressable
      role="checkbox"
      aria-checked={lit}
      onPress={() => tap(props)}
      style={[FilterComponentStyles.SingleChoice, styles.chip, lit && styles.lit]}
    >
      <Text numberOfLines={1} style={lit && styles.litLabel}>
        {props.placeholder}
      </Text>
    </Pressable>
  );
}

/** The same toggle as a round check box. */
export function FilterSingleCheckBox(props: ToggleProps) {
  const ticked = props.form[props.formKey] === true;
  return (
    <Pressable role="checkbox" aria-checked={ticked} onPress={() => tap(props)} style={styles.box}>
      <Icon
        name={ticked ? 'ion/checkmark-circle' : 'ion/ellipse-outline'}
        size={20}
        color={ticked ? blue : '#ccc'}
      />
      <Text numberOfLines={1}>{props.placeholder}</Text>
    </Pressable>
  );
}

const blue = '#3370ff';

const styles = StyleSheet.create({
  chip: { paddingVertical: 8, backgroundColor: AppColor.checkGrey },
  lit: { backgroundColor: '#e0e9fd' },
  litLabel: { color: blue },
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 4 },
});
