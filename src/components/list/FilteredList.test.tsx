import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { savedFilters } from '@/services/savedFilters';
import { defineCriteria } from './criteria';
import { FilteredList } from './FilteredList';
import { FilterTypeSuper } from './filters/presets';

jest.mock('./FilterMainRoute', () => ({ FilterMainRoute: ({ drawer }: { drawer: unknown }) => drawer }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
}));
jest.mock('@/services/navigation');

test('a list that is still starting takes nothing away from what is typed into its drawer', async () => {
  let readToggles = () => {};
  const reading = new Promise<undefined>((resolve) => (readToggles = () => resolve(undefined)));
  jest.spyOn(savedFilters, 'getByName').mockReturnValue(reading);
  const store = defineCriteria('test', { DetailFieldValue: '' });
  render(
    <FilteredList
      name="list"
      drawerName="drawer"
      store={store}
      drawer={{ sqliteName: 'row', blocks: [FilterTypeSuper] }}
    >
      {() => <></>}
    </FilteredList>,
  );

  const field = () => screen.queryByPlaceholderText('请输入型号');
  const early = field();
  if (early) fireEvent.changeText(early, 'M');
  await act(async () => readToggles());
  if (!early) fireEvent.changeText(field()!, 'M');
  expect(store.getSearchCriteria().DetailFieldValue).toBe('M');
});
