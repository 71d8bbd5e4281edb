/*
 * Follows ComplaintFilter through one round of storage: a saved filter is read at the start,
 * entries are made, and the result is read back.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { openPage } from '@/services/navigation';
import { readItem, setItem_Ls } from '@/services/storage';
import { ComplaintFilter } from './ComplaintFilter';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ goBack: jest.fn() }),
}));
jest.mock('@/services/navigation');
// This promise never settles, so no answer can change the screen during the test.
jest.mock('@/services/http', () => ({
  ...jest.requireActual('@/services/http'),
  post: () => new Promise(() => undefined),
}));

test('keeps what is entered, and begins with the toggles of the last time only', async () => {
  await setItem_Ls('ChuHuoFilter', { PartNo: 'LM358', gongxiang: true });
  render(<ComplaintFilter />);
  const shared = await screen.findByRole('checkbox', { name: '显示共享订单' });
  await waitFor(() => expect(shared).toBeChecked());
  expect(screen.getByPlaceholderText('请输入型号').props.value).toBe('');

  fireEvent.press(screen.getByText('请选择客户名称'));
  // With navigation mocked no selection page opens; the test takes `select` from the last call and
  // answers in its place.
  const { select } = jest.mocked(openPage).mock.lastCall![1] as { select: (rows: object[]) => void };
  act(() => select([{ id: 7, CompanyName: '华芯' }]));
  fireEvent.press(screen.getByText('仅未出货'));
  const kept = await readItem<object>('ChuHuoFilter');
  expect(kept).toMatchObject({ CustomerName: '华芯', gongxiang: true, nochuhuodan: true, PartNo: '' });
  // The whole filter is stored, not just what changed: 8 texts and dates plus 11 toggles make 19
  // keys.
  expect(Object.keys(kept!)).toHaveLength(19);
});
