import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { hold } from '@/platform/held';
import { Text } from '../ui/Text';
import { Pager } from './Pager';

jest.useFakeTimers();

const show = (position = hold(0)) => {
  render(
    <Pager position={position}>
      {['documents', 'lines', 'totals', 'returns'].map((page) => (
        <Text key={page}>{page}</Text>
      ))}
    </Pager>,
  );
  const pager = screen.UNSAFE_getByType(ScrollView);
  fireEvent(pager, 'layout', { nativeEvent: { layout: { width: 390 } } });
  return { position, pager };
};

test('a swipe brings a page to the front, and it stays there when the phone is turned', () => {
  const { position, pager } = show();
  const scroll = (x: number, width: number) =>
    fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x, y: 0 }, layoutMeasurement: { width } } });
  scroll(390, 390);
  expect(position.value).toBe(1);
  // The wider window reaches the end of the pages sooner.
  scroll(350, 430);
  expect(position.value).toBe(1);
});

test('a page far away waits until the user comes nearer, and stays then', () => {
  const { position } = show();
  const returns = () => screen.queryByText('returns', { includeHiddenElements: true });
  act(jest.runOnlyPendingTimers);
  expect(returns()).toBeNull();
  act(() => position.set(1));
  act(jest.runOnlyPendingTimers);
  expect(returns()).not.toBeNull();
  act(() => position.set(0));
  expect(returns()).not.toBeNull();
});
