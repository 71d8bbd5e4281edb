import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Copy } from '@/services/copy';
import { post } from '@/services/http';
import type { DslField, FieldComponent } from '../layout/layout';
import type { BillRecord } from '@/services/rows';
import { FormTemplate, type FormChange } from './FormTemplate';

jest.mock('@/services/http', () => ({ post: jest.fn() }));
jest.mock('@/services/copy', () => ({ Copy: jest.fn() }));
jest.mock('../ui/Icon', () => ({ Icon: () => null }));

const replies: Record<string, unknown> = {
  get_User: [{ id: 7, Name: '周敏' }],
  Bill_CurrencyID: [
    { id: 1, Name: 'RMB', PurRate: '1.0000' },
    { id: 2, Name: 'USD', PurRate: '7.1500' },
  ],
  'sys_tax.ashx?action=Select': { Value: [{ id: 5, Descr: '增值税13%', ShowTax: '13.00' }] },
};
beforeEach(() =>
  jest
    .mocked(post)
    .mockImplementation(async (path) => replies[Object.keys(replies).find((part) => path.includes(part))!]),
);

const field = (key: string, component: FieldComponent, name = key): DslField => ({
  name,
  key,
  component,
  show: true,
  fixed: true,
  selectItem: null,
});

/** Edits a field; gives the edits that it has reported, as texts. */
function edit(entry: DslField, value?: unknown, jump?: () => void) {
  const edits: string[] = [];
  render(
    <FormTemplate
      type="edit"
      reduxFormState={[entry]}
      formState={{ [entry.key]: value }}
      setFormState={({ name, key, value: to }: FormChange) => edits.push(`${name}: ${key}=${to}`)}
      handlerJump={jump && { [entry.key]: jump }}
    />,
  );
  return edits;
}

test.each<[FieldComponent, string, string[]]>([
  ['input', 'PENO', ['号码: PENO=S1']],
  ['remark', 'Descr', ['号码: Descr=S1']],
  ['address', 'Address', ['号码: Address=S1']],
  // A typed name is no longer the company that was picked.
  ['InputSelect', 'CompanyName', ['号码: CompanyName=S1', '号码: VendorID=']],
  ['InputSelect', 'Other', ['号码: Other=S1']],
])('%s reports what is typed into %s', (component, key, reported) => {
  const edits = edit(field(key, component, '号码'), 'S');
  fireEvent.changeText(screen.getByDisplayValue('S'), 'S1');
  expect(edits).toEqual(reported);
});

test.each([
  ['OwnerID_text', '周敏', ['选项: OwnerID_text=周敏']],
  ['CurrencyID', 'USD', ['选项: CurrencyID=USD', '选项: ExchangeRate=7.1500']],
  ['Tax_text', '增值税13%', ['选项: Tax_text=增值税13%', '选项: Tax=13.00']],
])('a choice of %s comes from the server and sets what depends on it', async (key, choice, reported) => {
  const edits = edit(field(key, 'select', '选项'));
  fireEvent.press(screen.getByText('请选择选项'));
  fireEvent.press(await screen.findByText(choice));
  expect(edits).toEqual(reported);
  expect(screen.queryByText(choice)).toBeNull();
});

test('a select without options changes nothing', async () => {
  jest.mocked(post).mockRejectedValue(new Error('down'));
  const edits = edit(field('OwnerID_text', 'select', '业务员'), '周敏');
  fireEvent.press(screen.getByText('周敏'));
  fireEvent.press(await screen.findByLabelText('关闭'));
  expect(edits).toEqual([]);
});

test.each([
  ['2024/03/05', '2024/03/05'],
  [new Date(2024, 2, 5).getTime(), '2024/03/05'],
  ['待定', '2024/04/01'],
])('the date dialog opens on %s, or today', async (value, opened) => {
  jest.useFakeTimers({ now: new Date(2024, 3, 1, 12) });
  const edits = edit(field('PayMoneyDate', 'date', '日期'), value);
  fireEvent.press(screen.getByText(typeof value === 'number' ? opened : value));
  if (Platform.OS === 'android') {
    const { value: shown, onValueChange } = jest.mocked(DateTimePickerAndroid.open).mock.lastCall![0];
    onValueChange!({} as never, shown);
  } else fireEvent.press(screen.getByText('确定'));
  expect(edits).toEqual([`日期: PayMoneyDate=${opened}`]);
  jest.useRealTimers();
});

test('a region is picked in three steps, and the next time from the last one on', async () => {
  const edits = edit(field('Address', 'address', '地址'));
  fireEvent.press(screen.getByLabelText('选择地址'));
  fireEvent.press(await screen.findByText('河北省'));
  fireEvent.press(screen.getByText('石家庄市'));
  fireEvent.press(screen.getByText('长安区'));
  expect(edits).toEqual(['地址: Address=河北省-石家庄市-长安区']);

  fireEvent.press(screen.getByLabelText('选择地址'));
  expect(await screen.findByText('桥西区')).toBeOnTheScreen();
});

test('a jump runs its own action, if it has one', () => {
  const jump = jest.fn();
  edit(field('file', 'jump', '附件'), '', jump);
  fireEvent.press(screen.getByText('请输入附件'));
  expect(jump).toHaveBeenCalledTimes(1);
});

const view = (layout: DslField[], record?: BillRecord) => (
  <FormTemplate type="view" direction="end" reduxFormState={layout} formState={record} />
);

test('shows the fixed fields at once and the others on demand, never a hidden one', () => {
  const layout = [
    field('PENO', 'text', '单号'),
    { ...field('Descr', 'text', '备注'), fixed: false },
    { ...field('Tax', 'text', '税率'), fixed: false, show: false },
  ];
  const { rerender } = render(view(layout));
  expect(screen.queryByText('备注')).toBeNull();
  fireEvent.press(screen.getByText('更多'));
  expect(screen.getByText('备注')).toBeOnTheScreen();
  expect(screen.queryByText('税率')).toBeNull();

  rerender(view([layout[0], layout[2]]));
  expect(screen.getByText('缩回')).toBeOnTheScreen();
  rerender(view([layout[0]]));
  expect(screen.queryByText('缩回')).toBeNull();
});

test('amounts carry the sign of the currency, also of a new one; a tap copies a value', () => {
  const layout = [field('Amount', 'text', '总金额'), field('ShipTo_Address', 'address', 'Shipto地址')];
  const record = { Amount: 12.5, CurrencyID: 'RMB', ShipTo_Address: '深圳市福田区' };
  const { rerender } = render(view(layout, record));
  expect(screen.getByText('¥ 12.5')).toBeOnTheScreen();
  rerender(view(layout, { ...record, CurrencyID: 'USD' }));
  fireEvent.press(screen.getByText('$ 12.5'));
  expect(Copy).toHaveBeenLastCalledWith('12.5');

  expect(screen.getByText('地址')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('复制'));
  expect(Copy).toHaveBeenLastCalledWith('深圳市福田区');
});
