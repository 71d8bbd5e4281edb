import { useRoute } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { ask } from '@/services/ask';
import { $ShowToast } from '@/services/events';
import { post } from '@/services/http';
import { recordsOf } from '@/services/rows';
import { useAnswer } from './useAnswer';
import { readView, useBill } from './useBill';

jest.mock('@/platform/painted', () => ({ painted: async () => undefined }));
jest.mock('@/services/http', () => ({ ...jest.requireActual('@/services/http'), post: jest.fn() }));
jest.mock('@/services/events', () => ({ ...jest.requireActual('@/services/events'), $ShowToast: jest.fn() }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: jest.fn(),
  useNavigation: () => ({ setParams: jest.fn() }),
  useIsFocused: () => true,
}));

const lines = { rows: [{ id: 1, UPIncludeTax: 5 }] };

test.each([
  [{ Types: '2', CompanyName: '甲', CompanyName2: '乙', Tax: 13 }, '乙', 5],
  [{ Types: '1', CompanyName: '甲', CompanyName2: '乙', Tax: '13' }, '甲', 5],
  [{ CompanyName: '甲', Tax: '0' }, '甲', '--'],
  [{ CompanyName: '甲', Tax: '' }, '甲', '--'],
  [{ CompanyName: '甲' }, '甲', '--'],
])('a view of %j is from %s and costs %s with tax', (head, company, price) => {
  const view = readView([head, lines]);
  expect([view?.head.CompanyName, view?.lines[0].UPIncludeTax]).toEqual([company, price]);
});

test('a party has no lines; a page of text and the end of the order are no document', () => {
  expect(readView({ BillID: 3 })).toEqual({ head: { BillID: 3 }, lines: [] });
  expect([readView('<html>'), readView([{}, { rows: [] }]), readView(null)]).toEqual([null, null, null]);
});

/** Replies that wait until the test gives them, by a part of the path. */
let waiting: { path: string; reply: (value: unknown) => void }[];
const reply = (path: string, value: unknown) =>
  act(async () => {
    const [request] = waiting.splice(
      waiting.findIndex((one) => one.path.includes(path)),
      1,
    );
    request.reply(value);
  });

const GetFiles = ({ BillID }: { BillID: string | number }) =>
  ask('files', { query: { id: BillID } }).then(recordsOf);
const onRefused = jest.fn();
const view = (id: string | number) => ask('View', { query: { id } });

const open = () =>
  renderHook(
    (opening: { BillID: number }) => {
      jest.mocked(useRoute).mockReturnValue({ params: opening } as never);
      const bill = useBill({ BillPage: 'RuKu', view, onRefused });
      const files = useAnswer(GetFiles, { ...bill, BillID: bill.id });
      return { ...bill, files: files.content };
    },
    { initialProps: { BillID: 1 } },
  );

const allowed = { isLogin: 'true' };
const bill = (BillID: number) => [{ BillID, PENO: `RK${BillID}` }, { rows: [] }];

beforeEach(() => {
  waiting = [];
  jest
    .mocked(post)
    .mockReset()
    .mockImplementation((path) => new Promise((reply) => waiting.push({ path, reply })) as never);
});

test('replies for a document that the user has left change nothing', async () => {
  const { result, rerender } = open();
  await reply('isView', allowed);
  rerender({ BillID: 2 });
  await reply('isView', allowed);
  await reply('View&id=2', bill(2));
  await reply('View&id=1', bill(1));
  expect(result.current).toMatchObject({ id: 2, head: { PENO: 'RK2' }, files: undefined });

  await act(async () => result.current.goTo('ViewDown'));
  await reply('ViewDown', bill(3));
  await reply('isView', allowed);
  await reply('files&id=2', { rows: [{ FileName: '2.pdf' }] });
  await reply('files&id=3', { rows: [{ FileName: '3.pdf' }] });
  expect(result.current).toMatchObject({
    id: 3,
    head: { PENO: 'RK3' },
    files: [{ FileName: '3.pdf' }],
  });
});

test('the end of the order leaves the document alone, and what it still waits for', async () => {
  const { result } = open();
  await reply('isView', allowed);
  await act(async () => result.current.goTo('ViewUp'));
  await reply('ViewUp', [{}, { rows: [] }]);
  expect($ShowToast).toHaveBeenCalledWith({ type: 'error', text: '单据已到头了.' });
  await reply('View&id=1', bill(1));
  expect(result.current).toMatchObject({ id: 1, head: { PENO: 'RK1' } });
});

test('a late reply for the document before takes nothing from its neighbour', async () => {
  const { result } = open();
  await reply('isView', allowed);
  await act(async () => result.current.goTo('ViewDown'));
  await reply('ViewDown', bill(2));
  await reply('isView', allowed);
  await reply('files&id=2', { rows: [{ FileName: '2.pdf' }] });
  await reply('View&id=1', bill(1));
  expect(result.current).toMatchObject({ id: 2, files: [{ FileName: '2.pdf' }] });
});

test('eight taps move eight documents, and only the last one is shown', async () => {
  const { result } = open();
  await reply('isView', allowed);
  await reply('View&id=1', bill(1));
  await act(async () => {
    for (let tap = 0; tap < 5; tap++) result.current.goTo('ViewDown');
  });
  for (const id of [2, 3, 4]) await reply('ViewDown', bill(id));
  expect(result.current.id).toBe(1);
  await act(async () => {
    for (let tap = 0; tap < 3; tap++) result.current.goTo('ViewDown');
  });
  for (const id of [5, 6, 7, 8, 9]) await reply('ViewDown', bill(id));
  await reply('isView', allowed);
  expect(result.current).toMatchObject({ id: 9, head: { PENO: 'RK9' } });
});

test('a neighbour that the user may not see is not shown, and leads to the one behind it', async () => {
  const { result } = open();
  await reply('isView', allowed);
  await reply('View&id=1', bill(1));
  await act(async () => result.current.goTo('ViewDown'));
  await reply('ViewDown', bill(2));
  await reply('isView', { isLogin: 'false' });
  expect($ShowToast).toHaveBeenLastCalledWith({ type: 'error', text: '无权限。' });
  expect(result.current).toMatchObject({ id: 1, head: { PENO: 'RK1' } });

  await act(async () => result.current.goTo('ViewDown'));
  await reply('ViewDown&id=2', bill(3));
  await reply('isView', allowed);
  expect(result.current).toMatchObject({ id: 3, head: { PENO: 'RK3' } });

  // Two taps at once have passed over the fourth, which may be seen.
  await act(async () => ['ViewDown', 'ViewDown'].forEach((step) => result.current.goTo(step as 'ViewDown')));
  for (const id of [4, 5]) await reply('ViewDown', bill(id));
  await reply('isView', { isLogin: 'false' });
  await act(async () => result.current.goTo('ViewDown'));
  await reply('ViewDown&id=3', bill(4));
  await reply('isView', allowed);
  expect(result.current).toMatchObject({ id: 4, head: { PENO: 'RK4' } });
});

test('an expired session is neither the end of the order nor an empty list', async () => {
  const { result } = open();
  await reply('isView', allowed);
  await reply('files&id=1', { isLogin: 'false' });
  expect(result.current.files).toBeUndefined();
  jest.mocked($ShowToast).mockClear();
  await act(async () => result.current.goTo('ViewDown'));
  await reply('ViewDown', { isLogin: 'false' });
  expect($ShowToast).not.toHaveBeenCalled();
});

test('nothing is asked about a document that the user may not see', async () => {
  open();
  await reply('isView', { isLogin: 'false' });
  expect(onRefused).toHaveBeenCalled();
  expect(waiting).toEqual([]);
});
