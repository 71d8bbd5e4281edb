/*
 * Shows a day criterion in a select field and opens a date picker on it. An empty or unreadable
 * value gives the picker no starting day and the field no label, and a chosen time is cut down to
 * its day before it is handed on.
 */
import dayjs from 'dayjs';
import { useDateChoice } from '@/components/ui/pickers/DateIos';
import { dayOf, type Criterion } from '../criteria';
import { SelectField } from './SelectField';

interface DatePickerProps {
  placeholder: string;
  value?: Criterion;
  onChange: (day: string) => void;
}

/** A field for a day, which is kept as "YYYY-MM-DD". */
export function FilterDatePicker({ placeholder, value, onChange }: DatePickerProps) {
  const day = dayOf(value);
  const { ask, sheet } = useDateChoice(
    value && day.isValid() ? day.valueOf() : undefined,
    (chosen) => onChange(dayjs(chosen).format('YYYY-MM-DD')),
    { startTime: Date.UTC(2000, 0) },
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
