import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { Wheel, wheelHeight } from '@/platform/pickers/Wheel';
import type { Option } from '@/services/options';
import type { Criteria } from '../criteria';
import { FilterMultiPickerSheet } from './FilterMultiPickerSheet';
import { SelectField } from './FilterSelectJump';

interface SelectCriteriaProps {
  placeholder: string;
  form: Criteria;
  setForm: (form: Criteria) => void;
  formKey: string;
  /** The options. */
  Children: Option[];
  /** Several can be chosen; their values are joined by ",". */
  multiple?: boolean;
}

/** A field over a list of options. One is chosen on a wheel, which writes whenever it comes to rest. */
export function FilterSelectCriteria({ multiple = false, ...props }: SelectCriteriaProps) {
  const { placeholder, form, formKey, Children: options } = props;
  const [isOpen, setIsOpen] = useState(false);
  const value = form[formKey];
  const close = () => setIsOpen(false);
  return (
    <>
      <SelectField
        placeholder={placeholder}
        value={value}
        label={multiple ? undefined : (options.find((option) => option.value === value)?.label ?? '')}
        onPress={() => setIsOpen(true)}
      />
      {isOpen &&
        (multiple ? (
          <FilterMultiPickerSheet {...props} data={options} onClose={close} />
        ) : (
          <WheelSheet {...props} onClose={close} />
        ))}
    </>
  );
}

function WheelSheet({
  placeholder,
  form,
  setForm,
  formKey,
  Children,
  onClose,
}: SelectCriteriaProps & { onClose: () => void }) {
  const value = String(form[formKey] ?? '');
  // With nothing chosen yet, the wheel rests on a row of its own: the first option must not look chosen.
  const [blank] = useState(() => (value === '' ? [{ label: placeholder, value: '' }] : []));
  const known = Children.some((option) => option.value === '');
  return (
    <BottomSheet height={wheelHeight + 40} onClose={onClose}>
      <View style={styles.wheel}>
        <Wheel
          label={placeholder}
          options={known ? Children : [...blank, ...Children]}
          value={value}
          onChange={(chosen) => setForm({ ...form, [formKey]: chosen })}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ wheel: { flexDirection: 'row', paddingHorizontal: 16 } });
