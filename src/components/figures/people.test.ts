import { amountsOfPeople, figureOfPeople, newAndOld } from './people';

const rows = Array.from({ length: 7 }, (_, place) => ({
  Name: `业务员${place}`,
  RMBAmount: place === 0 ? 0 : '',
  RMBPayAmount: 100,
  RMBTotalProfit: '30',
  Count: 2,
}));

test('charts six people with two bars each, and lists all', () => {
  const { chartRows, table } = amountsOfPeople('业务员', '');
  const charted = chartRows!(rows);
  expect(charted).toHaveLength(12);
  // A figure of 0 is no missing one.
  expect(charted.slice(0, 3).map(({ type, 金额 }) => [type, 金额])).toEqual([
    ['金额', 0],
    ['利润', 30],
    ['金额', 100],
  ]);
  expect(table!.rows!(rows)).toHaveLength(7);
  expect(
    figureOfPeople('业务员', '利润', '').chartRows!([{ Name: '甲', RMBTotalProfit: 5, Count: 1 }]),
  ).toEqual([{ 业务员: '甲', 利润: 5, 单数: 1 }]);
});

test.each([
  [
    [{ NewRMBAmount: '1' }, { OldRMBAmount: '2' }],
    [33.33, 66.67],
  ],
  [[{ NewRMBAmount: '0.00' }, { OldRMBAmount: '0.00' }], []],
  [[{ NewRMBProfit: '-5' }, { OldRMBProfit: '20' }], []],
  [[], []],
])('shares out %j', (reply, shares) => {
  expect(newAndOld.chartRows!(reply).map(({ number }) => number)).toEqual(shares);
});
