/*
 * Turns a document's lines and columns into the props of a table. Rows and column layout are
 * memoized apart: a new search text rebuilds only the rows, a new `upload` or `lineIcon` only the
 * cells. The last step joins the two with the table's offset.
 */
import { useMemo } from 'react';
import type { DslColumn } from '@/components/layout/layout';
import {
  amountCell,
  createTableColumn,
  createTableProps,
  partNumberCell,
  processData,
  useTableOffset,
  type PartIcon,
  type TableProps,
} from '@/components/table';
import { textOf } from '@/services/format';
import { totalOf, type BillRecord } from '@/services/rows';
import { lineCells } from '../engine/lineCells';
import type { Upload } from './useUpload';

interface LineTable {
  columns: DslColumn[];
  lines: BillRecord[];
  /** Ends with the sum of all lines. */
  summed: boolean;
  /** Part of a part number; the other lines don't show. */
  searchText: string;
  upload: Upload;
  /** Stands beside the camera, for the lines that have it. Keep it the same function. */
  lineIcon?: (line: BillRecord) => PartIcon | undefined;
}

/** What the line table and its titles show. */
export function useLineTable({
  columns,
  lines,
  summed,
  searchText,
  upload,
  lineIcon,
}: LineTable): TableProps {
  const data = useMemo(() => {
    const wanted = searchText.toLowerCase();
    // Both sides are lowercased, so 'aB' finds 'Ab12'. An empty search text is part of every text
    // and keeps all lines.
    const found = lines.filter(({ PartNo }) => textOf(PartNo).toLowerCase().includes(wanted));
    const hasAmounts = columns.some(({ key }) => key === 'Amount');
    // Tells a search without a hit from a document without lines: the latter still gets its sum
    // row, with 0.
    const missed = lines.length > 0 && !found.length;
    return summed && hasAmounts && !missed ? [...found, { isSum: true, Amount: totalOf(lines) }] : found;
  }, [columns, lines, summed, searchText]);

  const layout = useMemo(() => {
    // The sum row carries no `id`, and so gets no icons.
    const iconsOf = (line: BillRecord) =>
      line.id
        ? [
            {
              icon: 'ion/camera',
              name: '拍照上传',
              active: Boolean(line.imageid) && String(line.imageid) !== '0',
              count: Number(line.Count) || 0,
              onPress: () => upload(line),
            } satisfies PartIcon,
            lineIcon?.(line),
          ]
        : [];
    // These two come after the spread, so they win over entries of the same name in `lineCells`.
    const cells = { ...lineCells, Amount: amountCell('Amount'), PartNo: partNumberCell(iconsOf) };
    return processData(createTableColumn(columns, cells));
  }, [columns, upload, lineIcon]);

  const translateX = useTableOffset();
  return useMemo(() => ({ ...createTableProps(), ...layout, data, translateX }), [layout, data, translateX]);
}
