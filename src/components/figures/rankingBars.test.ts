import { createDoubleLineChart, createSingleLineChart } from './rankingBars';

it('measures bars by the largest, and leaves each room for its figure', () => {
  const rows = [100, 50, 10, 0, -30].map((amount) => ({ amount }));
  expect(createSingleLineChart(rows).map(({ row, width }) => [row.amount, width])).toEqual([
    [100, 100],
    [50, 50],
    [-30, 30],
    [10, 16],
    [0, 8],
  ]);
  expect(rows[2].amount).toBe(10);
  expect(createSingleLineChart([{ amount: 0 }])[0].width).toBe(8);
});

it('draws a profit as its share of the amount above it', () => {
  const rows = [
    [200, 50],
    [100, 80],
    [20, 1],
    [0, 5],
  ].map(([amount, profit]) => ({ amount, profit }));
  expect(
    createDoubleLineChart(rows).map(({ row, width, profitWidth }) => [row.amount, width, profitWidth]),
  ).toEqual([
    [100, 50, 40],
    [200, 100, 25],
    [0, 16, 16],
    [20, 16, 16],
  ]);
  expect(createDoubleLineChart([{ amount: 0, profit: 0 }])[0]).toMatchObject({ width: 16, profitWidth: 16 });
});
