import type { ChartRow, F2ChartConfig } from '@/components/chart/config';
import type { FigureRow } from '@/components/figures/figureRows';
import type { Ranking } from './views';

type RankingChart = NonNullable<Ranking['chart']>;

const fills = ['#416afe', '#FACC14'];

/** More names than these stand upright along the foot. */
const besideEachOther = 6;

/** Bars for each row, and a line over them, in the colours of their legend. */
export function chartOf(
  name: string,
  { bars, line, lineColor = '#ff3346' }: RankingChart,
  count = 0,
): F2ChartConfig {
  const two = bars.length > 1;
  return {
    type: line
      ? two
        ? 'ShuangZhuZhuangZheXian'
        : 'DanZhuZhuangZheXian'
      : two
        ? 'ShuangZhuZhuang'
        : 'DanZhuZhuang',
    position: `${name}*${bars[0]}`,
    linePosition: line === undefined ? undefined : `${name}*${line}`,
    lineColor,
    adjustType: 'dodge',
    rotate: count > besideEachOther ? Math.PI / 2 : 0,
    legendItems: [
      ...bars.map((bar, place) => ({ name: bar, fill: fills[place] })),
      ...(line ? [{ name: line, fill: lineColor }] : []),
    ],
  };
}

/** Charts take a row for each bar, with its height under the first one's name. */
export const chartRowsOf = (rows: FigureRow[], { bars }: RankingChart): ChartRow[] =>
  rows.flatMap((row) => bars.map((type) => ({ ...row, type, [bars[0]]: row[type] })));
