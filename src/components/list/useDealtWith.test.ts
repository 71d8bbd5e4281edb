import { act, renderHook } from '@testing-library/react-native';
import { AppEvents } from '@/services/events';
import { useDealtWith } from './useDealtWith';
import { usePages } from './usePages';

test('a row leaves its list at the tap, and is back if the server still lists it', async () => {
  let listed = [{ BillID: 1 }, { BillID: 2 }];
  const request = async () => ({ total: listed.length, rows: listed.map((row) => ({ ...row })) });
  const { result } = renderHook(() => useDealtWith(usePages(request, { changes: ['goods'] })));
  const shown = () => result.current[0].rows.map(({ BillID }) => BillID);
  await act(async () => result.current[0].showFirst());

  let answer = (_: boolean) => {};
  const deal = (BillID: number) =>
    act(async () => void result.current[1](BillID, () => new Promise((end) => (answer = end))));
  const read = () => act(async () => AppEvents.emit('Written', 'goods'));

  await deal(1);
  expect(shown()).toEqual([2]);
  await act(async () => answer(false));
  expect(shown()).toEqual([1, 2]);

  await deal(1);
  await act(async () => answer(true));
  expect(shown()).toEqual([2]);
  await read();
  expect(shown()).toEqual([1, 2]);

  listed = [{ BillID: 2 }];
  await read();
  expect(shown()).toEqual([2]);
});
