import { act, fireEvent, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { savedFilters } from '@/services/savedFilters';
import { Text } from '../ui/Text';
import { FilteredList, type FilteredListProps } from './FilteredList';
import { FilterTypeSuper } from './filters/presets';
import { alone } from './filters/toggles';

const mockFrame = ({ list, drawer }: Record<'list' | 'drawer', ReactElement>) => (
  <>
    {list}
    {drawer}
  </>
);
jest.mock('./FilterMainRoute', () => ({ FilterMainRoute: (frame: never) => mockFrame(frame) }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ goBack: () => undefined }),
}));
jest.mock('@/services/navigation');

const criteria = { DetailFieldValue: '', CompanyName: '', VendorID: '', chaoqi: false };
const drawer = {
  sqliteName: 'row',
  blocks: [{ kind: 'toggles', chips: [alone('已超期', 'chaoqi')] }, FilterTypeSuper],
} as const;

const Page = (props: Partial<FilteredListProps>) => (
  <FilteredList name="list" drawerName="drawer" criteria={criteria} drawer={drawer} {...props}>
    {(params) => <Text>{JSON.stringify(params)}</Text>}
  </FilteredList>
);

test('two pages of one type share the saved toggles, and nothing else', async () => {
  let saved = '';
  jest
    .spyOn(savedFilters, 'getByName')
    .mockImplementation(async () => (saved ? { id: 1, name: 'row', value: saved, time: 0 } : undefined));
  jest.spyOn(savedFilters, 'insert').mockImplementation(async ({ value }) => {
    saved = value;
    return true;
  });
  const first = render(<Page />);
  fireEvent.changeText(await first.findByPlaceholderText('请输入型号'), 'M');
  fireEvent.press(first.getByText('已超期'));
  fireEvent.press(first.getByText('应用筛选'));
  first.getByText(JSON.stringify({ ...criteria, DetailFieldValue: 'M', chaoqi: true }));

  const second = render(<Page />);
  await second.findByText(JSON.stringify({ ...criteria, chaoqi: true }));
  expect((await second.findByPlaceholderText('请输入型号')).props.value).toBe('');
  expect(second.getByRole('checkbox', { name: '已超期' })).toBeChecked();
});

test('a list that was opened with a few criteria goes by all of them once it is filtered', async () => {
  const given = { DetailFieldValue: 'M', leftlike: true };
  jest.spyOn(savedFilters, 'getByName').mockResolvedValue(undefined);
  const page = render(<Page given={given} />);
  await page.findByText(JSON.stringify(given));
  fireEvent.press(page.getByText('应用筛选'));
  page.getByText(JSON.stringify({ ...criteria, ...given }));
});

test('toggles that a list was opened with come on top of its defaults, in place of the saved ones, which stay', async () => {
  const saved = { id: 1, name: 'row', value: JSON.stringify({ chaoqi: false, paid: true }), time: 0 };
  jest.spyOn(savedFilters, 'getByName').mockResolvedValue(saved);
  const update = jest.spyOn(savedFilters, 'update').mockResolvedValue(true);
  const page = render(<Page given={{ chaoqi: true }} />);
  await page.findByText(JSON.stringify({ ...criteria, chaoqi: true }));
  fireEvent.press(page.getByText('已超期'));
  await act(async () => undefined);
  expect(update).not.toHaveBeenCalled();
});
