/*
 * Hides one of three columns, moves another to the top and checks what `saveDsl` receives, then
 * restores and saves once more. The sortable list is mocked to draw plain rows, so a drag is made
 * by calling the `onReorder` it was last given.
 */
import type React from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { showAlert } from '@/platform/alert';
import { getItem_Ls } from '@/services/storage';
import SortableRows from '../ui/SortableRows';
import { StockForm, type ColumnItem } from './StockForm';

const mockNavigation = {
  getState: () => undefined,
  setOptions: jest.fn(),
  goBack: jest.fn(),
  isFocused: () => true,
};
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useRoute: () => ({ key: 'CustomTable', name: 'CustomTable' }),
}));
jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('../ui/Icon', () => ({ Icon: () => null }));
jest.mock('../ui/SortableRows', () => ({
  __esModule: true,
  default: jest.fn(({ rows, renderRow }) =>
    jest.requireActual<typeof React>('react').createElement('rows', null, ...rows.map(renderRow)),
  ),
}));

const columns: ColumnItem[] = ['型号', '品牌', '数量'].map((name, place) => ({
  name,
  show: true,
  key: `k${place}`,
}));

/**
 * Takes the rows of the latest render, so changes made before the drag are in them.
 */
const dropLastOnTop = () => {
  const { rows, onReorder } = jest.mocked(SortableRows<ColumnItem>).mock.lastCall![0];
  act(() => onReorder([rows[2], rows[0], rows[1]]));
};
const finish = () => act(async () => fireEvent.press(screen.getByText('完成')));
/**
 * The header isn't drawn here and the alert is mocked, so both handlers are taken from the last
 * calls and run by hand.
 */
const restore = () => {
  const { headerRight } = mockNavigation.setOptions.mock.lastCall![0];
  headerRight().props.onPress();
  const buttons = jest.mocked(showAlert).mock.lastCall![2]!;
  return act(async () => buttons.find(({ text }) => text === '恢复')!.onPress!());
};

test('hands over the marks and the new order, or brings back what the page was opened with', async () => {
  const saveDsl = jest.fn();
  render(<StockForm formArr={columns} saveDsl={saveDsl} storage="FIELDS" />);
  await act(async () => undefined);

  fireEvent.press(screen.getByText('品牌'));
  dropLastOnTop();
  await finish();
  // `index` counts from 1 in the new order: '数量' goes from third place to 1, and '品牌' keeps its
  // cleared mark at 3.
  expect(saveDsl).toHaveBeenLastCalledWith([
    { name: '数量', show: true, key: 'k2', index: 1 },
    { name: '型号', show: true, key: 'k0', index: 2 },
    { name: '品牌', show: false, key: 'k1', index: 3 },
  ]);
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1);

  await restore();
  // The opening columns are in storage before '完成' is pressed again.
  expect(await getItem_Ls('FIELDS')).toEqual(columns);
  await finish();
  // No `index` is left from the drag, since the restored list replaces the edited one.
  expect(saveDsl).toHaveBeenLastCalledWith(columns);
});
