import { useState } from 'react';
import { Platform } from 'react-native';
import { MaterialPicker } from '@/platform/pickers/MaterialPicker';
import { ConfirmSheet } from './ConfirmSheet';
import { DatePicker } from './DatePicker';

interface DateIosProps {
  showModal: boolean;
  setShowModal: (shown: boolean) => void;
  /** Milliseconds. */
  date: number;
  onChange: (date: number) => void;
  withTime?: boolean;
}

/** The sheet in which a day is chosen where the system has no dialog for it. */
export function DateIos({ showModal, setShowModal, date, onChange, withTime = false }: DateIosProps) {
  if (!showModal) return null;
  const close = () => setShowModal(false);
  return (
    <ConfirmSheet
      initial={date}
      onClose={close}
      onConfirm={(chosen) => {
        close();
        onChange(chosen);
      }}
    >
      {(chosen, choose) => <DatePicker time={chosen} onDateChange={choose} withTime={withTime} />}
    </ConfirmSheet>
  );
}

/**
 * Asks for a day as the platform does: `ask` opens the dialog of Android or, elsewhere, the sheet, for which `sheet`
 * has to stand in the layout.
 */
export function useDateChoice(date: number, onChange: (date: number) => void, startTime?: number) {
  const [showModal, setShowModal] = useState(false);
  const ask = () => {
    if (Platform.OS !== 'android') return setShowModal(true);
    MaterialPicker.showMaterialDatePicker({ startTime, checkTime: date }, ({ selectTime }) => {
      if (selectTime) onChange(selectTime);
    });
  };
  return { ask, sheet: <DateIos {...{ showModal, setShowModal, date, onChange }} /> };
}
