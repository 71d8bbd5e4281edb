import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { Wheel, wheelHeight } from '@/platform/pickers/Wheel';
import { textOf } from '@/services/format';
import type { Option } from '@/services/options';
import type { Criterion } from '../criteria';
import { SelectField } from './SelectField';

interface SelectCriteriaProps {
  placeholder: string;
  value?: Criterion;
  onChange: (value: string) => void;
  options: Option[];
  /** Called with every tap that opens the list. */
  onOpen?: () => void;
}

/** A field over a list of options. One is chosen on a wheel, which writes whenever it comes to rest. */
export function FilterSelectCriteria({ placeholder, value, onChange, options, onOpen }: SelectCriteriaProps) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  // An option may stand for no choice at all.
  const label = (value && options.find((option) => option.value === value)?.label) || '';
  return (
    <>
      <SelectField
        placeholder={placeholder}
        value={value}
        label={label}
        onPress={() => {
          setIsOpen(true);
          onOpen?.();
        }}
      />
      {isOpen && <WheelSheet {...{ placeholder, options, onChange }} value={textOf(value)} onClose={close} />}
    </>
  );
}

export interface OptionSheetProps {
  options: Option[];
  value: string;
  onChange: (value: string) => void;
  onClose: () => void;
}

function WheelSheet({
  placeholder,
  options,
  value,
  onChange,
  onClose,
}: OptionSheetProps & { placeholder: string }) {
  // With nothing chosen yet, the wheel rests on a row of its own: the first option must not look chosen.
  const [blank] = useState(() => (value === '' ? [{ label: placeholder, value: '' }] : []));
  const known = options.some((option) => option.value === '');
  return (
    <BottomSheet height={wheelHeight + 40} onClose={onClose}>
      <View style={styles.wheel}>
        <Wheel
          label={placeholder}
          options={known ? options : [...blank, ...options]}
          value={value}
          onChange={onChange}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ wheel: { flexDirection: 'row', paddingHorizontal: 16 } });
