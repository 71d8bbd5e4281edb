import { act, renderHook } from '@testing-library/react-native';
import { AppEvents } from '@/services/events';
import { usePages } from './usePages';

type Row = Record<string, unknown>;

const replyOf = (...rows: Row[]) => ({ total: 41, rows });

/** A list whose server answers when told to. */
function open() {
  const answers: { resolve: (reply: unknown) => void; reject: (reason: unknown) => void }[] = [];
  const asked: number[] = [];
  const ask = (page: number) => {
    asked.push(page);
    return new Promise((resolve, reject) => answers.push({ resolve, reject }));
  };
  const { result, rerender } = renderHook(
    ({ request }: { request: typeof ask }) => usePages(request, { changes: ['Notice'] }),
    {
      initialProps: { request: (page) => ask(page) },
    },
  );
  return {
    pages: result,
    answers,
    asked,
    load: (pageindex: number) => act(async () => void result.current.setCurrentPage(pageindex)),
    search: () => rerender({ request: (page) => ask(page) }),
  };
}

test('a late page never takes the place of one that was asked for after it', async () => {
  const { pages, answers, load } = open();
  await load(2);
  await load(3);
  await act(async () => answers[1].resolve(replyOf({ page: 3 })));
  await act(async () => answers[0].resolve(replyOf({ page: 2 })));
  expect(pages.current).toMatchObject({ rows: [{ page: 3 }], total: 41, judgedEmpty: false });
});

test('a page that has emptied leads back to the first', async () => {
  const { pages, answers, load } = open();
  await load(3);
  await act(async () => answers[0].resolve(replyOf()));
  await act(async () => answers[1].resolve(replyOf({ page: 1 })));
  expect(pages.current).toMatchObject({ currentPage: 1, rows: [{ page: 1 }], judgedEmpty: false });
});

test('an edit reads the page in front anew, and a new entry leads to the first', async () => {
  const { pages, answers, load } = open();
  await load(2);
  const answer = (place: number, ...rows: Row[]) =>
    act(async () => answers[place].resolve({ total: 41 + place, rows }));
  await act(async () => answers[0].resolve(replyOf({ page: 2 })));
  await act(async () => AppEvents.emit('Written', 'Notice'));
  await act(async () => answers[1].resolve(replyOf({ page: 2, edited: true })));
  expect(pages.current).toMatchObject({ currentPage: 2, rows: [{ edited: true }] });
  // A colleague has added one meanwhile.
  await act(async () => AppEvents.emit('Written', 'Notice'));
  await answer(2, { page: 2, edited: 'again' });
  expect(pages.current).toMatchObject({ currentPage: 2, rows: [{ edited: 'again' }] });
  await act(async () => AppEvents.emit('Created', 'Notice'));
  await answer(3, { page: 2 });
  await answer(4, { page: 1, isNew: true });
  expect(pages.current).toMatchObject({ currentPage: 1, rows: [{ isNew: true }] });
  await act(async () => AppEvents.emit('Written', 'Notice'));
  await answer(5, { page: 1, edited: true });
  expect(pages.current).toMatchObject({ currentPage: 1, rows: [{ edited: true }] });
});

test('a pull while a new entry is looked for stays on its page', async () => {
  const { pages, answers, asked, load } = open();
  await load(3);
  await act(async () => answers[0].resolve(replyOf({ page: 3 })));
  await act(async () => AppEvents.emit('Created', 'Notice'));
  await act(async () => void pages.current.reload());
  await act(async () => answers[1].resolve({ total: 42, rows: [{ page: 3 }] }));
  await act(async () => answers[2].resolve({ total: 42, rows: [{ page: 3, pulled: true }] }));
  expect(pages.current).toMatchObject({ currentPage: 3, rows: [{ pulled: true }] });
  // The search ends on the first page, after the pull has gone past it.
  await act(async () => answers[3].resolve({ total: 42, rows: [{ page: 1 }] }));
  await act(async () => void pages.current.reload());
  expect(asked).toEqual([3, 3, 3, 1, 3]);
});

test('a page that cannot be loaded leaves the one that is shown, another search does not', async () => {
  const { pages, answers, load, search } = open();
  await load(1);
  await act(async () => answers[0].resolve(replyOf({ page: 1 })));
  await load(2);
  expect(pages.current.currentPage).toBe(2);
  await act(async () => answers[1].reject('服务器异常'));
  expect(pages.current).toMatchObject({ currentPage: 1, rows: [{ page: 1 }] });
  search();
  await load(1);
  await act(async () => answers[2].resolve('<html>'));
  expect(pages.current).toMatchObject({ rows: [], judgedEmpty: false, retry: expect.any(Function) });
});

test('a total of 0 without rows is an empty list', async () => {
  const { pages, answers, load } = open();
  await load(1);
  await act(async () => answers[0].resolve({ total: 0 }));
  expect(pages.current).toMatchObject({ rows: [], judgedEmpty: true, retry: undefined });
});
