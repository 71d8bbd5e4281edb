/*
 * Tests the filter drawer through what a user sees and presses, and checks the live criteria that
 * result. A single drawer with toggles, text, staff and two linked choices serves most tests;
 * open() renders it and turn() picks the next option of a choice field. The remaining tests cover
 * dates, saved toggles and the rule for when a filter counts as in force. Navigation is mocked, so
 * the page that selects a party is never opened and its callback is called by hand.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { openPage } from '@/services/navigation';
import type { Option } from '@/services/options';
import { savedFilters } from '@/services/savedFilters';
import { createFilterParams } from '../criteria';
import { DrawerPage } from './drawerForm';
import { FilterDrawer } from './FilterDrawer';
import { narrows } from './narrows';
import { FilterDateSelect, FilterTypeSuper, row } from './presets';
import { alone, matchModes } from './toggles';
import type { Drawer } from './types';

jest.mock('@/services/navigation');

/**
 * A mock function and not a plain one like the others, so that a test can make a single request
 * fail and see that it was made.
 */
const kinds = jest.fn(async (): Promise<Option[]> => [
  { label: '按公司', value: 'CompanyID' },
  { label: '按抬头', value: 'TaiTouID' },
]);
const companies = async () => [{ label: '泰晟', value: '泰晟', id: '4' }];
const letterheads = async () => [{ label: '泰晟电子', value: '泰晟电子', id: '9' }];

/**
 * Two people with the same name and different ids: only the id can tell which of them was ticked.
 */
const staff = async () => ['3', '8'].map((id) => ({ label: '张伟', value: '张伟', id }));

const drawer: Drawer = {
  blocks: [
    { kind: 'toggles', chips: [alone('仅自己', 'onlyself')], boxes: matchModes },
    FilterTypeSuper,
    row({ kind: 'choices', key: 'Owner', idKey: 'OwnerID', placeholder: '选择拥有人', options: staff }),
    {
      kind: 'fields',
      rows: [
        [
          {
            kind: 'choice',
            key: 'Type',
            placeholder: '选择类型',
            options: kinds,
            clears: ['Company', 'CompanyID'],
          },
          {
            kind: 'choice',
            key: 'Company',
            idKey: 'CompanyID',
            placeholder: '选择公司',
            // The title and the options both depend on Type. With "TaiTouID" the field offers the
            // letterheads, and with anything else, the empty default included, the companies.
            title: ({ Type }) => (Type === 'TaiTouID' ? '抬头' : '公司'),
            optionsFor: ({ Type }) => (Type === 'TaiTouID' ? letterheads : companies),
          },
        ],
      ],
    },
  ],
};

/**
 * The match mode starts as the word "on" and the other toggle as a boolean, so both ways of
 * writing a toggle pass through these tests.
 */
const defaults = {
  DetailFieldValue: '',
  CompanyName: '',
  VendorID: '',
  Type: '',
  Company: '',
  CompanyID: '',
  Owner: '',
  OwnerID: '',
  onlyself: false,
  leftlike: 'on',
};

/**
 * Gives back the live criteria with the two mocks. It has to wait for a field of a later block,
 * because the drawer's first render holds only its first block.
 */
async function open() {
  const filters = createFilterParams(defaults);
  const apply = jest.fn();
  const close = jest.fn();
  render(
    <DrawerPage value={{ opened: Promise.resolve(), close }}>
      <FilterDrawer drawer={drawer} filters={filters} onApply={apply} />
    </DrawerPage>,
  );
  // The blocks after the first follow it.
  await screen.findByText('选择类型');
  return { live: filters.live, apply, close };
}

/** Turns the wheel of a field to its next option. */
async function turn(field: string, shown: string) {
  // Expects the field to be empty still, since it is found by its placeholder. The options must
  // have arrived before the wheel is moved, hence the wait; closing it afterwards leaves the
  // screen free for the next field.
  fireEvent.press(screen.getByText(field));
  await screen.findByText(shown);
  fireEvent(screen.getByLabelText(field), 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  });
  fireEvent.press(screen.getByLabelText('关闭'));
}

test('a field follows the one that it depends on', async () => {
  const { live } = await open();
  await turn('选择公司', '泰晟');
  expect(live.value).toMatchObject({ Company: '泰晟', CompanyID: '4' });
  // Type lists Company and CompanyID in its clears, so choosing a type empties both in the same
  // edit. A company left over from the other list would otherwise still be searched for.
  await turn('选择类型', '按公司');
  expect(live.value).toMatchObject({ Type: 'CompanyID', Company: '', CompanyID: '' });
});

test('of two members of staff with one name, the one that was ticked is looked for', async () => {
  const { live } = await open();
  fireEvent.press(screen.getByText('选择拥有人'));
  // Both checkboxes carry the same name, so the second is taken by its place. Its id is "8", which
  // is what OwnerID must hold after the confirmation.
  const [, second] = await screen.findAllByRole('checkbox', { name: '张伟' });
  fireEvent.press(second);
  fireEvent.press(screen.getByText('确认'));
  expect(live.value).toMatchObject({ Owner: '张伟', OwnerID: '8' });
});

test('options that could not be had are asked for again by the next tap', async () => {
  kinds.mockClear().mockRejectedValueOnce('服务器异常');
  const { live } = await open();
  await waitFor(() => expect(kinds).toHaveBeenCalled());
  // Lets a timer turn pass, so that the failed request has settled before the tap. The mock fails
  // just once, so a second request gets the two kinds.
  await act(() => new Promise((failed) => setTimeout(failed)));
  await turn('选择类型', '按公司');
  expect(live.value.Type).toBe('CompanyID');
});

test('a date is chosen from the one that stands there now', () => {
  const filters = createFilterParams({ StartBillDate: '', EndBillDate: '2024-03-05' });
  render(<FilterDrawer drawer={{ blocks: [FilterDateSelect] }} filters={filters} onApply={jest.fn()} />);
  // The edit comes after the first render, so the picker must start from the changed day and not
  // from the 2024-03-05 that it was first drawn with.
  act(() => filters.setInfo({ EndBillDate: '2024-02-25' }));
  fireEvent.press(screen.getByText('2024-02-25'));
  if (Platform.OS === 'android') {
    // Android's picker is a native dialog, so the test takes the value it was opened with and
    // hands the same one back. On the other platform the confirm button of the sheet does this.
    // Either way the result shows which day the picker started on.
    const { value, onValueChange } = jest.mocked(DateTimePickerAndroid.open).mock.lastCall![0];
    onValueChange!({} as never, value);
  } else fireEvent.press(screen.getByText('确定'));
  expect(filters.live.value.EndBillDate).toBe('2024-02-25');
});

test('a reset gives every field its default, and later edits leave each other alone', async () => {
  const { live, apply, close } = await open();
  fireEvent.press(screen.getByText('精确'));
  fireEvent.changeText(screen.getByPlaceholderText('请输入型号'), 'LM358');
  fireEvent.press(screen.getByText('重置'));
  // Compares the whole state, so a match mode ticked before the reset must be gone as well as the
  // typed text.
  expect(live.value).toEqual(defaults);
  expect(screen.getByPlaceholderText('请输入型号').props.value).toBe('');
  expect(screen.getByRole('checkbox', { name: '精确' })).not.toBeChecked();

  fireEvent.changeText(screen.getByPlaceholderText('请输入型号'), 'NE555');
  fireEvent.press(screen.getByText('请选择供应商'));
  const [page, params] = jest.mocked(openPage).mock.lastCall!;
  expect([page, params]).toMatchObject(['SelectCus', { type: 'supname', check: '' }]);
  // Plays the part of the selecting page by calling the callback it was given. The row has the
  // number 7 as its id, and the criteria are expected to hold it as the text "7".
  act(() => (params as { select: (rows: object[]) => void }).select([{ id: 7, CompanyName: '华芯' }]));
  fireEvent.press(screen.getByText('仅自己'));
  fireEvent.press(screen.getByText('应用筛选'));
  expect(close).toHaveBeenCalled();
  // Text, party and toggle were edited one after the other. If one edit had started from an
  // outdated state, an earlier one would be missing here.
  const edits = { DetailFieldValue: 'NE555', CompanyName: '华芯', VendorID: '7', onlyself: true };
  expect(apply).toHaveBeenCalledWith({ ...defaults, ...edits });
});

test('a reset holds: the toggles that the phone had kept are off the next time too', async () => {
  const saved = { id: 1, name: 'row', value: '{"onlyself":true}', time: 0 };
  jest.spyOn(savedFilters, 'getByName').mockResolvedValue(saved);
  const update = jest.spyOn(savedFilters, 'update').mockResolvedValue(true);
  // Starts with the toggle on while the defaults have it off, as when a saved state was put over
  // the defaults.
  const filters = createFilterParams(defaults, { ...defaults, onlyself: true });
  render(<FilterDrawer drawer={{ ...drawer, sqliteName: 'row' }} filters={filters} onApply={jest.fn()} />);
  fireEvent.press(screen.getByText('重置'));
  await waitFor(() => expect(update).toHaveBeenCalled());
  // Just the toggle is expected in the saved text, although the criteria also hold a match mode
  // and empty texts.
  expect(JSON.parse(update.mock.lastCall![1].value)).toEqual({ onlyself: false });
});

// Each case lays a few changes over the defaults. Settings that only say how or where to look
// don't count as a filter, whereas a toggle or a text does.
test.each([
  ['the defaults', {}, false],
  ['a match mode alone', { leftlike: false, nolike: true }, false],
  ['another field to search in', { Type: 'TaiTouID' }, false],
  ['a toggle', { onlyself: true }, true],
  ['a text', { DetailFieldValue: 'LM358' }, true],
])('whether a filter is in force with %s', (_, changes, expected) => {
  expect(narrows({ ...defaults, ...changes }, defaults, drawer)).toBe(expected);
});
