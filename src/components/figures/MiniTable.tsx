import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { numbered } from '@/components/list/usePages';
import {
  amountCell,
  createTableColumn,
  endRoom,
  Table,
  TableLabel,
  useTable,
  type Align,
  type CellRenderer,
  type TableColumn,
  type TableProps,
} from '@/components/table';
import { WordButton } from '@/components/ui/Press';
import { edge } from '@/components/ui/theme';
import { windowWidth } from '@/platform/windowWidth';
import { formatAmount, textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { widthOf } from '../ui/textWidth';
import type { FigureRow } from './figureRows';

export interface MiniColumn {
  name: string;
  key: string;
  /** Its share of what room is left: 2 for the first column, 1 for the others. */
  flex?: number;
  /** In place of what its texts need. */
  width?: number;
  /** The first column begins at the left, the others end at the right. */
  align?: Align;
  /** In place of the value. */
  cell?: CellRenderer;
}

export interface MiniTableConfig {
  columns: readonly MiniColumn[];
  rows: readonly FigureRow[];
  /** Of the workbook that the whole table is exported to. */
  fileName?: string;
}

/** As "付款金额" or "销售额(万元)". */
const isAmount = (key: string) => /(金额|利润|amount|profit|\(万元?\))$/.test(key);

/** At the left of every cell. */
const inset = 10;
/** However much room the figures need. Longer names take a second line; a part number makes room for two figures only. */
const narrowestNames = 90;

const sumOf = (widths: readonly number[]) => widths.reduce((sum, width) => sum + width, 0);

/** What the columns that stand whole in a room leave of it; nothing where not even the first one does. */
function restOf(room: number, columns: readonly number[]): number {
  let rest = room;
  for (const width of columns) {
    if (width > rest) break;
    rest -= width;
  }
  return rest === room ? 0 : rest;
}

/** The columns as the table kit takes them: wide enough for their texts, and together as wide as what is seen of the table. */
export function miniColumns({ columns, rows }: MiniTableConfig, seen: number): TableColumn[] {
  const room = seen - endRoom;
  const widths = columns.map(({ name, key, width, cell }) => {
    if (width) return width;
    const texts = cell
      ? []
      : rows.map((row) => (isAmount(key) ? formatAmount(row[key] as string) : textOf(row[key])));
    return Math.ceil(inset + Math.max(widthOf(name, 13), ...texts.map((text) => widthOf(text))));
  });
  const figures = widths.slice(1);
  if (columns.length > 0 && !columns[0].width) {
    const beside = sumOf(columns[0].name === '型号' ? figures.slice(0, 2) : figures);
    widths[0] = Math.min(widths[0], Math.max(narrowestNames, room - beside));
  }
  if (figures.length > 0 && sumOf(widths) > seen) {
    // What is seen of a figure that is cut in two would read as another one: the first figure takes the room that whole ones
    // leave at rest, the last one that at the end of a swipe.
    widths[1] += Math.max(0, restOf(seen - widths[0], figures) - endRoom);
    widths[figures.length] += restOf(room - widths[0], figures.reverse());
  }
  const spare = Math.max(0, room - sumOf(widths));
  const shares = columns.map(({ flex, width }, place) => (width ? 0 : (flex ?? (place === 0 ? 2 : 1))));
  const all = sumOf(shares) || 1;
  const cells = columns.flatMap(({ key, cell = isAmount(key) ? amountCell(key) : undefined }) =>
    cell ? [[key, cell]] : [],
  );
  return createTableColumn(
    columns.map(({ name, key, align }, place) => ({
      name,
      key,
      width: widths[place] + (spare * shares[place]) / all,
      show: true,
      fixed: place === 0,
      alignSelf: align ?? (place === 0 ? 'flex-start' : 'flex-end'),
    })),
    Object.fromEntries(cells),
  );
}

const folded = 10;

interface MiniTableProps extends MiniTableConfig, Pick<TableProps, 'sortKey' | 'sortData'> {
  /** Shows the first ten rows, and the way to all of them. */
  isFold?: boolean;
}

/** A small table under a chart or in a card. */
export function MiniTable({ columns, rows, fileName, isFold = true, ...sorting }: MiniTableProps) {
  const [room, setRoom] = useState(windowWidth - 2 * (edge.card + edge.inside));
  const shown = useMemo(() => numbered(isFold ? rows.slice(0, folded) : rows), [rows, isFold]);
  const table = useTable(
    useMemo(() => miniColumns({ columns, rows: shown }, room), [columns, shown, room]),
    shown,
    { containerItemHeight: 40, ...sorting },
  );
  return (
    <View onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setRoom(layout.width)}>
      <TableLabel {...table} />
      <Table {...table} />
      {isFold && rows.length > folded && (
        <More onPress={() => openPage('TableDetail', { columns, rows, fileName })} />
      )}
    </View>
  );
}

/** The way from the first rows of a ranking to all of them. */
export const More = ({ onPress }: { onPress: () => void }) => (
  <WordButton
    title="查看更多"
    tone="quiet"
    icon="ion/chevron-forward"
    onPress={onPress}
    style={styles.more}
  />
);

const styles = StyleSheet.create({ more: { alignSelf: 'center' } });
