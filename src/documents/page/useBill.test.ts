import { act, renderHook } from '@testing-library/react-native';
import { $ShowToast } from '@/services/events';
import { post } from '@/services/http';
import { resetTo } from '@/services/navigation';
import { recordsOf } from '@/services/rows';
import { useAnswer } from './useAnswer';
import { readView, useBill } from './useBill';

jest.mock('@/services/http', () => ({ ...jest.requireActual('@/services/http'), post: jest.fn() }));
jest.mock('@/services/events', () => ({ ...jest.requireActual('@/services/events'), $ShowToast: jest.fn() }));
jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  resetTo: jest.fn(),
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

const getDanView = ({ Query }: { Query: { id: unknown } }) => post(`View&id=${Query.id}`, '');
const about = { BillPage: 'RuKu', getDanView, seesAll: false, onRefused: jest.fn() };
const GetFiles = ({ Query }: { Query: { BillID: unknown } }) => post(`files&id=${Query.BillID}`, '');

const open = () =>
  renderHook(
    (opening: { BillID: number }) => {
      const page = useBill({ ...about, opening, BillID: opening.BillID });
      const { id, loads } = page.bill;
      const files = useAnswer(GetFiles, recordsOf, { BillPage: 'RuKu', BillID: id, reading: loads });
      return { ...page, files: files.content };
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
  await reply('files&id=1', { rows: [{ FileName: '1.pdf' }] });
  expect(result.current).toMatchObject({ bill: { id: 2, head: { PENO: 'RK2' } }, files: undefined });

  await act(async () => result.current.goTo('ViewDown'));
  await reply('ViewDown', bill(3));
  await reply('isView', allowed);
  await reply('files&id=2', { rows: [{ FileName: '2.pdf' }] });
  await reply('files&id=3', { rows: [{ FileName: '3.pdf' }] });
  expect(result.current).toMatchObject({
    bill: { id: 3, head: { PENO: 'RK3' } },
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
  expect(result.current.bill).toMatchObject({ id: 1, head: { PENO: 'RK1' } });
});

test('an expired session is neither the end of the order nor an empty list', async () => {
  const { result } = open();
  await reply('isView', allowed);
  await reply('files&id=1', { isLogin: 'false' });
  expect(result.current.files).toBeUndefined();
  await act(async () => result.current.goTo('ViewDown'));
  await reply('ViewDown', { isLogin: 'false' });
  expect($ShowToast).toHaveBeenLastCalledWith({ type: 'error', text: '加载失败，请重试' });
  expect(resetTo).toHaveBeenCalledTimes(2);
});

test('nothing is asked about a document that the user may not see', async () => {
  open();
  await reply('isView', { isLogin: 'false' });
  expect(about.onRefused).toHaveBeenCalled();
  expect(waiting).toEqual([]);
});
