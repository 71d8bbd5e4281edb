import { px2dp } from '@/components/ui/theme';
import type { DslColumn } from '../layout/layout';
import { amountCell, partNumberCell, textCell } from './cells';
import type { CellRenderer, TableColumn } from './tableProps';

const amounts = ['amount', 'profit', '金额', '利润', 'Amount'];

/** By the columns' keys. */
export type CellsByKey = Readonly<Record<string, CellRenderer>>;

const usual: CellsByKey = {
  PartNo: partNumberCell(),
  ...Object.fromEntries(amounts.map((key) => [key, amountCell(key)])),
};

/** The columns that a layout shows. What `cells` doesn't name shows the row's own text. */
export const createTableColumn = (columns: readonly DslColumn[], cells: CellsByKey = {}): TableColumn[] =>
  columns
    .filter(({ show }) => show)
    .map(({ name, key, width, fixed, alignSelf }) => {
      const template = cells[key] ?? usual[key] ?? textCell(key);
      return {
        label: name,
        width: width || px2dp(100),
        isFixed: Boolean(fixed),
        alignSelf: alignSelf ?? template.alignSelf ?? 'flex-start',
        template,
      };
    });

/** Columns that a page names itself. The first `frozen` ones keep their place at the left. */
export const ownColumns = (
  entries: readonly [key: string, name: string, width?: number][],
  frozen = 0,
): DslColumn[] =>
  entries.map(([key, name, width = 100], place) => ({ key, name, width, show: true, fixed: place < frozen }));

/** Columns that a table can't do without stand before those that the server keeps for it, and in place of theirs. */
export const withOwnColumns = (own: readonly DslColumn[], kept: readonly DslColumn[]): DslColumn[] => [
  ...own,
  ...kept.filter(({ key }) => !own.some((column) => column.key === key)),
];
