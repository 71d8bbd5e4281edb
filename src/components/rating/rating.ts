import type { FigureRow } from '@/components/figures/useFigures';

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
  line?: string;
  fill?: string;
  /** `name` is the period; the others are the fields above. */
  rows: readonly FigureRow[];
}

export const periods = ['按季度', '按年'] as const;
export type Period = (typeof periods)[number];

/** How somebody is judged. */
export interface Rating {
  word: string;
  score: KpiScore;
  history: Record<Period, PeriodChart>;
  risks: readonly KpiRiskItem[];
  charts: readonly PeriodChart[];
  /** What has grown: begins, figure, unit and comparison, percentage. */
  growth: readonly (readonly [string, string, string, string])[];
  remark: string;
  /** `item`, `user` and `score`, which goes up to 120. */
  radar: readonly FigureRow[];
  measures: { columns: readonly { name: string; key: string }[]; rows: readonly FigureRow[] };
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

const rowsOf =
  (names: readonly string[]) =>
  (fields: Record<string, readonly number[]>): FigureRow[] =>
    names.map((name, place) => ({
      name,
      ...Object.fromEntries(Object.entries(fields).map(([key, values]) => [key, values[place]])),
    }));

/** Rows of the last eight quarters or years, newest first. */
export const quarterly = rowsOf(quarters);
export const yearly = rowsOf(years);
