/*
 * Pins down how periods are named and dated, and how the course of one or two metrics is laid out
 * for the chart. The period cases run on a frozen clock, the course cases on a mocked ask, so
 * neither depends on the day or a server.
 */
import { ask } from '@/services/ask';
import { GetWeeklyDate, periods } from './periods';
import { requestCourse } from './requests';
import { toggled } from './TrendMetricPicker';

jest.mock('@/services/ask', () => ({ ask: jest.fn() }));

const [week, month, quarter] = periods;

describe('a period', () => {
  afterEach(() => jest.useRealTimers());

  // Each row holds today, the period, how many periods to go back, and the expected Name and Date.
  // One month back from 03-31 must end on 02-29, as February has no 31st.
  it.each([
    ['2024-03-13', week, 0, '第11周(03/11 至 03/17)', '2024-03-13'],
    ['2024-03-13', week, 1, '第10周(03/04 至 03/10)', '2024-03-06'],
    ['2024-03-31', month, 1, '2024/02报', '2024-02-29'],
    ['2024-05-31', quarter, 1, '2024第1季度', '2024-02-29'],
    ['2025-12-30', week, 0, '第01周(12/29 至 01/04)', '2025-12-30'],
  ])('seen from %s: %#', (today, period, back, Name, Date) => {
    // The parameter Date hides the built-in one here, hence globalThis. Noon without a zone is
    // local time, well clear of midnight.
    jest.useFakeTimers({ now: new globalThis.Date(`${today}T12:00:00`) });
    expect(GetWeeklyDate(period, back)).toEqual({ Name, Date });
  });
});

describe('the course of two metrics', () => {
  const sales = { name: '销售额', key: 'ChuHuoDan', weight: 3 };
  const profit = { name: '利润', key: 'RMBTotalProfit', weight: 3 };
  const orders = { name: '订单数', key: 'Orders', weight: 2 };
  const call = { Page: 'sale', Action: 'Week' } as const;

  // Orders has no value for 04, which leaves a gap in the second scale below.
  beforeEach(() =>
    jest.mocked(ask).mockImplementation(async (path) =>
      path.endsWith('Orders')
        ? [{ name: '05', type: '订单数', value: 7 }]
        : [
            { name: '04', type: '金额', value: 100 },
            { name: '05', type: '金额', value: 200 },
          ],
    ),
  );

  it('has one scale where they weigh the same', async () => {
    const { chart, rows } = await requestCourse([sales, profit], call);
    expect(chart.position2).toBeUndefined();
    expect(rows.map(({ name, type, value }) => [name, type, value])).toEqual([
      ['04', '销售额', 100],
      ['05', '销售额', 200],
      ['04', '利润', 100],
      ['05', '利润', 200],
    ]);
  });

  it('has a scale for each where they do not', async () => {
    const { chart, rows } = await requestCourse([sales, orders], call);
    expect(chart).toMatchObject({ position: 'name*value', position2: 'name*other' });
    expect(rows.map(({ name, value, other }) => [name, value, other])).toEqual([
      ['04', 100, undefined],
      ['05', 200, 7],
    ]);
  });

  it('always shows one or two', () => {
    expect(toggled([sales], sales)).toEqual([sales]);
    // A third metric pushes out the one chosen first.
    expect(toggled([sales, profit], orders)).toEqual([profit, orders]);
  });
});
