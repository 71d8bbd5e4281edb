import type { ReactNode } from 'react';
import type { CellColumn } from '@/platform/Cells';
import type { SidewaysOffset } from '@/platform/sideways';
import { windowWidth } from '@/platform/windowWidth';

/** A row is known by its `id`, and coloured by its `bg`. One without an `id` sums up the others. */
export type TableRow = Record<string, unknown>;

export type Align = 'flex-start' | 'center' | 'flex-end';

export interface TableCell {
  row: TableRow;
  /** The place of the row. */
  index: number;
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

/** Columns that stand side by side, with their cells. */
export interface Strip {
  templates: CellRenderer[];
  columns: CellColumn[];
}

/** The columns that keep their place at the left, and those that scroll. */
export interface TableColumns {
  frozen: Strip;
  scrolling: Strip;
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
  /** Titles of the columns that sort. The caller orders `data` itself. */
  sortKey?: string[];
  sortData?: (entry: SortEntry) => void;
  /** Rows can be selected when both are given. */
  clickIndex?: SelectEntry[];
  setClickIndex?: (entries: SelectEntry[]) => void;
  /** Given, a press on a row does only this. */
  onItemPress?: (index: number, row: TableRow) => void;
}

const stripOf = (columns: TableColumn[]): Strip => ({
  templates: columns.map(({ template }) => template),
  columns: columns.map(({ label, width, alignSelf = 'flex-start' }) => ({
    title: label,
    width,
    align: alignSelf,
  })),
});

/** Beside the columns that keep their place, another one can be read: else nothing would be left to scroll. */
const roomForFrozen = windowWidth - 110;

export function processData(columns: TableColumn[]): TableColumns {
  let right = 0;
  const frozen = columns.filter(({ isFixed, width }) => isFixed && (right += width) <= roomForFrozen);
  return {
    frozen: stripOf(frozen),
    scrolling: stripOf(columns.filter((column) => !frozen.includes(column))),
  };
}

/** Behind the last column, whose figures would else touch the side of the screen. */
export const endRoom = 10;

interface TableSizes {
  labelHeight?: number;
  containerItemHeight?: number;
}

export const createTableProps = ({ labelHeight = 30, containerItemHeight = 55 }: TableSizes = {}) => ({
  labelHeight,
  containerItemHeight,
  data: [] as TableRow[],
});
