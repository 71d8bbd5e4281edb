import type { TextInputProps } from 'react-native';
import { TextInput } from '@/components/ui/Text';
import type { Criteria } from '../criteria';
import { FilterComponentStyles } from './FilterComponentStyles';

interface FilterTextInputProps extends TextInputProps {
  form: Criteria;
  setForm: (form: Criteria) => void;
  formKey: string;
}

/** The keyboard's search key only closes the keyboard: filters are applied by their button. */
export function FilterTextInput({
  form,
  setForm,
  formKey,
  maxLength = 24,
  style,
  ...props
}: FilterTextInputProps) {
  return (
    <TextInput
      value={String(form[formKey] ?? '')}
      onChangeText={(text) => setForm({ ...form, [formKey]: text })}
      maxLength={maxLength}
      returnKeyType="search"
      {...props}
      style={[FilterComponentStyles.input, style]}
    />
  );
}
