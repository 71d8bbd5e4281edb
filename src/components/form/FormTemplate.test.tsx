import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Copy } from '@/services/copy';
import { $ShowToast } from '@/services/events';
import { post } from '@/services/http';
import { openPage } from '@/services/navigation';
import { currencies, owners } from '@/services/options';
import type { DslField, FieldComponent } from '../layout/layout';
import { FormTemplate } from './FormTemplate';
import type { FormRecord } from './parts';

jest.mock('@/services/http', () => ({ post: jest.fn() }));
jest.mock('@/services/navigation', () => ({ openPage: jest.fn() }));
jest.mock('@/services/events', () => ({ ...jest.requireActual('@/services/events'), $ShowToast: jest.fn() }));
jest.mock('@/services/copy', () => ({ Copy: jest.fn() }));
jest.mock('../ui/Icon', () => ({ Icon: () => null }));

const replies: Record<string, unknown> = {
  get_User: [
    { id: 7, Name: '周敏' },
    { id: 8, Name: '林丽' },
    { id: 9, Name: '周敏' },
  ],
  Bill_CurrencyID: [
    { id: 1, Name: 'RMB', PurRate: '1.0000' },
    { id: 2, Name: 'USD', PurRate: '7.1500' },
  ],
};
beforeEach(() =>
  jest
    .mocked(post)
    .mockImplementation(async (path) => replies[Object.keys(replies).find((part) => path.includes(part))!]),
);

const field = (key: string, component: FieldComponent, name = key, needs?: Partial<DslField>): DslField => ({
  name,
  key,
  component,
  show: true,
  fixed: true,
  ...needs,
});

/** Edits a field; gives the edits that it has reported, as texts. */
function edit(entry: DslField, value?: unknown, jump?: () => void) {
  const edits: string[] = [];
  render(
    <FormTemplate
      fields={[entry]}
      record={{ [entry.key]: value, VendorID: 7, XieZuoUser: '9' }}
      onChange={({ name, key, value: to }) => edits.push(`${name}: ${key}=${to}`)}
      jumps={jump && { [entry.key]: jump }}
    />,
  );
  return edits;
}

test.each<[FieldComponent, string, string[], Partial<DslField>]>([
  ['input', 'PENO', ['号码: PENO=S1'], {}],
  ['remark', 'Descr', ['号码: Descr=S1'], {}],
  ['address', 'Address', ['号码: Address=S1'], {}],
  // A typed name is no longer the company that was picked.
  ['InputSelect', 'CompanyName', ['号码: CompanyName=S1', '号码: VendorID='], { idKey: 'VendorID' }],
])('%s reports what is typed into %s', (component, key, reported, needs) => {
  const edits = edit(field(key, component, '号码', needs), 'S');
  fireEvent.changeText(screen.getByDisplayValue('S'), 'S1');
  expect(edits).toEqual(reported);
});

test.each<[string, string, string[], Partial<DslField>]>([
  [
    'OwnerID_text',
    '林丽',
    ['选项: OwnerID_text=林丽', '选项: OwnerID=8'],
    { options: owners, idKey: 'OwnerID' },
  ],
  [
    'CurrencyID',
    'USD',
    ['选项: CurrencyID=USD', '选项: ExchangeRate=7.1500'],
    { options: currencies, fills: { ExchangeRate: 'value' } },
  ],
])(
  'a choice of %s comes from the server and sets what depends on it',
  async (key, choice, reported, needs) => {
    const edits = edit(field(key, 'select', '选项', needs));
    fireEvent.press(screen.getByText('请选择选项'));
    fireEvent.press(await screen.findByText(choice));
    await waitFor(() => expect(edits).toEqual(reported));
    expect(screen.queryByText(choice)).toBeNull();
  },
);

test('several options are chosen by their ids: colleagues may share a name', async () => {
  const edits = edit(
    field('XieZuoUser_text', 'choices', '协作人', { options: owners, idKey: 'XieZuoUser' }),
    '周敏',
  );
  fireEvent.press(screen.getByText('周敏'));
  expect(await screen.findByRole('checkbox', { checked: true })).toHaveTextContent('周敏');
  fireEvent.press(screen.getByText('林丽'));
  fireEvent.press(screen.getByText('确认'));
  expect(edits).toEqual(['协作人: XieZuoUser_text=周敏,林丽', '协作人: XieZuoUser=9,8']);
});

test('many options show page by page, and who was chosen from a later one stays', async () => {
  const first = [{ label: '林丽', value: '8', id: '8' }];
  const options = (show?: (soFar: typeof first) => boolean) => {
    show?.(first);
    return new Promise<never>(() => undefined);
  };
  const edits = edit(
    field('XieZuoUser_text', 'choices', '协作人', { options, manyOptions: true, idKey: 'XieZuoUser' }),
    '周敏',
  );
  fireEvent.press(screen.getByText('周敏'));
  fireEvent.press(await screen.findByText('林丽'));
  fireEvent.press(screen.getByText('确认'));
  expect(edits).toEqual(['协作人: XieZuoUser_text=周敏,林丽', '协作人: XieZuoUser=9,8']);
});

test('a select asks again after a failure, and does nothing without a source', async () => {
  jest.mocked(post).mockRejectedValueOnce(new Error('down')).mockRejectedValueOnce(new Error('down'));
  edit(field('OwnerID_text', 'select', '业务员', { options: owners }), '无');
  await act(async () => undefined);
  await act(async () => fireEvent.press(screen.getByText('无')));
  expect($ShowToast).toHaveBeenCalledWith({ type: 'error', text: '选项加载失败，请重试' });
  fireEvent.press(screen.getByText('无'));
  expect(await screen.findByText('林丽')).toBeOnTheScreen();

  screen.unmount();
  edit(field('PayMethod', 'select', '付款方式'));
  fireEvent.press(screen.getByText('请选择付款方式'));
  expect(screen.queryByLabelText('关闭')).toBeNull();
});

test('parties are picked on their page, with what belongs to them', () => {
  const picked = () => jest.mocked(openPage).mock.lastCall![1] as { select: (rows: FormRecord[]) => void };
  const supplier = { party: 'supname', idKey: 'VendorID', fills: { VenContact: 'Contact' } } as const;
  const edits = edit(field('CompanyName', 'InputSelect', '供应商', supplier), '华芯');
  fireEvent.press(screen.getByLabelText('选择供应商'));
  expect(openPage).toHaveBeenLastCalledWith(
    'SelectCus',
    expect.objectContaining({ type: 'supname', check: '华芯' }),
  );
  picked().select([{ id: 3, CompanyName: '远见', Contact: '陈生' }]);
  expect(edits).toEqual(['供应商: CompanyName=远见', '供应商: VendorID=3', '供应商: VenContact=陈生']);

  screen.unmount();
  const people = edit(field('ToUser', 'people', '汇报给谁', { idKey: 'ToUserId' }));
  fireEvent.press(screen.getByText('请选择汇报给谁'));
  picked().select([
    { id: 1, Name: '周敏' },
    { id: 2, Name: '林丽' },
  ]);
  expect(people).toEqual(['汇报给谁: ToUser=周敏,林丽', '汇报给谁: ToUserId=1,2']);
});

test('contacts are offered of the customer that stands in the form at the tap', () => {
  const contact = field('Contact', 'jump', '联系人', { party: 'contacts', customerKey: 'VendorID' });
  const form = (VendorID: string) => (
    <FormTemplate fields={[contact]} record={{ VendorID }} onChange={() => undefined} />
  );
  const { rerender } = render(form(''));
  rerender(form('7'));
  fireEvent.press(screen.getByText('请输入联系人'));
  expect(openPage).toHaveBeenLastCalledWith('SelectCus', expect.objectContaining({ cusid: '7' }));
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

test('a moment is kept in milliseconds', () => {
  const morning = new Date(2024, 2, 5, 9, 7).getTime();
  const edits = edit(field('Date_Begin', 'time', '到访时间'), morning);
  fireEvent.press(screen.getByText('2024-03-05 09:07'));
  if (Platform.OS === 'android') {
    for (const asked of ['date', 'time']) {
      const { mode, value, onValueChange } = jest.mocked(DateTimePickerAndroid.open).mock.lastCall![0];
      expect(mode).toBe(asked);
      onValueChange!({} as never, value);
    }
  } else fireEvent.press(screen.getByText('确定'));
  expect(new Set(edits)).toEqual(new Set([`到访时间: Date_Begin=${morning}`]));
});

const view = (fields: DslField[], record?: FormRecord) => <FormTemplate fields={fields} record={record} />;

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
  const layout = [
    field('Amount', 'text', '总金额', { money: true }),
    field('ShipTo_Address', 'address', 'Shipto地址'),
  ];
  const record = { Amount: 12.5, CurrencyID: 'RMB', ShipTo_Address: '深圳市福田区' };
  const { rerender } = render(view(layout, record));
  expect(screen.getByText('¥12.50')).toBeOnTheScreen();
  rerender(view(layout, { ...record, CurrencyID: 'USD' }));
  fireEvent.press(screen.getByText('$12.50'));
  expect(Copy).toHaveBeenLastCalledWith('12.5');

  expect(screen.getByText('地址')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('复制'));
  expect(Copy).toHaveBeenLastCalledWith('深圳市福田区');
});
