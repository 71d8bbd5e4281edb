import dayjs from 'dayjs';
import { useState } from 'react';
import { useDateChoice } from '@/components/ui/pickers/DateIos';
import type { Criteria, Criterion } from '../criteria';
import { SelectField } from './FilterSelectJump';

interface DatePickerProps {
  placeholder: string;
  form: Criteria;
  setForm: (form: Criteria) => void;
  formKey: string;
}

/** Some values are stored with "/", some in milliseconds. */
const dayOf = (value: Criterion | undefined) =>
  dayjs(typeof value === 'number' ? value : String(value ?? '').replaceAll('/', '-'));

/** A field for a day, which is kept as "YYYY-MM-DD". */
export function FilterDatePicker({ placeholder, form, setForm, formKey }: DatePickerProps) {
  const value = form[formKey];
  const day = dayOf(value);
  const [time, setTime] = useState(() => (day.isValid() ? day.valueOf() : Date.now()));
  const { ask, sheet } = useDateChoice(
    time,
    (chosen) => {
      setTime(chosen);
      setForm({ ...form, [formKey]: dayjs(chosen).format('YYYY-MM-DD') });
    },
    Date.UTC(2000, 0),
  );
  return (
    <>
      <SelectField
        placeholder={placeholder}
        value={value}
        label={value && day.isValid() ? day.format('YYYY-MM-DD') : undefined}
        icon="ion/calendar-outline"
        onPress={ask}
      />
      {sheet}
    </>
  );
}
