import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ComponentProps, ReactElement } from 'react';
import { ask, change } from '@/services/ask';
import { openPage } from '@/services/navigation';
import { setItem_Ls } from '@/services/storage';
import type { StockForm } from '../layout/StockForm';
import { useCardFields, type CardFields } from './useCardFields';

jest.mock('@/services/navigation');
jest.mock('@/services/ask', () => ({
  ...jest.requireActual('@/services/ask'),
  ask: jest.fn(),
  change: jest.fn(),
}));
jest.mock('../layout/StockForm');

const settings: CardFields = {
  BillPage: 'Stock',
  fields: [{ name: '品牌:', key: 'Brand' }],
  storage: 'copy',
  restored: 'former',
  hidden: ['型号'],
  keys: { 批号: 'DC' },
};
const row = (DetailField_text: string, DetailField: string, Sort: string, isselect = '1') => ({
  ...{ id: Sort, DetailField, DetailField_text, isselect, Sort },
});

/** What the page is opened with on which the user chooses. */
function choose(card: ReturnType<typeof useCardFields>) {
  card.choose();
  const { component } = jest.mocked(openPage).mock.lastCall![1] as unknown as {
    component: () => ReactElement<ComponentProps<typeof StockForm>>;
  };
  return component().props;
}

test('the cards show what the server keeps, and it keeps what the user chooses', async () => {
  await setItem_Ls('copy', [{ name: '封装', key: 'Pack' }]);
  let answer = (_: object) => {};
  jest.mocked(ask).mockReturnValueOnce(new Promise<object>((resolve) => (answer = resolve)));
  const { result } = renderHook(() => useCardFields(settings));
  expect(result.current.fields).toBe(settings.fields);
  await waitFor(() => expect(result.current.fields).toEqual([{ name: '封装', key: 'Pack' }]));

  const rows = [row('库存量', 'StockQty', '10'), row('批号', 'Dc', '9'), row('型号', 'PartNo', '1')];
  await act(async () => answer({ rows: [...rows, row('仓库', 'WareHouse', '11', '')] }));
  expect(result.current.fields).toEqual([
    { name: '批号', key: 'DC' },
    { name: '库存量', key: 'StockQty' },
  ]);

  const { formArr = [], saveDsl } = choose(result.current);
  await act(async () => {
    jest.mocked(change).mockResolvedValueOnce({});
    await saveDsl?.(formArr.map((entry) => ({ ...entry, show: entry.name === '批号' })));
  });
  const { body } = jest.mocked(change).mock.lastCall![1]!;
  expect(JSON.parse(String((body as FormData).get('DetailData')))).toEqual([
    row('型号', 'PartNo', '1', ''),
    { ...row('批号', 'DC', '2'), id: '9' },
    { ...row('库存量', 'StockQty', '3', ''), id: '10' },
    { ...row('仓库', 'WareHouse', '4', ''), id: '11' },
  ]);
  expect(result.current.fields).toEqual([{ name: '批号', key: 'DC' }]);
});

test('as long as the server’s fields can’t be read, no others can be saved over them', async () => {
  jest.mocked(ask).mockRejectedValueOnce(new Error('down'));
  const { result } = renderHook(() => useCardFields(settings));
  await act(async () => undefined);
  const { formArr, load } = choose(result.current);
  expect(formArr).toBeUndefined();
  jest.mocked(ask).mockResolvedValueOnce({ rows: [row('仓库', 'WareHouse', '1')] });
  expect(await load!()).toMatchObject([{ name: '仓库', key: 'WareHouse', id: '1' }]);
});
