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
  /** The choice as the criteria have it. It need not be on offer any more. */
  current: () => Option;
  onChange: (option: Option, offered: boolean) => void;
  /** Tell what is chosen, once they have arrived. */
  options?: Option[];
  ask: OptionSource;
}

/** A field over a list of options. One is chosen on a wheel, which writes whenever it comes to rest. */
export function FilterSelectCriteria({
  placeholder,
  value,
  current,
  onChange,
  options,
  ask,
}: SelectCriteriaProps) {
  const { isOpen, onOpen, onClose } = useOpen();
  // An option may stand for no choice at all.
  const rows = value && options ? withOwn(options, current(), placeholder) : [];
  const label = rows.find((option) => option.value === value)?.label ?? '';
  return (
    <>
      <SelectField placeholder={placeholder} value={value} label={label} onPress={onOpen} />
      {isOpen && (
        <AskedOptions {...{ ask, onClose }}>
          {(found) => (
            <BottomSheet height={wheelHeight + 40} onClose={onClose}>
              {found ? (
                <Choices {...{ placeholder, current, onChange }} options={found} value={textOf(value)} />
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

/** A choice that isn't on offer has a row of its own, and so has none at all: the first option must not look chosen. */
const withOwn = (options: Option[], own: Option, placeholder: string): Option[] =>
  options.some(({ value }) => value === own.value)
    ? options
    : [{ ...own, label: own.value ? own.label || own.value : placeholder }, ...options];

interface ChoicesProps extends Pick<SelectCriteriaProps, 'placeholder' | 'current' | 'onChange'> {
  options: Option[];
  value: string;
}

function Choices({ placeholder, current, options, value, onChange }: ChoicesProps) {
  const [own] = useState(current);
  return (
    <View style={styles.wheel}>
      <Wheel
        label={placeholder}
        options={withOwn(options, own, placeholder)}
        value={value}
        onChange={(next) => {
          const option = options.find((other) => other.value === next);
          onChange(option ?? own, !!option);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ wheel: { flexDirection: 'row', paddingHorizontal: 16 } });
