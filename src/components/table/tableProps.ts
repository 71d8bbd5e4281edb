import type { ReactNode } from 'react';
import type { SidewaysOffset } from '@/platform/sideways';

/** A row is known by its `id`, and coloured by its `bg`. One without an `id` sums up the others. */
export type TableRow = Record<string, unknown>;

export type Align = 'flex-start' | 'center' | 'flex-end';

export interface TableCell {
  row: TableRow;
  select: boolean;
}

export interface CellRenderer {
  (cell: TableCell): ReactNode;
  /** Where such cells stand in a column that doesn't say it itself. */
  alignSelf?: Align;
}

export interface TableColumn {
  template: CellRenderer;
  /** Also names the column when it sorts. */
  label: string;
  width: number;
  isFixed?: boolean;
  alignSelf?: Align;
}

/** The columns as the table takes them: frozen ones and scrolling ones apart, each in their order. */
export interface TableColumns {
  fixedIndex: number;
  /** Of the frozen columns, then of the others. */
  labelWidths: number[];
  needFixedComponent: CellRenderer[];
  noNeedFixedComponent: CellRenderer[];
  FixedLabels: string[];
  noFixedLabels: string[];
  needFixedComponentAlignSelf: (Align | undefined)[];
  noNeedFixedComponentAlignSelf: (Align | undefined)[];
}

export interface SortEntry {
  /** Title of the column. */
  key: string;
  /** Down: the largest first. */
  status: 'arrowdown' | 'arrowup';
}

export interface SelectEntry {
  index: number;
  status: boolean;
}

/** Given to the header and the body alike. */
export interface TableProps extends TableColumns {
  data: TableRow[];
  /** Keeps the header in step with the body. */
  translateX: SidewaysOffset;
  labelHeight?: number;
  /** Least height of a row. */
  containerItemHeight?: number;
  /** Room above and below the cells of a row. */
  containerItemVertial?: number;
  labelDirection?: Align;
  /** Titles of the columns that sort. The caller orders `data` itself. */
  sortKey?: string[];
  sortData?: (entry: SortEntry) => void;
  /** Rows can be selected when both are given. */
  clickIndex?: SelectEntry[];
  setClickIndex?: (entries: SelectEntry[]) => void;
  /** Given, a press on a row does only this. */
  onItemPress?: (index: number, row: TableRow) => void;
}

export function processData(columns: TableColumn[]): TableColumns {
  const frozen = columns.filter(({ isFixed }) => isFixed);
  const scrolling = columns.filter(({ isFixed }) => !isFixed);
  return {
    fixedIndex: frozen.length,
    labelWidths: [...frozen, ...scrolling].map(({ width }) => width),
    needFixedComponent: frozen.map(({ template }) => template),
    noNeedFixedComponent: scrolling.map(({ template }) => template),
    FixedLabels: frozen.map(({ label }) => label),
    noFixedLabels: scrolling.map(({ label }) => label),
    needFixedComponentAlignSelf: frozen.map(({ alignSelf }) => alignSelf),
    noNeedFixedComponentAlignSelf: scrolling.map(({ alignSelf }) => alignSelf),
  };
}

export const componentStyle = (standard: Align | undefined, own: (Align | undefined)[], column: number) =>
  own[column] || standard || 'flex-start';

interface TableSizes {
  labelHeight?: number;
  containerItemHeight?: number;
}

export const createTableProps = ({ labelHeight = 30, containerItemHeight = 55 }: TableSizes = {}) => ({
  labelDirection: 'flex-start' as const,
  labelHeight,
  containerItemHeight,
  data: [] as TableRow[],
});
