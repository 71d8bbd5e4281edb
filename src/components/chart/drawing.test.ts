import type { F2ChartConfig } from './config';
import { drawingOf, without } from './drawing';

const month: F2ChartConfig = {
  type: 'ShuangZhuZhuangZheXianZheDie',
  position: 'name*销售额',
  linePosition: 'name*客户数',
  isNeedType: true,
  legendItems: [
    { name: '利润', fill: 'red' },
    { name: '销售额', fill: 'blue' },
    { name: '客户数', fill: 'gold' },
  ],
};
const months = [
  { name: '01', type: '销售额', 销售额: '30', 客户数: 4 },
  { name: '01', type: '利润', 销售额: 10 },
  { name: '02', type: '销售额', 销售额: 50, 客户数: 6 },
  { name: '02', type: '利润', 销售额: '--' },
];

it('gives each series the colour of its legend item, also when others are hidden', () => {
  const { drawing } = drawingOf(month, months);
  expect(drawing.series).toEqual([
    { name: '销售额', color: 'blue', values: [30, 50] },
    { name: '利润', color: 'red', values: [10, null] },
  ]);
  expect(without(['销售额'], drawing)).toMatchObject({
    series: [{ name: '利润', color: 'red' }],
    line: { name: '客户数', values: [4, 6] },
  });
});

it('draws a series that the legend leaves out, in a colour that nothing else has', () => {
  const legendItems = month.legendItems!.slice(1);
  const { drawing, legend } = drawingOf({ ...month, legendItems }, months);
  expect(legend.map(({ name }) => name)).toEqual(['销售额', '客户数']);
  expect(new Set(drawing.series.map(({ color }) => color)).size).toBe(2);
});

it('keeps people of the same name apart', () => {
  const people = ['王伟', '李娜', '王伟'].flatMap((name, place) => [
    { name, type: '金额', amount: place + 1 },
    { name, type: '利润', amount: 10 * (place + 1) },
  ]);
  const { drawing } = drawingOf({ type: 'ShuangZhuZhuang', position: 'name*amount' }, people);
  expect(drawing.labels).toEqual(['王伟', '李娜', '王伟']);
  expect(drawing.series.map(({ values }) => values)).toEqual([
    [1, 2, 3],
    [10, 20, 30],
  ]);
});
