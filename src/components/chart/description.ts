import { formatAmount, thousands } from '@/services/format';
import type { Drawing } from './drawing';

const kinds = { bars: '柱状图', lines: '折线图', ring: '环形图', radar: '雷达图' };

/** As a chart writes its figures. */
export const figureOf = (value: number | null | undefined) =>
  typeof value !== 'number' ? '--' : Number.isInteger(value) ? thousands(value) : formatAmount(value);

/** Nobody listens to more. */
const told = 12;

/** What a screen reader says in place of the chart. */
export function describe({ kind, labels, series, line }: Drawing): string {
  const all = line ? [...series, line] : series;
  const places = labels.slice(0, told).map((label, place) => {
    const figures = all.map(({ name, values }) => `${name} ${figureOf(values[place])}`).join('，');
    return kind === 'ring' ? figures : `${label}：${figures}`;
  });
  const rest = labels.length > told ? `；共 ${labels.length} 项` : '';
  return `${kinds[kind]}。${places.join('；')}${rest}`;
}
