import { chartColors, type ChartRow, type F2ChartConfig } from '@/components/chart/config';
import type { FigureRow } from '@/components/figures/figureRows';
import { ask, showFailure } from '@/services/ask';
import { withHeadStart } from '@/services/headStart';
import { rowsOf } from '@/services/rows';
import { SessionOver } from '@/services/session';
import type { TrendPeriod } from './periods';
import type { MetricRows, TrendMetric, TrendReport } from './reports';

export interface TrendCall {
  Page: NonNullable<TrendReport['source']>;
  Action: TrendPeriod['action'];
  /** Key of the metric. */
  Type?: string;
  /** Asks for the metric's course, and not for its figure. */
  modal?: 'Chart';
  /** A day of the period. */
  Date?: string;
}

export const GetHomeQuShi = <Reply>({ Page, Action, Type, modal, Date }: TrendCall) =>
  ask<Reply>(`home/qushi/${Page}_${Action}.ashx?action=${modal ?? 'Count'}_${Type}`, { query: { Date } });

/**
 * The figures of a period by the server's names. Those that could not be read stay as they were `before`; without that they are
 * unknown, and not 0.
 */
export async function requestFigures(
  metrics: MetricRows,
  call: Omit<TrendCall, 'Type'>,
  before?: FigureRow,
): Promise<FigureRow> {
  const keys = metrics.flat().map(({ key = '' }) => key);
  const answers = await Promise.allSettled(keys.map((Type) => GetHomeQuShi<FigureRow>({ ...call, Type })));
  const failures = answers.flatMap((answer) => (answer.status === 'rejected' ? [answer.reason] : []));
  const over = failures.find((reason) => reason instanceof SessionOver);
  if (over) throw over;
  if (failures.length === keys.length) throw failures[0];
  if (failures.length > 0 && !before) showFailure(failures[0], '部分数据加载失败，请重试');
  const unknown = (key: string) => ({
    [key]: undefined,
    [`${key}_Pre`]: undefined,
    [`${key}_Change`]: undefined,
  });
  return Object.assign(
    { ...before },
    ...answers.map((answer, place) =>
      answer.status === 'fulfilled' ? answer.value : !before && unknown(keys[place]),
    ),
  );
}

export interface Course {
  chart: F2ChartConfig;
  rows: ChartRow[];
}

const { blue, yellow } = chartColors;

/** How one or two metrics have gone: against one scale when they weigh the same, else each against its own. */
export const requestCourse = withHeadStart(async function (
  field: readonly TrendMetric[],
  call: TrendCall,
): Promise<Course> {
  const courses = await Promise.all(
    field.map(async ({ key }) => {
      const points = await GetHomeQuShi<unknown>({ ...call, Type: key, modal: 'Chart' });
      return rowsOf(points) as { name: string; value: unknown }[];
    }),
  );
  const [first, second] = field;
  const chart: F2ChartConfig = {
    type: 'ZheXian',
    position: 'name*value',
    legendItems: field.map(({ name }, place) => ({ name, fill: [blue, yellow][place] })),
  };
  if (!second || first.weight === second.weight) {
    const rows = courses.flatMap((points, place) =>
      points.map(({ name, value }) => ({ name, value, type: field[place].name })),
    );
    return { chart, rows };
  }
  const names = [...new Set(courses.flat().map(({ name }) => name))];
  const valueAt = (place: number, at: string) => courses[place].find(({ name }) => name === at)?.value;
  return {
    chart: { ...chart, position2: 'name*other', position2Color: yellow },
    rows: names.map((name) => ({
      name,
      type: first.name,
      value: valueAt(0, name),
      other: valueAt(1, name),
    })),
  };
});
