import { StyleSheet, View } from 'react-native';
import { numbers } from './DateView';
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
  checkDate: MonthDate;
  /** The year and the month, joined by "-". */
  onChange: (answer: { selectValue: string }) => void;
}

/** Wheels for a year and a month. */
export function BRPickerViewMonth({ startDate, checkDate, onChange }: MonthWheels) {
  const { year, month } = checkDate;
  const first = (chosen: number) => (chosen <= startDate.year ? startDate.month : 1);
  const turn = (toYear: number, toMonth: number) =>
    onChange({ selectValue: `${toYear}-${String(Math.max(toMonth, first(toYear))).padStart(2, '0')}` });
  return (
    <View style={styles.row}>
      <Wheel
        label="年"
        options={numbers(Math.min(startDate.year, year), Math.max(new Date().getFullYear(), year), '年')}
        value={year}
        onChange={(chosen) => turn(chosen, month)}
      />
      <Wheel
        label="月"
        options={numbers(Math.min(first(year), month), 12, '月')}
        value={month}
        onChange={(chosen) => turn(year, chosen)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
