import { fireEvent, render, screen } from '@testing-library/react-native';
import { noteScreenChange } from '@/platform/useMoved';
import { Btn } from './Btn';

jest.unmock('@/platform/taps');

test('a button that acts takes a tap once it has stood, and one of a double tap', () => {
  let now = 10_000;
  jest.spyOn(performance, 'now').mockImplementation(() => now);
  const approve = jest.fn();
  render(<Btn acts title="通过" onPress={approve} />);
  const takenAfter = (time: number) => {
    now += time;
    approve.mockClear();
    fireEvent.press(screen.getByText('通过'));
    return approve.mock.calls.length;
  };
  expect([400, 100, 400, 100].map(takenAfter)).toEqual([0, 1, 0, 1]);

  // A dialog has closed above it.
  now += 5000;
  noteScreenChange();
  expect([400, 100].map(takenAfter)).toEqual([0, 1]);
});
