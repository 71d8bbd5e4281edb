import type { FigureRow } from '@/components/figures/figureRows';

export interface KpiScore {
  scoreRank: number;
  scoreTotal: number;
  currentScore: number;
  lastScore: number;
}

export interface KpiRiskItem {
  title: string;
  /** What was found. */
  sbuTitle: string;
  /** Nothing to worry about. */
  status: boolean;
}

/** Bars by period, with a line over them. */
export interface PeriodChart {
  title?: string;
  bars: string;
  /** More bars, beside those. */
  beside?: string;
  line?: string;
  /** The line is measured from 0 to this. */
  lineTop?: number;
  /** Of the bars, where they aren't blue. */
  fill?: string;
  /** `name` is the period; the others are the fields above. */
  rows: readonly FigureRow[];
}

/** A label and its value. */
type Fact = readonly [string, string];

/** How somebody is judged. */
export interface Rating {
  title: string;
  /** Who is ranked among each other. */
  word: string;
  score: KpiScore;
  /** By the name of the period; the user chooses between several. */
  history: Readonly<Record<string, PeriodChart>>;
  risks?: readonly KpiRiskItem[];
  /** Over the risks, where they aren't rated. */
  risksTitle?: string;
  /** Who is judged. */
  about?: readonly Fact[];
  /** More about him, in brief. */
  details?: readonly Fact[];
  /** What is analysed, where that isn't the business. */
  analysis?: string;
  /** Over the charts, and the statement that they are drawn from. */
  comparison?: { title: string; source: string };
  /** By the name of the period, as the history. */
  charts?: Readonly<Record<string, readonly PeriodChart[]>>;
  /** A ring of the rows {`type`, `number`}. */
  shares?: readonly FigureRow[];
  /** Sentences, of which every second piece stands out. Three make a comparison. */
  growth?: readonly (readonly string[])[];
  remark?: string;
  /** `item`, `user` and `score`, which goes up to 120. */
  radar?: readonly FigureRow[];
  measures?: { columns: readonly { name: string; key: string }[]; rows: readonly FigureRow[] };
}

const quarters = [
  '2023\nQ1',
  '2022\nQ4',
  '2022\nQ3',
  '2022\nQ2',
  '2022\nQ1',
  '2021\nQ4',
  '2021\nQ3',
  '2021\nQ2',
];
const years = ['2023', '2022', '2021', '2020', '2019', '2018', '2017', '2016'];

const months = ['04', '03', '02', '01', '12', '11', '10', '09', '08', '07', '06', '05'];

const longest = (fields: Record<string, readonly number[]>) =>
  Math.max(...Object.values(fields).map(({ length }) => length));

const rowsOf =
  (names: readonly string[]) =>
  (fields: Record<string, readonly number[]>): FigureRow[] =>
    names.slice(0, longest(fields)).map((name, place) => ({
      name,
      ...Object.fromEntries(Object.entries(fields).map(([key, values]) => [key, values[place]])),
    }));

/** Makes rows of the last periods, newest first: as many as there are figures. */
export type RowsOf = ReturnType<typeof rowsOf>;
export const monthly = rowsOf(months);
export const quarterly = rowsOf(quarters);
export const yearly = rowsOf(years);
