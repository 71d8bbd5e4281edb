import { chartColors, type F2ChartConfig, type LegendItem } from '@/components/chart/config';
import type { ChartDefinition } from '@/components/figures/ChartBlock';
import type { FigureRow } from '@/components/figures/figureRows';

interface Board {
  title: string;
  /** Its handler. */
  area: string;
  type: F2ChartConfig['type'];
  /** What the bars measure. Where there are two, the server gives both figures under the first one's name. */
  series: string[];
  line?: string;
  /** Its figures can't be added, so that the bars stand side by side. */
  apart?: boolean;
  legend: (LegendItem & { adminOnly?: boolean })[];
}

const { blue, yellow, red } = chartColors;

export const monthBoards: Board[] = [
  {
    title: '销售大盘',
    area: 'sale',
    type: 'ShuangZhuZhuangZheXianZheDie',
    series: ['销售额(万元)', '销售利润(万元)'],
    line: '客户数',
    legend: [
      { name: '销售利润(万元)', fill: red, adminOnly: true },
      { name: '销售额(万元)', fill: blue },
      { name: '客户数', fill: yellow },
    ],
  },
  {
    title: '采购大盘',
    area: 'buy',
    type: 'DanZhuZhuangZheXian',
    series: ['采购额(万元)'],
    line: '供应商数',
    legend: [
      { name: '采购额(万元)', fill: blue },
      { name: '供应商数', fill: red },
    ],
  },
  {
    title: '财务大盘',
    area: 'pay',
    type: 'DanZhuZhuangZheDie',
    series: ['收款金额(万元)', '收款利润(万元)'],
    legend: [
      { name: '收款利润(万元)', fill: red, adminOnly: true },
      { name: '收款金额(万元)', fill: blue },
    ],
  },
  {
    title: '库存大盘',
    area: 'stock',
    type: 'DanZhuZhuangZheDie',
    series: ['库存金额(万元)', '库存量(万)'],
    apart: true,
    legend: [
      { name: '库存量(万)', fill: red },
      { name: '库存金额(万元)', fill: blue },
    ],
  },
  {
    title: '客户大盘',
    area: 'cus',
    type: 'ShuangZhuZhuangZheXianZheDie',
    series: ['成交客户数', '成交新客户数'],
    line: '销售金额(万元)',
    legend: [
      { name: '成交新客户数', fill: red, adminOnly: true },
      { name: '成交客户数', fill: blue },
      { name: '销售金额(万元)', fill: yellow },
    ],
  },
  {
    title: '供应商大盘',
    area: 'sup',
    type: 'ShuangZhuZhuangZheXianZheDie',
    series: ['成交供应商数', '订单数'],
    apart: true,
    line: '采购金额(万元)',
    legend: [
      { name: '成交供应商数', fill: red },
      { name: '订单数', fill: blue, adminOnly: true },
      { name: '采购金额(万元)', fill: yellow },
    ],
  },
];

/** The rows of a month become one, with each series under its own name. */
function monthRows({ series: [first], line = '' }: Board, rows: readonly FigureRow[]): FigureRow[] {
  const months = new Map<unknown, Record<string, unknown>>();
  for (const { name, type = first, ...row } of rows) {
    const month = months.get(name) ?? { 月份: name };
    month[String(type)] = row[first];
    if (line) month[line] ??= row[line];
    months.set(name, month);
  }
  return [...months.values()];
}

/** Leaves out the series that a role may not see. */
export function rowsFor({ legend }: Board, role: string) {
  const secret = legend.flatMap(({ name, adminOnly }) => (adminOnly && role !== 'admin' ? [name] : []));
  return (rows: readonly FigureRow[]) => rows.filter(({ type }) => !secret.includes(String(type)));
}

export function boardChart(board: Board, role: string): ChartDefinition {
  const { type, series, line, apart, legend } = board;
  const [first] = series;
  const allowed = rowsFor(board, role);
  return {
    chart: {
      type,
      position: `name*${first}`,
      linePosition: line ? `name*${line}` : undefined,
      lineColor: legend.at(-1)!.fill,
      isNeedType: series.length > 1,
      adjustType: apart ? 'dodge' : undefined,
      legendItems: legend.filter(({ adminOnly }) => !adminOnly || role === 'admin'),
    },
    // "2024-05" is "05" along the foot.
    chartRows: (rows) =>
      allowed(rows).map((row) => ({ ...row, name: String(row.name).split('-')[1] ?? row.name })),
    table: {
      columns: ['月份', ...series, ...(line ? [line] : [])].map((name) => ({ name, key: name })),
      rows: (rows) => monthRows(board, rows),
      fileName: board.title,
    },
    height: 240,
  };
}
