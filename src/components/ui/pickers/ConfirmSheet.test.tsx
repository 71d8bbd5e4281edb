import { act, fireEvent, render } from '@testing-library/react-native';
import { DateView } from '@/platform/pickers/DateView';
import { ConfirmSheet } from './ConfirmSheet';

interface Turning {
  onValueChanging: (event: { item: { value: number } }) => void;
}
const mockWheels: Turning[] = [];
jest.mock('@quidone/react-native-wheel-picker', () => ({
  __esModule: true,
  default: (props: Turning) => {
    mockWheels.push(props);
    return null;
  },
}));

test('wheels that still turn together all count', async () => {
  const onConfirm = jest.fn();
  const start = new Date(2026, 0, 15).getTime();
  const { getByText, getAllByRole } = render(
    <ConfirmSheet initial={start} onClose={jest.fn()} onConfirm={onConfirm}>
      {(time, choose) => <DateView time={time} onChange={({ date }) => choose(date)} />}
    </ConfirmSheet>,
  );
  const [, month, day] = getAllByRole('adjustable');
  const [, months, days] = mockWheels.slice(-3);
  await act(async () => {
    fireEvent(month, 'touchStart');
    months.onValueChanging({ item: { value: 2 } });
    fireEvent(day, 'touchStart');
    days.onValueChanging({ item: { value: 31 } });
  });
  fireEvent.press(getByText('确定'));
  expect(new Date(onConfirm.mock.calls[0][0]).toDateString()).toBe(new Date(2026, 1, 28).toDateString());
});
