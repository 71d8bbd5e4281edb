import {
  monthly,
  quarterly,
  yearly,
  type KpiRiskItem,
  type PeriodChart,
  type Rating,
  type RowsOf,
} from './rating';
import { chartColors } from '../chart/config';

/** Examples: no server tells ratings yet. */

const scores = {
  分数: [94.4, 92.2, 93.1, 90.5, 88.7, 89.9, 87.3, 85.6],
  名次: [4, 6, 5, 8, 11, 9, 12, 15],
};
const oneYear = {
  分数: [...scores.分数, 86.1, 84.9, 83.2, 84],
  名次: [...scores.名次, 14, 16, 18, 17],
};

export const score = { currentScore: 94.4, lastScore: 92.2, scoreRank: 4, scoreTotal: 100 };
export const quartersAndYears = {
  按季度: { bars: '分数', line: '名次', rows: quarterly(scores) },
  按年: { bars: '分数', line: '名次', rows: yearly(scores) },
};
export const months = { 按月: { bars: '分数', line: '名次', rows: monthly(oneYear) } };

const amounts = [86, 92, 78, 71, 69, 83, 64, 58, 61, 55, 52];
export const orders = [42, 45, 38, 36, 33, 40, 31, 28, 30, 27, 25];
const profits = [12, 14, 11, 9, 10, 12, 8, 7, 9, 8, 7, 6];

const many = (figures: readonly number[], times: number) => figures.map((figure) => times * figure);

/** Amounts, and over them how many documents they come from. A longer period has so many times as much. */
export const amountsAndCounts = (
  title: string,
  bars: string,
  line: string,
  rows: RowsOf,
  times = 1,
): PeriodChart => ({
  title,
  bars,
  line,
  rows: rows({ [bars]: many(amounts, times), [line]: many(orders, times) }),
});

export const profitsOf = (trade: string, rows: RowsOf, times = 1): PeriodChart => ({
  title: `${trade}利润`,
  bars: '利润',
  fill: chartColors.yellow,
  rows: rows({ 利润: many(profits, times) }),
});

export const salesAxes = [
  '销售金额',
  '销售利润',
  '询价条数',
  '退货金额',
  '逾期汇款金额',
  '逾期汇款金额占比率',
];
export const salesFigures = [
  '销售金额',
  '销售金额占比',
  '销售金额增长',
  '销售利润',
  '销售利润占比',
  '销售利润增长',
  '询价条数',
  '询价转化率',
  '退货金额',
  '退货金额占比',
  '逾期汇款金额',
  '逾期汇款金额占比',
];
export const purchaseFigures = [
  '采购金额',
  '采购金额占比',
  '采购金额增长',
  '采购利润',
  '采购利润占比',
  '采购利润增长',
  '报价条数',
  '报价转化率',
];

/** What was found in the last three months, by title. */
export const findings = (entries: Record<string, string>, atRisk: readonly string[] = []): KpiRiskItem[] =>
  Object.entries(entries).map(([title, found]) => ({
    title,
    sbuTitle: `最近三个月内${found}`,
    status: !atRisk.includes(title),
  }));

export const growthOf = (trade: string): Rating['growth'] =>
  ['环比增长', '同比增长'].flatMap((comparison) => [
    [`最近三个月 ${trade}金额`, '5', `元 ${comparison}`, '5.21%'],
    [`最近三个月 ${trade}利润增长`, '5', `元 ${comparison}`, '5.21%'],
    [`最近三个月 ${trade}单数增长`, '5', `条 ${comparison}`, '20.66%'],
  ]);
export const remark = '营业收入及利润持续增长';

export const radarOf = (user: string, items: readonly string[], reached = [96, 88, 74, 62, 81, 70]) =>
  items.map((item, place) => ({ item, user, score: reached[place] }));

/** The figures that make the score; some have targets. */
export function measuresOf(
  names: readonly string[],
  { value = '80%', targets }: { value?: string; targets?: readonly unknown[] } = {},
): Rating['measures'] {
  return {
    columns: [
      { name: '指标', key: 'name' },
      { name: '数值', key: 'value' },
      ...(targets ? [{ name: '目标', key: 'target' }] : []),
      { name: '打分', key: 'points' },
    ],
    rows: names.map((name, place) => ({ name, value, target: targets?.[place], points: '+5' })),
  };
}
