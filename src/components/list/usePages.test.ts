import { act, renderHook } from '@testing-library/react-native';
import { usePages } from './usePages';

type Row = Record<string, unknown>;

const replyOf = (...rows: Row[]) => ({ total: 41, rows });

/** A list whose server answers when told to. */
function open(options?: { keepsRows: boolean }) {
  const answers: { resolve: (reply: unknown) => void; reject: (reason: unknown) => void }[] = [];
  const request = () => new Promise((resolve, reject) => answers.push({ resolve, reject }));
  const { result } = renderHook(() => usePages(request, options));
  return {
    pages: result,
    answers,
    load: (pageindex: number) => act(async () => void result.current.load({ pageindex })),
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
  const { pages, answers } = open();
  await act(async () => pages.current.setCurrentPage(3));
  await act(async () => answers[0].resolve(replyOf()));
  await act(async () => answers[1].resolve(replyOf({ page: 1 })));
  expect(pages.current).toMatchObject({ currentPage: 1, rows: [{ page: 1 }], judgedEmpty: false });
});

test.each([
  ['empties a list', false, [], true],
  ['leaves a list that keeps its rows', true, [{ page: 1 }], false],
])('a failure %s', async (_, keepsRows, rows, judgedEmpty) => {
  const { pages, answers, load } = open({ keepsRows });
  await load(1);
  await act(async () => answers[0].resolve(replyOf({ page: 1 })));
  await load(1);
  await act(async () => answers[1].reject('服务器异常'));
  expect(pages.current).toMatchObject({ rows, judgedEmpty });
  await load(1);
  await act(async () => answers[2].resolve('<html>'));
  expect(pages.current).toMatchObject({ rows, judgedEmpty, failed: true });
});
