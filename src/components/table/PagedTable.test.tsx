/*
 * Mounts the paged table on the real paging hook, with `answer` standing in for the server. A
 * press goes from the button through the hook to `request`, and the tests read the rows that come
 * back or the calls that were made.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { usePages } from '../list/usePages';
import { createTableColumn, linkCell, PagedTable, withOwnColumns } from './';
import type { TableRow } from './';

jest.mock('@/components/ui/Icon', () => ({ Icon: () => null }));

const column = (name: string, key: string) => ({ name, key, show: true, fixed: false, width: 100 });
const answer = jest.fn();
const request = async (page: number) => {
  const rows = await answer(page);
  return { total: '45', rows };
};
const reply = jest.fn();

/**
 * Both lists have a column with the key 操作. The own one wins, and the server's title for it must
 * not appear.
 */
const columns = createTableColumn(
  withOwnColumns([column('操作', '操作')], [column('旧操作', '操作'), column('数量', 'Qty')]),
  { 操作: linkCell('回复', reply) },
);
const Paged = () => <PagedTable pages={usePages<TableRow>(request, { changes: [] })} columns={columns} />;

async function press(text: string) {
  const found = await screen.findByText(text);
  // The asynchronous `act` lets the answer arrive and be drawn, because the `getByText` that
  // follows a press doesn't wait.
  await act(async () => fireEvent.press(found));
}

test('pages are turned by their buttons, and asked for again after a failure', async () => {
  // The first call fails and brings up the retry button. Later calls put the page number into the
  // row, so page 3 shows 300.
  answer
    .mockRejectedValueOnce(new Error('down'))
    .mockImplementation(async (page) => [{ id: page, Qty: `${page}00` }]);
  render(<Paged />);
  await press('点击重试');
  screen.getByText('100');
  await press('3');
  screen.getByText('300');
  // Page 1 is asked for twice: the failed call and its retry.
  expect(answer.mock.calls).toEqual([[1], [1], [3]]);
});

test('a column of our own stands first, whatever the server sends under its key', async () => {
  answer.mockResolvedValue([{ id: 7 }]);
  render(<Paged />);
  await press('回复');
  expect(reply).toHaveBeenCalledWith({ id: 7 });
  expect(screen.queryByText('旧操作')).toBeNull();
});
