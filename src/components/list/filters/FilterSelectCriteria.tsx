import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AskedOptions } from '@/components/ui/AskedOptions';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { Waiting } from '@/components/ui/Waiting';
import { useOpen } from '@/components/useOpen';
import { Wheel, wheelHeight } from '@/platform/pickers/Wheel';
import { textOf } from '@/services/format';
import type { Option, OptionSource } from '@/services/options';
import type { Criterion } from '../criteria';
import { SelectField } from './SelectField';

interface SelectCriteriaProps {
  placeholder: string;
  value?: Criterion;
  onChange: (value: string) => void;
  /** Tell what is chosen, once they have arrived. */
  options?: Option[];
  ask: OptionSource;
}

/** A field over a list of options. One is chosen on a wheel, which writes whenever it comes to rest. */
export function FilterSelectCriteria({ placeholder, value, onChange, options, ask }: SelectCriteriaProps) {
  const { isOpen, onOpen, onClose } = useOpen();
  // An option may stand for no choice at all.
  const label = (value && options?.find((option) => option.value === value)?.label) || '';
  return (
    <>
      <SelectField placeholder={placeholder} value={value} label={label} onPress={onOpen} />
      {isOpen && (
        <AskedOptions {...{ ask, onClose }}>
          {(found) => (
            <BottomSheet height={wheelHeight + 40} onClose={onClose}>
              {found ? (
                <Choices {...{ placeholder, onChange }} options={found} value={textOf(value)} />
              ) : (
                <Waiting />
              )}
            </BottomSheet>
          )}
        </AskedOptions>
      )}
    </>
  );
}

interface ChoicesProps {
  placeholder: string;
  options: Option[];
  value: string;
  onChange: (value: string) => void;
}

function Choices({ placeholder, options, value, onChange }: ChoicesProps) {
  // With nothing chosen yet, the wheel rests on a row of its own: the first option must not look chosen.
  const [blank] = useState(() => (value === '' ? [{ label: placeholder, value: '' }] : []));
  const known = options.some((option) => option.value === '');
  return (
    <View style={styles.wheel}>
      <Wheel
        label={placeholder}
        options={known ? options : [...blank, ...options]}
        value={value}
        onChange={onChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({ wheel: { flexDirection: 'row', paddingHorizontal: 16 } });
