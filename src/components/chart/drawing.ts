import { beginningOf, textOf } from '@/services/format';
import { chartColors, palette, type ChartRow, type F2ChartConfig } from './config';

/** Figures that belong together, one for each of the drawing's labels. */
export interface Series {
  name: string;
  color: string;
  values: (number | null)[];
}

/** What the chart page is told to draw: names and figures, nothing that it would run. */
export interface Drawing {
  kind: 'bars' | 'lines' | 'ring' | 'radar';
  /** Along the foot, or around the radar. */
  labels: string[];
  series: Series[];
  /** Over the others, and measured at the right. */
  line?: Series;
  /** The line is measured from 0 to this. */
  lineTop?: number;
  stacked: boolean;
  /** Only the first and the last label are written. */
  ends: boolean;
  /** By which the labels are turned, in radians. */
  rotate: number;
}

/** A series, as the legend shows it. */
export type LegendEntry = Pick<Series, 'name' | 'color'>;

interface Shape {
  kind: Drawing['kind'];
  /** The fields along the foot and of the figures. */
  x: string;
  y?: string;
  /** The field that tells series apart. */
  by?: string;
  line?: { field: string; color: string };
  colors: readonly string[];
}

const { blue, yellow, red, green, pink } = chartColors;
const ofSlices = [blue, pink, green, '#12c01c'];
const twoSeries = ['DanZhuZhuangZheDie', 'ShuangZhuZhuang', 'ShuangZhuZhuangZheXian'];

function shapeOf({ type, ...chart }: F2ChartConfig): Shape {
  if (type === 'BingTu') return { kind: 'ring', x: 'const', y: 'number', by: 'type', colors: ofSlices };
  if (type === 'LeiDa') return { kind: 'radar', x: 'item', y: 'score', by: 'user', colors: palette };

  const isLines = type === 'ZheXian';
  const over = isLines ? chart.position2 : type.includes('ZheXian') ? chart.linePosition : undefined;
  const color = isLines ? (chart.position2Color ?? yellow) : (chart.lineColor ?? red);
  const [x, y] = (chart.position ?? '').split('*');
  const [lineX, field] = (over ?? '').split('*');
  return {
    kind: isLines ? 'lines' : 'bars',
    x: x || lineX,
    y,
    by: isLines || chart.isNeedType || twoSeries.includes(type) ? 'type' : undefined,
    line: field ? { field, color } : undefined,
    colors: chart.positionColor ? [chart.positionColor, ...palette.slice(1)] : palette,
  };
}

/** No company has more of anything. The axis of a larger figure (@antv/f2 3.8.13) would be drawn for ever. */
const most = 1e15;

function numberOf(value: unknown): number | null {
  const figure = value === '' || value === null ? NaN : Number(String(value).replace(/,/g, ''));
  return Math.abs(figure) < most ? figure : null;
}

/** The chart measures a name letter by letter. */
const nameOf = (value: unknown) => beginningOf(textOf(value), 100);

/**
 * The rows of each place along the foot. Two people may have the same name: where name and series have been there before,
 * another place begins.
 */
function placesOf(rows: readonly ChartRow[], { x, by }: Shape): ChartRow[][] {
  const places = new Map<string, ChartRow[]>();
  const times = new Map<string, number>();
  for (const row of rows) {
    const entry = JSON.stringify([row[x], by && row[by]]);
    const time = times.get(entry) ?? 0;
    times.set(entry, time + 1);
    const place = JSON.stringify([row[x], time]);
    if (!places.get(place)?.push(row)) places.set(place, [row]);
  }
  return [...places.values()];
}

/** The chart of these rows, with every series that its legend names. */
export function drawingOf(
  chart: F2ChartConfig,
  rows: readonly ChartRow[],
): { drawing: Drawing; legend: LegendEntry[] } {
  const shape = shapeOf(chart);
  const { kind, x, y, by, line, colors } = shape;
  const places = placesOf(rows, shape);

  const items = [...(chart.legendItems ?? [])];
  const lineItem = line && items.pop();
  const types: (string | undefined)[] = by ? [...new Set(rows.map((row) => nameOf(row[by])))] : [undefined];
  // What no item names takes one that names nothing, else a colour that is still free.
  const spareItems = items.filter(({ name }) => !types.includes(name));
  const spareColors = colors.filter((color) => !items.some(({ fill }) => fill === color));

  const series = !y
    ? []
    : types.map((type, place): Series => {
        const item = items.find(({ name }) => name === type) ?? spareItems.shift();
        return {
          name: item?.name ?? type ?? y,
          color: item?.fill ?? spareColors[place % spareColors.length],
          values: places.map((members) => {
            const row = members.find((member) => !by || nameOf(member[by]) === type);
            return numberOf(row?.[y]);
          }),
        };
      });
  // Some servers tell the line's figure in the first row of a place only.
  const over = line && {
    name: lineItem?.name ?? line.field,
    color: line.color,
    values: places.map(
      (members) => members.map((row) => numberOf(row[line.field])).find((figure) => figure !== null) ?? null,
    ),
  };

  const drawn = over ? [...series, over] : series;
  const named = chart.legendItems?.map(({ name, fill }) => ({
    name,
    color: drawn.find((entry) => entry.name === name)?.color ?? fill,
  }));
  return {
    drawing: {
      kind,
      labels: places.map(([first]) => nameOf(first[x])),
      series,
      line: over,
      lineTop: chart.lineTop,
      stacked: chart.adjustType !== 'dodge',
      ends: chart.axis ?? false,
      rotate: chart.rotate ?? 0,
    },
    legend:
      named ??
      (drawn.length > 1 || kind === 'radar' ? drawn.map(({ name, color }) => ({ name, color })) : []),
  };
}

/** The drawing without the series that the user has hidden. */
export const without = (hidden: readonly string[], { series, line, ...drawing }: Drawing): Drawing => ({
  ...drawing,
  series: series.filter(({ name }) => !hidden.includes(name)),
  line: line && !hidden.includes(line.name) ? line : undefined,
});
