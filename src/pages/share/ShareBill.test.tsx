/*
 * Walks once through the share page: into choosing several, ticking, trying to send, and back out
 * step by step. The header isn't part of the rendered tree, so its buttons are read from what the
 * page last gave to setOptions.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { $ShowToast } from '@/services/events';
import ShareBill from './ShareBill';

jest.useFakeTimers();

/**
 * The name has to begin with mock, or jest refuses it inside the hoisted factories below. One
 * object for every render also keeps the page's header effect from running for a new navigation.
 */
const mockNavigation = { setOptions: jest.fn(), goBack: jest.fn(), isFocused: () => true };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useRoute: () => ({ key: 'Share' }),
}));
jest.mock('@/components/ui/Icon', () => ({ Icon: () => null }));
jest.mock('@/services/channel', () => ({
  // Two contacts differ only in id, so ticking by name would mark both.
  GetImList: async () => ({
    rows: [
      { id: 1, Name: '王伟' },
      { id: 2, Name: '王伟' },
      { id: 3, Name: '李敏' },
    ],
  }),
}));
jest.mock('@/services/events', () => ({ ...jest.requireActual('@/services/events'), $ShowToast: jest.fn() }));

/** What stands in the header, outside of the page. */
function header(side: 'headerLeft' | 'headerRight') {
  // Has to be read afresh after each change, because an older onPress still closes over the older
  // state.
  const { title: text, onPress } = mockNavigation.setOptions.mock.lastCall![0][side]().props;
  return { text, press: () => act(onPress) };
}

test('tells colleagues of one name apart, and never says that something was sent', async () => {
  render(<ShareBill />);
  await act(async () => undefined);
  // The first press turns on choosing several; the second finds nobody chosen and must not open
  // the card.
  header('headerRight').press();
  header('headerRight').press();
  expect(screen.queryByText('已选择')).toBeNull();

  const rows = screen.getAllByRole('checkbox');
  fireEvent.press(rows[1]);
  fireEvent.press(rows[2]);
  expect(screen.getAllByRole('checkbox', { checked: true })).toEqual([rows[1], rows[2]]);

  expect(header('headerRight').text).toBe('确定(2)');
  header('headerRight').press();
  fireEvent.press(screen.getByText('发送（2）'));
  expect($ShowToast).toHaveBeenCalledWith({ type: 'error', text: '正在内测，稍后上线。' });

  // The two ticks outlive the sending, so the first press clears them, the second ends choosing
  // several and only the third leaves.
  header('headerLeft').press();
  header('headerLeft').press();
  expect(mockNavigation.goBack).not.toHaveBeenCalled();
  header('headerLeft').press();
  expect(mockNavigation.goBack).toHaveBeenCalled();
});
