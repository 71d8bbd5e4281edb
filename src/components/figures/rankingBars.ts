import { numberOf } from '@/services/format';
import type { FigureRow } from './figureRows';

const size = (value: unknown) => Math.abs(numberOf(value));
/** Of a whole; nothing is a share of nothing. */
const share = (part: number, whole: number) => (whole > 0 ? Math.floor((part / whole) * 100) : 0);
/** A bar has room for its figure, and ends with the card. */
const between = (percent: number) => Math.min(Math.max(percent, 16), 100);

export interface Bar {
  row: FigureRow;
  /** Percent of the card's width. */
  width: number;
}

/** One bar for each row, the largest first, whatever the sign. Rows that bring their widths, in percent, keep their order. */
export function createSingleLineChart(rows: readonly FigureRow[], key = 'amount', widthKey?: string): Bar[] {
  if (widthKey) return rows.map((row) => ({ row, width: between(numberOf(row[widthKey])) }));
  const sorted = [...rows].sort((one, other) => size(other[key]) - size(one[key]));
  const largest = size(sorted[0]?.[key]);
  return sorted.map((row) => {
    const value = size(row[key]);
    return { row, width: value === 0 ? 8 : between(share(value, largest)) };
  });
}

export interface PairOfBars extends Bar {
  /** Of the profit: its share of the row's own amount. */
  profitWidth: number;
}

/** An amount over its profit for each row, the largest profit first. */
export function createDoubleLineChart(rows: readonly FigureRow[]): PairOfBars[] {
  const byAmount = [...rows].sort((one, other) => numberOf(other.amount) - numberOf(one.amount));
  const largest = size(byAmount[0]?.amount);
  return byAmount
    .sort((one, other) => size(other.profit) - size(one.profit))
    .map((row) => {
      const amount = size(row.amount);
      const width = share(amount, largest);
      return {
        row,
        width: between(width),
        profitWidth: between(amount > 0 ? Math.floor((size(row.profit) / amount) * width) : 0),
      };
    });
}
