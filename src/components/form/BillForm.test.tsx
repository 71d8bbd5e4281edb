import { act, render, screen } from '@testing-library/react-native';
import type { DslField } from '../layout/layout';
import { BillForm } from './BillForm';

/** Brings the page back into view. */
let mockFocus: () => void;
jest.mock('@react-navigation/native', () => ({
  useFocusEffect(effect: () => void) {
    mockFocus = effect;
    jest.requireActual('react').useEffect(effect, [effect]);
  },
}));
jest.mock('../ui/Icon', () => ({ Icon: () => null }));

const field = (name: string): DslField => ({
  name,
  key: name,
  component: 'text',
  show: true,
  fixed: true,
  selectItem: null,
});
const labels = () => screen.queryAllByText(/^字段/).map(({ props }) => props.children);

test('takes the saved layout whenever the page comes back, and keeps it when there is none', async () => {
  const getDsl = jest.fn().mockResolvedValue(null);
  render(<BillForm title="单据信息" dslOptions={[field('字段一'), field('字段二')]} getDsl={getDsl} />);
  await act(async () => undefined);
  expect(labels()).toEqual(['字段一', '字段二']);

  getDsl.mockResolvedValue([field('字段二'), field('字段一')]);
  await act(async () => mockFocus());
  expect(labels()).toEqual(['字段二', '字段一']);

  getDsl.mockRejectedValue(new Error('unreadable'));
  await act(async () => mockFocus());
  expect(labels()).toEqual(['字段二', '字段一']);
});
