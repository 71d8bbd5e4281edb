import dayjs from 'dayjs';
import { useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { DateView } from '@/platform/pickers/DateView';
import { MaterialPicker } from '@/platform/pickers/MaterialPicker';
import { Text } from '../Text';
import { AppColor, finger, radius, space } from '../theme';

interface DatePickerProps {
  /** Milliseconds; now when absent. */
  time?: number;
  onDateChange?: (time: number) => void;
  readonly?: boolean;
  /** Asks for the time of day too. */
  withTime?: boolean;
  /** Asks for the time of day alone. */
  onlyTime?: boolean;
}

/** The input for a moment: wheels, and on Android the system's dialogs. */
export function DatePicker({
  time,
  onDateChange,
  readonly = false,
  withTime = true,
  onlyTime,
}: DatePickerProps) {
  const [now] = useState(Date.now);
  const current = time ?? now;
  const change = (chosen: number) => onDateChange?.(chosen);
  if (readonly) return <Text>{dayjs(current).format('YYYY-MM-DD HH:mm')}</Text>;
  if (Platform.OS === 'android') return <DatePickerAndroid currentTime={current} onChange={change} />;
  return <DateView time={current} {...{ withTime, onlyTime }} onChange={({ date }) => change(date)} />;
}

export function DatePickerAndroid({
  currentTime,
  onChange,
}: {
  currentTime: number;
  onChange: (time: number) => void;
}) {
  const answer = ({ selectTime }: { selectTime: number }) => selectTime && onChange(selectTime);
  const ask = { checkTime: currentTime };
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        onPress={() => MaterialPicker.showMaterialDatePicker(ask, answer)}
        style={styles.button}
      >
        <Text>{dayjs(currentTime).format('YYYY/MM/DD')}</Text>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        onPress={() => MaterialPicker.showMaterialTimePicker(ask, answer)}
        style={styles.button}
      >
        <Text>{dayjs(currentTime).format('HH:mm')}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: space.sm },
  button: {
    justifyContent: 'center',
    minHeight: finger,
    paddingHorizontal: space.md,
    borderRadius: radius.md,
    backgroundColor: AppColor.LightGreyBackground,
  },
});
