/*
 * Draws one drawing as an F2 chart that fills the window. `draw` flattens the series into records,
 * gives them to the chart, lets the function for the drawing's kind add scales, axes and shapes,
 * and renders last. Records carry list positions as strings, so names and colours are found again
 * by position. Names are measured on a canvas of their own, because they must be cut to size
 * before the chart is laid out.
 */
import { Chart, Global } from '@antv/f2/es/core';
import type { Drawing, Series } from '../drawing';

/** One record for each figure: `x` and `series` are places in the drawing's lists. */
interface Point {
  x: string;
  series: string;
  y: number | null;
  /**
   * The same in the records of every series at one place; null where the drawing has no line or no
   * figure there.
   */
  line: number | null;
  [field: string]: string | number | null;
}

export type DrawnChart = Chart<Point>;

const pale = '#e8e8e8';
/** Of all that stand at one place. */
const widestBars = 72;
const letter = { fill: '#666', fontSize: 10 };
/**
 * F2's notation for a gradient at 90 degrees, from blue at the top to white at the bottom.
 */
const blueFading = 'l(90) 0:#416afe 1:#FFFFFF';

function pointsOf({ labels, series, line }: Drawing): Point[] {
  // Without series, one row of empty figures still makes a record for each label, so that `line`
  // has something to stand in.
  const figures = series.length > 0 ? series.map(({ values }) => values) : [labels.map(() => null)];
  return figures.flatMap((values, place) =>
    labels.map((_, x) => ({
      x: String(x),
      series: String(place),
      y: values[x],
      line: line?.values[x] ?? null,
    })),
  );
}

/** As "1.2万": whole amounts would leave the chart no room. */
function short(figure: string): string {
  const value = Number(figure);
  // 12345 becomes "1.23万". The outer `Number` drops closing zeros, so 20000 gives "2万" and not
  // "2.00万".
  const [unit, name] = Math.abs(value) >= 1e8 ? [1e8, '亿'] : Math.abs(value) >= 1e4 ? [1e4, '万'] : [1, ''];
  return `${Number((value / unit).toFixed(2))}${name}`;
}

const measure = document.createElement('canvas').getContext('2d')!;
// Must be the font the chart writes with, or the measured widths would be wrong.
measure.font = `${letter.fontSize}px ${getComputedStyle(document.body).fontFamily}`;
/** A name may stand on several lines. */
const widthOf = (text: string) =>
  Math.max(...text.split('\n').map((line) => measure.measureText(line).width));

/** As much of a name as there is room for. */
function fitted(text: string, room: number): string {
  if (widthOf(text) <= room) return text;
  // Shortens by one character at a time and stops at one, even if that is still too wide. A lone
  // character that doesn't fit leaves only the ellipsis.
  let length = text.length - 1;
  while (length > 1 && widthOf(`${text.slice(0, length)}…`) > room) length--;
  return `${text.slice(0, length)}…`;
}

/** The names along the foot. Where there are more than can be read, some places have none. */
function namesOf({ kind, labels, ends, rotate }: Drawing) {
  const last = labels.length - 1;
  const upright = { ...letter, textBaseline: 'top' };
  if (kind === 'lines' || ends) {
    // The distance between two neighbouring places. `Math.max` keeps a single label from dividing
    // by zero.
    const places = (window.innerWidth - 80) / Math.max(last, 1);
    if (!ends && labels.every((label) => widthOf(label) + 8 < places)) {
      return labels.map((text, place) => {
        const textAlign = place === 0 ? 'start' : place === last ? 'end' : 'center';
        return { ...upright, text, textAlign };
      });
    }
    const room = window.innerWidth / 4;
    const written = [0, last];
    const middle = Math.floor(last / 2);
    // The first name starts at its place and the middle one is centred on its own, so the whole of
    // one and half of the other must fit between them. In a window of 380, the second of four
    // places is 300 * 1 / 3 = 100 away: names 60 and 80 wide need 60 + 40 + 4 = 104, and the
    // middle one is left out.
    if (kind === 'lines' && middle > 0) {
      // Of four places the second is the middle one: its name may run into the first.
      const [first, second] = [0, middle].map((place) => widthOf(fitted(labels[place], room)));
      if (((window.innerWidth - 80) * middle) / last > first + second / 2 + 4) written.push(middle);
    }
    return labels.map((label, place) => {
      // The outer names lean inwards, so that they don't run over the edges; a lone name is
      // centred.
      const textAlign = last === 0 || !(place % last === 0) ? 'center' : place === 0 ? 'start' : 'end';
      return written.includes(place) ? { ...upright, textAlign, text: fitted(label, room) } : null;
    });
  }
  if (rotate)
    return labels.map((label) => {
      const text = fitted(label, 72);
      return { ...letter, text, rotate, textAlign: 'start', textBaseline: 'middle' };
    });
  const room = (window.innerWidth - 80) / labels.length;
  const between = 4;
  // Ten labels in a window of 380 have 30 each. If one is wider than 26, the step is ceil(36 / 30)
  // = 2: every second name is written, with 56 to itself.
  const step = labels.some((label) => widthOf(label) > room - between) ? Math.ceil(36 / room) : 1;
  return labels.map((label, place) =>
    place % step === 0
      ? { ...upright, textAlign: 'center', text: fitted(label, room * step - between) }
      : null,
  );
}

/**
 * Bars stand on zero, and so do lines of orders and customers, which are counted in whole steps. Losses, and lines of other
 * figures, have the library's scale.
 */
function scaleFromZero(values: (number | null)[], isBars: boolean, top = Math.max(...values.map(Number))) {
  const areCounts = values.every((value) => Number.isInteger(Number(value)));
  // Nulls count as 0 here. An empty list has a top of -Infinity and so gets no scale either.
  if (!(top > 0) || !(isBars || areCounts) || values.some((value) => Number(value) < 0)) return undefined;
  const power = 10 ** Math.floor(Math.log10(top));
  // Takes the smallest round step that reaches the top in five or fewer. For 37 the power is 10,
  // and steps of 2 and 5 reach only 10 and 25, so it is 10, with a scale up to 40 and five ticks.
  // Counts skip steps below 1: a top of 3 gives 0, 1, 2, 3. Something is always found, since five
  // steps of 2 * power make ten powers, which is above the top.
  const tickInterval = [power / 5, power / 2, power, 2 * power, 5 * power].find(
    (step) => (step >= 1 || !areCounts) && step * 5 >= top,
  )!;
  const steps = Math.ceil(top / tickInterval);
  return { min: 0, max: steps * tickInterval, tickInterval, tickCount: steps + 1 };
}

/**
 * Five steps need six ticks: a top of 100 gives 0, 20, 40, 60, 80 and 100.
 */
const inFifths = (top: number) => ({ min: 0, max: top, tickInterval: top / 5, tickCount: 6 });

const colorsOf = (series: Series[]) => series.map(({ color }) => color);

/**
 * The window must have a width by now. `chosen` is the position of a series as a string and
 * matters only to a ring. The caller keeps the returned chart, to ask it what was touched and to
 * destroy it.
 */
export function draw(canvas: HTMLCanvasElement, drawing: Drawing, chosen?: string): DrawnChart {
  const { kind } = drawing;
  const chart: DrawnChart = new Chart({
    el: canvas,
    width: window.innerWidth,
    height: window.innerHeight,
    pixelRatio: Math.max(2, window.devicePixelRatio),
    appendPadding: kind === 'ring' ? 0 : [4, 10, 8, 10],
  });
  chart.source(pointsOf(drawing));
  if (kind === 'ring') ring(chart, drawing, chosen);
  else if (kind === 'radar') radar(chart, drawing);
  else barsAndLines(chart, drawing);
  chart.render();
  return chart;
}

/**
 * Bars or lines by the left scale, with an optional further line by its own. The column width is a
 * global setting of the library, so it is worked out anew for each drawing: in a window of 380 two
 * labels give 144 / 380, about 0.38, and three reach the limit of 0.5.
 */
function barsAndLines(chart: DrawnChart, drawing: Drawing) {
  const { kind, labels, series, line, lineTop, stacked } = drawing;
  const isLines = kind === 'lines';
  chart.scale('x', {
    type: 'cat',
    values: labels.map((_, place) => String(place)),
    ...(isLines && labels.length > 1 && { range: [0, 1] }),
  });
  const figures = series.flatMap(({ values }) => values);
  // A stack is as high as its sum: series of 3, 4 and 5, 1 make piles of 8 and 5, so the scale
  // must reach 8. Side by side, the largest single figure is enough.
  const piles = labels.map((_, x) => series.reduce((sum, { values }) => sum + Number(values[x]), 0));
  const scales = {
    y: scaleFromZero(figures, !isLines, stacked && !isLines ? Math.max(...piles) : undefined),
    line: line && (lineTop ? inFifths(lineTop) : scaleFromZero(line.values, false)),
  };
  if (scales.y) chart.scale('y', scales.y as never);
  if (scales.line) chart.scale('line', scales.line as never);
  const names = namesOf(drawing);
  chart.axis('x', {
    line: { stroke: pale },
    tickLine: { length: 4, stroke: pale, lineWidth: 1 },
    labelOffset: 10,
    // The tick's own text is only a position, so the name is looked up; null leaves the place
    // without one.
    label: (_: string, place: number) => names[place],
  } as never);
  const amounts = { label: (text: string) => ({ ...letter, text: short(text) }) };
  chart.axis('y', amounts as never);
  // The grid belongs to the left axis. This one draws it only when there are no series.
  chart.axis('line', { ...amounts, grid: series.length > 0 ? null : undefined } as never);

  // A few bars needn't fill the chart.
  Global.widthRatio.column = Math.min(0.5, (labels.length * widestBars) / window.innerWidth);
  if (!isLines && series.length > 0)
    chart
      .interval()
      .position('x*y')
      .color('series', colorsOf(series))
      .adjust({ type: stacked ? 'stack' : 'dodge', marginRatio: 0.05 });
  if (isLines) {
    // With no series the separate line gets the area. Only the first series is filled; the others
    // are transparent, so that fillings don't cover each other.
    const first = series.length > 0 ? 'y' : 'line';
    // An area would tell a wrong share where the scale doesn't begin at zero.
    if (scales[first])
      chart
        .area()
        .position(`x*${first}`)
        .color('series', [blueFading, ...series.slice(1).map(() => 'transparent')]);
    if (series.length > 0) chart.line().position('x*y').color('series', colorsOf(series));
    // No line leads to a single point.
    if (labels.length === 1 && series.length > 0)
      chart.point().position('x*y').color('series', colorsOf(series));
  }
  // Added after the bars, so that it lies over them. Among lines its points are left out, unless
  // there is just one place and no line to see.
  if (!line) return;
  chart.line().position('x*line').color(line.color);
  if (!isLines || labels.length === 1)
    chart
      .point()
      .position('x*line')
      .size(3)
      .style({ fill: '#fff', stroke: line.color, lineWidth: 1 } as never);
}

/**
 * Turned round in polar coordinates, a single stack of bars becomes a ring whose slices are as
 * long as their figures. A `chosen` of "0" is a string that isn't empty, so the first slice can be
 * chosen too.
 */
function ring(chart: DrawnChart, { series }: Drawing, chosen?: string) {
  chart.coord('polar', { transposed: true, radius: 0.7, innerRadius: 0.7 } as never);
  chart.axis(false);
  chart
    .interval()
    .position('x*y')
    .color('series', colorsOf(series))
    .adjust('stack')
    .style('series', { fillOpacity: (place: string) => (chosen && chosen !== place ? 0.4 : 1) } as never);
  chart.pieLabel({
    sidePadding: 30,
    label1OffsetY: -2,
    label2OffsetY: 4,
    label1: ({ series: place, y }: Point) => ({
      text: String(y),
      fill: '#343434',
      fontWeight: 'bold',
      place,
    }),
    label2: ({ series: place }: Point) => ({ text: series[Number(place)].name, fill: '#666' }),
  } as never);
}

/**
 * A fixed end, whatever the figures are. The grid compares its ticks with it to draw the rim solid
 * and the inner rings dashed.
 */
const outermost = 120;

function radar(chart: DrawnChart, { labels, series }: Drawing) {
  chart.coord('polar');
  chart.scale('x', { type: 'cat', values: labels.map((_, place) => String(place)) });
  chart.scale('y', { min: 0, max: outermost, nice: false, tickCount: 4 } as never);
  chart.axis('x', { label: (_: string, place: number) => ({ ...letter, text: labels[place] }) } as never);
  chart.axis('y', {
    // The tick at the rim gets no text.
    label: (text: string, place: number, count: number) =>
      place === count - 1 ? null : { ...letter, text, top: true },
    grid: (text: string) => ({ stroke: pale, lineDash: Number(text) === outermost ? null : [2] }),
    line: { top: false },
  } as never);
  const colors = colorsOf(series);
  chart.area().position('x*y').color('series', colors);
  chart.line().position('x*y').color('series', colors);
  chart
    .point()
    .position('x*y')
    .color('series', colors)
    .style({ stroke: '#fff', lineWidth: 1 } as never);
}
