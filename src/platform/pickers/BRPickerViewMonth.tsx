import { StyleSheet, View } from 'react-native';
import { numbers } from './DateView';
import { useTogether } from './useTurning';
import { Wheel } from './Wheel';

export interface MonthDate {
  year: number;
  /** 1 to 12 */
  month: number;
  day: number;
}

interface MonthWheels {
  /** The first month offered. */
  startDate: MonthDate;
  /** The last year offered: this one when absent. */
  lastYear?: number;
  checkDate: MonthDate;
  onChange: (date: MonthDate) => void;
}

/** Wheels for a year and a month. */
export function BRPickerViewMonth({
  startDate,
  lastYear = new Date().getFullYear(),
  checkDate,
  onChange,
}: MonthWheels) {
  const { year, month } = checkDate;
  const first = year <= startDate.year ? startDate.month : 1;
  const change = useTogether(checkDate, onChange);
  const turn = (chosen: Partial<MonthDate>) =>
    change((now) => {
      const to = { ...now, ...chosen };
      const earliest = to.year <= startDate.year ? startDate.month : 1;
      return { ...to, month: Math.max(earliest, to.month), day: 1 };
    });
  return (
    <View style={styles.row}>
      <Wheel
        label="年"
        options={numbers(Math.min(startDate.year, year), Math.max(lastYear, year), '年')}
        value={year}
        onChange={(chosen) => turn({ year: chosen })}
      />
      <Wheel
        label="月"
        options={numbers(Math.min(first, month), 12, '月')}
        value={month}
        onChange={(chosen) => turn({ month: chosen })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 } });
