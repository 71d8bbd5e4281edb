import { ask } from '@/services/ask';
import suppliers from './suppliers';

jest.mock('@/services/ask', () => ({ ...jest.requireActual('@/services/ask'), ask: jest.fn() }));
const asked = jest.mocked(ask);

const year = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];
const flat = Array(12).fill(0);
const page = { total: 41, rows: [{ BillID: 12 }, { BillID: 'A 7' }] };

beforeEach(() => asked.mockReset());

test.each([
  ['known', async () => ({ 12: year }), [year, flat]],
  ['failing, as they were', async () => Promise.reject(new Error('timeout')), [year, flat]],
  ['gone', async () => ({}), [flat, flat]],
])('a page shows with its curves, %s', async (_, answer, curves) => {
  asked.mockImplementation(answer);
  const { total, rows } = await suppliers.withCurves(page);
  expect(total).toBe(41);
  expect(rows!.map(({ datasets }) => datasets)).toEqual(curves);
  expect(asked).toHaveBeenCalledWith('sup/sup_data.ashx?action=Line_RMBAmount', {
    query: { BillID: '12,A 7' },
  });
});

test.each([[{ total: 0, rows: [] }], [{}]])('%j needs no curves', async (empty) => {
  expect(await suppliers.withCurves(empty)).toBe(empty);
  expect(asked).not.toHaveBeenCalled();
});
