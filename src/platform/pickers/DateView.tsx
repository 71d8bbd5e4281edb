import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { useTogether } from './useTurning';
import { Wheel } from './Wheel';

interface DateViewProps {
  /** Milliseconds. */
  time: number;
  /** Asks for the time of day too. */
  withTime?: boolean;
  /** Asks for the time of day alone. */
  onlyTime?: boolean;
  onChange: (answer: { date: number }) => void;
}

export const numbers = (from: number, to: number, unit: string) =>
  Array.from({ length: to - from + 1 }, (_, step) => ({
    value: from + step,
    label: `${String(from + step).padStart(2, '0')}${unit}`,
  }));

const years = (shown: number) => numbers(Math.min(2000, shown), Math.max(dayjs().year() + 10, shown), '年');
const months = numbers(1, 12, '月');
const hours = numbers(0, 23, '时');
const minutes = numbers(0, 59, '分');

/** Wheels for a day, which is a local one, and for the time of day. */
export function DateView({ time, withTime = false, onlyTime = false, onChange }: DateViewProps) {
  const shown = dayjs(time);
  const change = useTogether(time, (date) => onChange({ date }));
  // Another month keeps the 31st as its own last day.
  const turn = (turned: (now: dayjs.Dayjs) => dayjs.Dayjs) => change((now) => turned(dayjs(now)).valueOf());
  return (
    <View style={styles.row}>
      {!onlyTime && (
        <>
          <View style={styles.year}>
            <Wheel
              label="年"
              options={years(shown.year())}
              value={shown.year()}
              onChange={(year) => turn((now) => now.year(year))}
            />
          </View>
          <Wheel
            label="月"
            options={months}
            value={shown.month() + 1}
            onChange={(month) => turn((now) => now.month(month - 1))}
          />
          <Wheel
            label="日"
            options={numbers(1, shown.daysInMonth(), '日')}
            value={shown.date()}
            onChange={(day) => turn((now) => now.date(Math.min(day, now.daysInMonth())))}
          />
        </>
      )}
      {(withTime || onlyTime) && (
        <>
          <Wheel
            label="时"
            options={hours}
            value={shown.hour()}
            onChange={(hour) => turn((now) => now.hour(hour))}
          />
          <Wheel
            label="分"
            options={minutes}
            value={shown.minute()}
            onChange={(minute) => turn((now) => now.minute(minute))}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  /** Four digits need more room than two. */
  year: { flexDirection: 'row', flexGrow: 1.4, flexBasis: 0 },
});
