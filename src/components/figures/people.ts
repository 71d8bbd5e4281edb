import { numberOf } from '@/services/format';
import type { ChartDefinition } from './ChartBlock';
import type { FigureRow } from './figureRows';
import { chartColors } from '../chart/config';

/** The chart has room for so many people; the table lists all. */
const charted = 6;
const { blue, yellow, red } = chartColors;

/** A figure of 0 is one, too. */
const first = (row: FigureRow, ...keys: string[]) =>
  numberOf(keys.map((key) => row[key] ?? '').find((value) => value !== ''));

const columnsOf = (...names: string[]) => names.map((name) => ({ name, key: name }));

/** Ranks salespeople or buyers, whom `who` names: amount and profit as bars, the number of documents as a line. */
export function amountsOfPeople(who: string, fileName: string): ChartDefinition {
  const read = (row: FigureRow) => ({
    [who]: row.Name,
    金额: first(row, 'RMBAmount', 'RMBPayAmount'),
    利润: first(row, 'RMBTotalProfit'),
    单数: first(row, 'Count'),
  });
  return {
    chart: {
      type: 'ShuangZhuZhuangZheXian',
      position: `${who}*金额`,
      linePosition: `${who}*单数`,
      adjustType: 'dodge',
      legendItems: [
        { name: '金额', fill: blue },
        { name: '利润', fill: yellow },
        { name: '单数', fill: red },
      ],
    },
    chartRows: (rows) =>
      rows
        .slice(0, charted)
        .map(read)
        .flatMap((row) => [
          { ...row, type: '金额' },
          { ...row, type: '利润', 金额: row.利润 },
        ]),
    table: { columns: columnsOf(who, '金额', '利润', '单数'), rows: (rows) => rows.map(read), fileName },
  };
}

/** The same for one figure. */
export function figureOfPeople(who: string, figure: '金额' | '利润', fileName: string): ChartDefinition {
  const read = (row: FigureRow) => ({
    [who]: row.Name,
    [figure]: first(row, 'RMBAmount', 'RMBPayAmount', 'RMBTotalProfit'),
    单数: first(row, 'Count'),
  });
  return {
    chart: {
      type: 'DanZhuZhuangZheXian',
      position: `${who}*${figure}`,
      linePosition: `${who}*单数`,
      lineColor: yellow,
      legendItems: [
        { name: figure, fill: blue },
        { name: '单数', fill: yellow },
      ],
    },
    chartRows: (rows) => rows.slice(0, charted).map(read),
    table: { columns: columnsOf(who, figure, '单数'), rows: (rows) => rows.map(read), fileName },
  };
}

/** How much comes from new partners. Each row has one figure, and the name of its field tells whose it is. */
export const newAndOld: ChartDefinition = {
  chart: { type: 'BingTu' },
  chartRows(rows) {
    const figures = rows.map((row) => {
      const [[field, value] = ['', 0]] = Object.entries(row);
      return { type: field.includes('New') ? '新客户' : '旧客户', value: numberOf(value) };
    });
    const whole = figures.reduce((sum, { value }) => sum + value, 0);
    // A loss is no share of anything.
    if (!whole || figures.some(({ value }) => value / whole < 0)) return [];
    return figures.map(({ type, value }) => ({
      const: 'const',
      type,
      number: Number(((value / whole) * 100).toFixed(2)),
    }));
  },
};
