import { useState } from 'react';
import { Platform } from 'react-native';
import { MaterialPicker } from '@/platform/pickers/MaterialPicker';
import { ConfirmSheet } from './ConfirmSheet';
import { DatePicker } from './DatePicker';

interface DateIosProps {
  /** Milliseconds. */
  date: number;
  onChange: (date: number) => void;
  onClose: () => void;
  withTime?: boolean;
  onlyTime?: boolean;
}

/** The sheet in which a day is chosen where the system has no dialog for it. */
export const DateIos = ({ date, onChange, onClose, withTime = false, onlyTime }: DateIosProps) => (
  <ConfirmSheet
    initial={date}
    onClose={onClose}
    onConfirm={(chosen) => {
      onClose();
      onChange(chosen);
    }}
  >
    {(chosen, choose) => <DatePicker time={chosen} onDateChange={choose} {...{ withTime, onlyTime }} />}
  </ConfirmSheet>
);

/** The same for a day with its time. */
export const TimeIos = (props: Omit<DateIosProps, 'withTime'>) => <DateIos {...props} withTime />;

interface DateChoice {
  /** The first day on offer. */
  startTime?: number;
  /** Asks for the time of day too. */
  withTime?: boolean;
  /** Asks for the time of day alone. */
  onlyTime?: boolean;
}

/**
 * Asks for a day as the platform does: `ask` opens the dialogs of Android or, elsewhere, the sheet, for which `sheet`
 * has to stand in the layout. Both begin with `date`, or with the moment at which they open, and end with the `onChange` of then.
 */
export function useDateChoice(
  date: number | undefined,
  onChange: (date: number) => void,
  { startTime, withTime = false, onlyTime = false }: DateChoice = {},
) {
  const [asked, setAsked] = useState<Pick<DateIosProps, 'date' | 'onChange'>>();
  const ask = () => {
    const checkTime = date ?? Date.now();
    if (Platform.OS !== 'android') return setAsked({ date: checkTime, onChange });
    const take = ({ selectTime }: { selectTime: number }) => selectTime && onChange(selectTime);
    if (onlyTime) return MaterialPicker.showMaterialTimePicker({ checkTime }, take);
    MaterialPicker.showMaterialDatePicker({ startTime, checkTime }, (day) => {
      take(day);
      // A day counts even if no time of day is chosen.
      if (withTime && day.selectTime) {
        MaterialPicker.showMaterialTimePicker({ checkTime: day.selectTime }, take);
      }
    });
  };
  const Sheet = withTime ? TimeIos : DateIos;
  const sheet = asked && <Sheet {...asked} onClose={() => setAsked(undefined)} onlyTime={onlyTime} />;
  return { ask, sheet };
}
