import dayjs from 'dayjs';
import { BRPickerViewMonth, type MonthDate } from '@/platform/pickers/BRPickerViewMonth';
import { ConfirmSheet } from './ConfirmSheet';

export const getNormalCheckDate = (): MonthDate => {
  const today = dayjs();
  return { year: today.year(), month: today.month() + 1, day: today.date() };
};

export const getNormalStartDate = (): MonthDate => ({ year: dayjs().year() - 1, month: 1, day: 1 });

interface MonthIosProps {
  /** The month shown at first: this one when absent. */
  checkDate?: MonthDate;
  /** The last year offered: this one when absent. */
  lastYear?: number;
  /** As "2026-03". */
  onChoose: (month: string) => void;
  onClose: () => void;
}

/** A sheet in which a month is chosen, from January of last year on. */
export const MonthIos = ({
  checkDate = getNormalCheckDate(),
  lastYear,
  onChoose,
  onClose,
}: MonthIosProps) => (
  <ConfirmSheet
    initial={checkDate}
    onClose={onClose}
    onConfirm={({ year, month }) => {
      onClose();
      onChoose(`${year}-${String(month).padStart(2, '0')}`);
    }}
  >
    {(chosen, choose) => (
      <BRPickerViewMonth
        startDate={getNormalStartDate()}
        {...{ lastYear }}
        checkDate={chosen}
        onChange={choose}
      />
    )}
  </ConfirmSheet>
);
