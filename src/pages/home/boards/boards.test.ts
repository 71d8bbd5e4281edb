import { weeksOf } from '../cube/charts';
import { boardChart, monthBoards } from './monthBoards';

const sales = boardChart(monthBoards[0], 'admin');

test('a month whose second row is missing leaves the others their figures', () => {
  const rows = [
    { name: '2024-04', type: '销售额(万元)', '销售额(万元)': 5, 客户数: 2 },
    { name: '2024-05', type: '销售额(万元)', '销售额(万元)': 7, 客户数: 3 },
    { name: '2024-05', type: '销售利润(万元)', '销售额(万元)': 1 },
  ];
  expect(sales.table!.rows!(rows)).toEqual([
    { 月份: '2024-04', '销售额(万元)': 5, 客户数: 2 },
    { 月份: '2024-05', '销售额(万元)': 7, '销售利润(万元)': 1, 客户数: 3 },
  ]);
  expect(sales.chartRows!(rows).map(({ name }) => name)).toEqual(['04', '05', '05']);
});

test('only managers see the profit', () => {
  const seenBy = (role: string) => {
    const { chart, chartRows } = boardChart(monthBoards[0], role);
    const rows = chartRows!([{ type: '销售额(万元)' }, { type: '销售利润(万元)' }]);
    return [chart.legendItems!.map(({ name }) => name), rows.length];
  };
  expect(seenBy('bus')).toEqual([['销售额(万元)', '客户数'], 1]);
  expect(seenBy('admin')).toEqual([['销售利润(万元)', '销售额(万元)', '客户数'], 2]);
});

test('weeks begin on Monday, also when no Sunday is told', () => {
  const days = ['星期五', '星期六', '星期一', '星期五', '星期六'].map((weekday, place) => ({
    weekday,
    type: '销售额(万元)',
    '销售额(万元)': place,
  }));
  const profits = days.map((day) => ({ ...day, type: '销售利润(万元)' }));
  expect(weeksOf([...days, ...profits])).toEqual([
    { 星期五: 0, 星期六: 1 },
    { 星期一: 2, 星期五: 3, 星期六: 4 },
  ]);
});
