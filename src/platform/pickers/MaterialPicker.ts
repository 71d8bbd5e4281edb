import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

interface Answer {
  /** Milliseconds; 0 when the dialog was closed without a choice. */
  selectTime: number;
}

function ask(
  mode: 'date' | 'time',
  checkTime: number,
  startTime: number | undefined,
  callback: (answer: Answer) => void,
) {
  DateTimePickerAndroid.open({
    mode,
    value: new Date(checkTime),
    minimumDate: startTime === undefined ? undefined : new Date(startTime),
    is24Hour: true,
    onValueChange: (_, date) => callback({ selectTime: date.getTime() }),
    onDismiss: () => callback({ selectTime: 0 }),
  });
}

/** The dialogs of Android for a day and for a time of day. All times are in milliseconds, days are local ones. */
export const MaterialPicker = {
  showMaterialDatePicker: (
    { startTime, checkTime }: { startTime?: number; checkTime: number },
    callback: (answer: Answer) => void,
  ) => ask('date', checkTime, startTime, callback),
  showMaterialTimePicker: ({ checkTime }: { checkTime: number }, callback: (answer: Answer) => void) =>
    ask('time', checkTime, undefined, callback),
};
