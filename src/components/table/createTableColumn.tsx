import type { ReactNode } from 'react';
import { px2dp } from '@/components/ui/theme';
import { formatAmount } from '@/services/format';
import type { DslColumn } from '../layout/layout';
import { AllocateCell, PartNoCell, Sum, TickCell, type AllocateActions, type LineActions } from './cells';
import type { TableColumn, TableRow } from './tableProps';

interface ColumnSettings extends LineActions, AllocateActions {
  dsl: DslColumn[];
  /** Takes the new state of a tick box, and the line's id. */
  check?: (ticked: boolean, id: unknown) => void;
}

const moneyKeys = ['amount', 'profit', '金额', '利润', 'Amount'];

function contentOf(key: string, row: TableRow, settings: ColumnSettings): ReactNode {
  if (key === 'PartNo') return <PartNoCell row={row} actions={settings} />;
  if (key === '操作') return <AllocateCell row={row} actions={settings} />;
  if (key === 'check') return <TickCell row={row} check={settings.check} />;
  if (!moneyKeys.includes(key)) return String(row[key] ?? '');
  const amount = formatAmount(row[key] as string);
  return key === 'Amount' && !row.id ? <Sum>{amount}</Sum> : amount;
}

/** The columns that a layout shows, each with the cells that its key asks for. */
export const createTableColumn = (settings: ColumnSettings): TableColumn[] =>
  settings.dsl
    .filter(({ show }) => show)
    .map(({ name, key, width, fixed, alignSelf }) => ({
      label: name,
      width: width || px2dp(100),
      isFixed: Boolean(fixed),
      alignSelf: alignSelf ?? 'flex-start',
      template: ({ row }) => contentOf(key, row, settings),
    }));
