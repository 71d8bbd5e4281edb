import { useMemo } from 'react';
import { openPage } from '@/services/navigation';
import { totalOf } from '@/services/rows';
import type { DslColumn } from '@/components/layout/layout';
import type { BillRecord } from './requests';
import {
  createTableColumn,
  createTableProps,
  processData,
  useTableOffset,
  type TableProps,
} from '@/components/table';
import type { BillId } from './useBill';
import type { PicturedLine } from './useUpload';

interface LineTable {
  BillID: BillId;
  columns: DslColumn[];
  lines: BillRecord[];
  /** Ends with the sum of all lines. */
  summed: boolean;
  /** Part of a part number; the other lines don't show. */
  searchText: string;
  /** Adds a scan icon to every line. */
  Type?: 'KuWei' | 'SaoMa';
  upload: (line: PicturedLine) => void;
}

/** What the line table and its titles show. */
export function useLineTable({
  BillID,
  columns,
  lines,
  summed,
  searchText,
  Type,
  upload,
}: LineTable): TableProps {
  const data = useMemo(() => {
    const wanted = searchText.toLowerCase();
    const found = lines.filter(({ PartNo }) =>
      String(PartNo ?? '')
        .toLowerCase()
        .includes(wanted),
    );
    return summed ? [...found, { Amount: totalOf(lines) }] : found;
  }, [lines, summed, searchText]);

  const layout = useMemo(
    () =>
      processData(
        createTableColumn({
          dsl: columns,
          Type,
          cameraUpload: (id, imageid) => upload({ id, imageid }),
          kuWeiBind: (line) => openPage('ScanBillPutOnKuWei', { id: line.StockID ?? line.id }),
          SaoMaBind: (line) => openPage('ScanCodeTakeQrCode', { BillID, id: line.id }),
        }),
      ),
    [columns, Type, upload, BillID],
  );

  const translateX = useTableOffset();
  return useMemo(() => ({ ...createTableProps(), ...layout, data, translateX }), [layout, data, translateX]);
}
