import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { showAlert } from '@/platform/alert';
import { $ShowToast } from '@/services/events';
import { post } from '@/services/http';
import { getItem_Ls, setItem_Ls } from '@/services/storage';
import { arrangementOf } from './arrangement';
import type { DslColumn, DslField } from './layout';
import { ClearSell, CustomColumns, CustomForm, GetCell, SetCell } from './';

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
jest.mock('@/services/http', () => ({ ...jest.requireActual('@/services/http'), post: jest.fn() }));
jest.mock('@/services/events', () => ({ ...jest.requireActual('@/services/events'), $ShowToast: jest.fn() }));
jest.mock('@/components/ui/Icon', () => ({ Icon: () => null }));
jest.mock('@/components/ui/SortableRows', () => ({
  __esModule: true,
  default: ({ rows, renderRow }: { rows: unknown[]; renderRow: (row: unknown) => unknown }) =>
    jest.requireActual('react').createElement('rows', null, ...rows.map(renderRow)),
}));

const standard = [
  { key: 'PartNo', name: '型号', show: '1', fixed: '0', width: '90' },
  { key: 'imageid', name: '图片', show: '0', fixed: '0', width: '60' },
  { key: 'Qty', name: '数量', show: '1', fixed: '0', width: '', unit: 'PCS' },
];

/** Keeps what it is sent, unless it is down. */
let kept: unknown = standard;
let down = false;
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(post).mockImplementation(async (path, body) => {
    if (down) throw new Error('down');
    if (path.includes('=Clear&')) kept = standard;
    if (!path.includes('=Save&')) return { rows: kept };
    kept = JSON.parse(String((body as FormData).get('DetailData')));
    return {};
  });
});

const press = (name: string) => act(async () => fireEvent.press(screen.getByLabelText(name)));
const finish = () => act(async () => fireEvent.press(screen.getByText('完成')));

test('columns are saved as the server keeps them, and brought back', async () => {
  let used: DslColumn[] = [];
  render(
    <CustomColumns
      columns={[]}
      load={() => GetCell('RuKu')}
      save={async (columns) => {
        await SetCell('RuKu', columns);
        used = columns;
      }}
      restore={async () => {
        await ClearSell('RuKu');
        return GetCell('RuKu');
      }}
    />,
  );
  // Nothing has arrived yet that could be saved.
  fireEvent.press(screen.getByText('完成'));
  await act(async () => undefined);
  expect(kept).toBe(standard);

  await press('数量，查看');
  fireEvent.changeText(screen.getByLabelText('型号，宽度'), '200');
  down = true;
  await finish();
  expect($ShowToast).toHaveBeenCalledWith({ type: 'error', text: '保存失败，请重试' });
  expect(mockNavigation.goBack).not.toHaveBeenCalled();
  expect(used).toEqual([]);

  down = false;
  await finish();
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1);
  expect(kept).toEqual([
    { key: 'PartNo', name: '型号', show: '1', fixed: '1', width: '200' },
    { key: 'Qty', name: '数量', show: '0', fixed: '0', width: '100', unit: 'PCS' },
  ]);
  expect(used.map(({ width, show }) => [width, show])).toEqual([
    [200, true],
    [100, false],
  ]);

  const { headerRight } = mockNavigation.setOptions.mock.lastCall![0];
  headerRight().props.onPress();
  await act(async () => jest.mocked(showAlert).mock.lastCall![2]![1].onPress!());
  expect(screen.getByRole('checkbox', { name: '数量，查看', checked: true })).toBeTruthy();
});

test('as long as the stored columns can’t be read, no others can be saved over them', async () => {
  const save = jest.fn();
  const builtIn = [{ key: 'PartNo', name: '型号', show: true, fixed: true, width: 150 }];
  down = true;
  render(
    <CustomColumns columns={builtIn} load={() => GetCell('RuKu')} save={save} restore={async () => null} />,
  );
  await act(async () => undefined);
  expect(screen.queryByText('完成')).toBeNull();
  down = false;
  await act(async () => fireEvent.press(screen.getByText('点击重试')));
  expect(screen.getByLabelText('数量，宽度')).toBeTruthy();
});

test('fields open as they were arranged before, and are stored without what the definition says', async () => {
  const fields = ['单号', '日期'].map((name): DslField => ({
    name,
    key: name,
    show: true,
    fixed: true,
    component: 'text',
  }));
  const arranged = arrangementOf([fields[1], { ...fields[0], show: false }]);
  await setItem_Ls('HEAD', arranged);
  render(<CustomForm fields={fields} arranged="HEAD" />);
  await act(async () => undefined);
  expect(screen.getByRole('checkbox', { name: '单号，查看', checked: false })).toBeTruthy();
  await press('日期，固定');
  await finish();
  expect(await getItem_Ls('HEAD')).toEqual([{ ...arranged[0], fixed: false }, arranged[1]]);
});
