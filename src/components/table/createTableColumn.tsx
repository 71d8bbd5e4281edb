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
    .map(({ name, key, width, fixed, alignSelf }) => ({
      label: name,
      width: width || px2dp(100),
      isFixed: Boolean(fixed),
      alignSelf: alignSelf ?? 'flex-start',
      template: cells[key] ?? usual[key] ?? textCell(key),
    }));
