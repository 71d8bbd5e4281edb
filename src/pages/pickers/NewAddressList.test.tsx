import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openPage } from '@/services/navigation';
import type { DeliveryAddress } from './addressBook';
import NewAddressList from './NewAddressList';

const mockNavigation = {
  getState: () => undefined,
  isFocused: () => true,
  setOptions: jest.fn(),
  goBack: jest.fn(),
};
let mockParams: object = {};
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useRoute: () => ({ key: 'NewAddressList', name: 'NewAddressList' }),
}));
jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  openPage: jest.fn(),
  usePageParams: () => mockParams,
}));
jest.mock('@/components/ui/Icon', () => ({ Icon: () => null }));

/** Completes the editor that the page has opened. */
function complete(edit: Partial<DeliveryAddress>) {
  const { complete: done, ...address } = jest.mocked(openPage).mock.lastCall![1] as DeliveryAddress & {
    complete: (address: DeliveryAddress) => void;
  };
  act(() => done({ ...address, ...edit }));
  return address.id;
}
/** Names in order, the default one marked. */
const book = () =>
  screen.getAllByRole('checkbox').map((box, index) => {
    const name = screen.getAllByLabelText(/^编辑/)[index].props.accessibilityLabel.slice(2, -3);
    return box.props.accessibilityState.checked ? `${name}*` : name;
  });

test('keeps at most one default address, whatever is added, changed or deleted', () => {
  render(<NewAddressList />);
  act(() => mockNavigation.setOptions.mock.lastCall![0].headerRight().props.onPress());
  expect(book()).toEqual(['陈晓雯*', '王志强', '李敏']);

  fireEvent.press(screen.getByLabelText('编辑王志强的地址'));
  complete({ isDefault: true });
  expect(book()).toEqual(['陈晓雯', '王志强*', '李敏']);

  fireEvent.press(screen.getAllByText('删除')[2]);
  fireEvent.press(screen.getByText('新增地址'));
  const id = complete({ name: '新', isDefault: true });
  expect(book()).toEqual(['陈晓雯', '王志强', '新*']);
  fireEvent.press(screen.getByText('新增地址'));
  expect(complete({ name: '再' })).not.toBe(id);

  fireEvent.press(screen.getAllByText('默认地址')[2]);
  expect(book()).toEqual(['陈晓雯', '王志强', '新', '再']);
});

test.each([
  ['selectAddress', '江苏省 苏州市 虎丘区 科技城示例工业园3栋2楼收货处'],
  [
    'selectManInfo',
    { name: '王志强', tel: '13800000002', address: '江苏省 苏州市 虎丘区科技城示例工业园3栋2楼收货处' },
  ],
])('%s takes the address in its own form', (taker, taken) => {
  const take = jest.fn();
  mockParams = { [taker]: take };
  render(<NewAddressList />);
  fireEvent.press(screen.getByText('王志强'));
  expect(take).toHaveBeenCalledWith(taken);
  expect(mockNavigation.goBack).toHaveBeenCalled();
});
