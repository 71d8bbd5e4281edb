import { View, type TextInputProps } from 'react-native';
import { TextInput } from '@/components/ui/Text';
import { textOf } from '@/services/format';
import type { Criterion } from '../criteria';
import { FieldOutline, fieldStyles } from './FieldOutline';
import { longestText } from './ranges';

interface FilterTextInputProps extends Pick<TextInputProps, 'inputMode'> {
  placeholder: string;
  value?: Criterion;
  onChange: (text: string) => void;
  maxLength?: number;
}

/** The keyboard's search key only closes the keyboard: filters are applied by their button. */
export const FilterTextInput = ({
  placeholder,
  value,
  onChange,
  maxLength = longestText,
  inputMode,
}: FilterTextInputProps) => (
  <View>
    <FieldOutline />
    <TextInput
      placeholder={placeholder}
      value={textOf(value)}
      onChangeText={onChange}
      maxLength={maxLength}
      inputMode={inputMode}
      returnKeyType="search"
      style={[fieldStyles.field, fieldStyles.text]}
    />
  </View>
);
