/*
 * Defines two charts together with the tables beneath them, both made from the same rows.
 * salesByDay borrows its chart from the first month board and folds the days into weeks for its
 * table. salespeople sends each row through amountAndCount, for the chart and for the table alike.
 */
import { chartColors } from '@/components/chart/config';
import type { ChartDefinition } from '@/components/figures/ChartBlock';
import type { FigureRow } from '@/components/figures/figureRows';
import { numberOf } from '@/services/format';
import { boardChart, monthBoards, rowsFor } from '../boards/monthBoards';

const weekdays = ['星期一', '星期二', '星期三', '星期四', '星期五', '星期六', '星期日'];

/** A row for each week, which begins on Monday, or with a weekday that is there already. */
export function weeksOf(days: readonly FigureRow[]): FigureRow[] {
  // The days must come in order, as only the last week is ever filled. 星期三, 星期四, 星期一 give two
  // rows: the first with Wednesday and Thursday, the second with Monday.
  const weeks: Record<string, unknown>[] = [];
  for (const { weekday, type, '销售额(万元)': amount } of days) {
    // A profit row repeats the weekday of its sales row, and letting it through would start a new
    // week.
    if (type === '销售利润(万元)') continue;
    const day = String(weekday);
    const week = weeks.at(-1);
    if (week && day !== weekdays[0] && !(day in week)) week[day] = amount;
    else weeks.push({ [day]: amount });
  }
  return weeks;
}

/** Sales day by day, as the sales board shows them month by month. */
export const salesByDay = (role: string): ChartDefinition => ({
  chart: { ...boardChart(monthBoards[0], role).chart, axis: true },
  chartRows: rowsFor(monthBoards[0], role),
  table: { columns: weekdays.map((name) => ({ name, key: name, flex: 1 })), rows: weeksOf },
  height: 240,
});

const amountAndCount = ({ Name, RMBAmount, RMBTotalProfit, Count }: FigureRow) => ({
  name: Name,
  amount: numberOf(RMBAmount),
  profit: numberOf(RMBTotalProfit),
  订单数: numberOf(Count),
});

/** Who sells most. What reads "利润率" is the profit itself. */
export const salespeople: ChartDefinition = {
  chart: {
    type: 'ShuangZhuZhuangZheXian',
    position: 'name*销售额',
    linePosition: 'name*订单数',
    lineColor: 'rgb(250,119,36)',
    adjustType: 'dodge',
    rotate: Math.PI / 2,
    legendItems: [
      { name: '销售额', fill: chartColors.blue },
      { name: '利润率', fill: chartColors.yellow },
      { name: '订单数', fill: 'rgb(250,119,36)' },
    ],
  },
  // Each person becomes two entries, one for each bar, and both carry the same 订单数 for the line.
  // An amount of 500 with a profit of 80 gives 销售额: 500 in the first and 销售额: 80 in the second,
  // told apart by `type`.
  chartRows: (rows) =>
    rows.map(amountAndCount).flatMap(({ name, amount, profit, 订单数 }) => [
      { name, type: '销售额', 销售额: amount, 订单数 },
      { name, type: '利润率', 销售额: profit, 订单数 },
    ]),
  table: {
    columns: [
      { name: '业务员', key: 'name' },
      { name: '销售额', key: 'amount' },
      { name: '利润率', key: 'profit' },
      { name: '订单数', key: '订单数' },
    ],
    rows: (rows) => rows.map(amountAndCount),
  },
  height: 280,
};
