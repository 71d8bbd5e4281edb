import dayjs from 'dayjs';
import { BRPickerViewMonth, type MonthDate } from '@/platform/pickers/BRPickerViewMonth';
import { ConfirmSheet } from './ConfirmSheet';

export const getNormalCheckDate = (): MonthDate => {
  const today = dayjs();
  return { year: today.year(), month: today.month() + 1, day: today.date() };
};

export const getNormalStartDate = (): MonthDate => ({ year: dayjs().year() - 1, month: 1, day: 1 });

interface MonthIosProps {
  showModal: boolean;
  setShowModal: (shown: boolean) => void;
  /** The first month offered: January of last year when absent. */
  startDate?: MonthDate;
  /** The month shown at first: this one when absent. */
  checkDate?: MonthDate;
  /** `selectValue` is the year and the month joined by "-", and empty when the picker was closed without a choice. */
  onChange: (answer: { visible: boolean; selectValue: string }) => void;
}

export function MonthIos({
  showModal,
  setShowModal,
  startDate = getNormalStartDate(),
  checkDate = getNormalCheckDate(),
  onChange,
}: MonthIosProps) {
  if (!showModal) return null;
  const answer = (selectValue: string) => {
    setShowModal(false);
    onChange({ visible: false, selectValue });
  };
  return (
    <ConfirmSheet
      initial={checkDate}
      onClose={() => answer('')}
      onConfirm={({ year, month }) => answer(`${year}-${String(month).padStart(2, '0')}`)}
    >
      {(chosen, choose) => <BRPickerViewMonth startDate={startDate} checkDate={chosen} onChange={choose} />}
    </ConfirmSheet>
  );
}
