import { TextInput } from '@/components/ui/Text';
import type { Criterion } from '../criteria';
import { FilterComponentStyles } from './FilterComponentStyles';

interface FilterTextInputProps {
  placeholder: string;
  value?: Criterion;
  onChange: (text: string) => void;
  maxLength?: number;
}

/** The keyboard's search key only closes the keyboard: filters are applied by their button. */
export const FilterTextInput = ({ placeholder, value, onChange, maxLength = 24 }: FilterTextInputProps) => (
  <TextInput
    placeholder={placeholder}
    value={String(value ?? '')}
    onChangeText={onChange}
    maxLength={maxLength}
    returnKeyType="search"
    style={FilterComponentStyles.input}
  />
);
