/** The colours of series. The first two serve most charts. */
export const chartColors = {
  blue: '#416afe',
  yellow: '#FACC14',
  red: '#ff3346',
  green: '#2FC25B',
  purple: '#8543E0',
  teal: '#13C2C2',
  pink: '#F04864',
} as const;

const { blue, yellow, green, purple, teal, pink } = chartColors;
/** Taken in this order by series that name none. */
export const palette = [blue, yellow, green, purple, teal, pink];

/** A flat record with the fields that the chart's positions name. */
export type ChartRow = Readonly<Record<string, unknown>>;

/** "ZhuZhuang" are bars, "ZheXian" is a line, "ZheDie" stacks; Dan is one series of bars, Shuang are two. */
export type ChartType =
  | 'DanZhuZhuang'
  | 'DanZhuZhuangZheDie'
  | 'DanZhuZhuangZheXian'
  | 'ShuangZhuZhuang'
  | 'ShuangZhuZhuangZheXian'
  | 'ShuangZhuZhuangZheXianZheDie'
  /** A ring of the rows {`type`, `number`}. */
  | 'BingTu'
  /** A radar of the rows {`item`, `user`, `score`}, each score from 0 to 120. */
  | 'LeiDa'
  /** Lines, the first one over an area. */
  | 'ZheXian';

/** One series in a chart's legend, where a tap hides it and shows it again. */
export interface LegendItem {
  /** Of bars and lines: the `type` of their rows. The line over the others comes last, whatever its name. */
  name: string;
  fill: string;
}

/** The field along the foot and the field that is measured. */
type Position = `${string}*${string}`;

/** What a chart looks like, whatever its rows. */
export interface F2ChartConfig {
  type: ChartType;
  /** Of the bars, or of the lines measured at the left. */
  position?: Position;
  /** Of the line over the bars. */
  linePosition?: Position;
  lineColor?: string;
  /** The line is measured from 0 to this, whatever its figures are. */
  lineTop?: number;
  /** Of the line measured at the right of other lines. */
  position2?: Position;
  position2Color?: string;
  /** Of bars without legend items. */
  positionColor?: string;
  legendItems?: readonly LegendItem[];
  /** The rows of each `type` are bars of their own. Types with two series of bars don't need to say it. */
  isNeedType?: boolean;
  /** Several bars at one place stand on each other, or side by side. */
  adjustType?: 'stack' | 'dodge';
  /** Only the first and the last name are written along the foot. */
  axis?: boolean;
  /** By which the names along the foot are turned, in radians. */
  rotate?: number;
}
