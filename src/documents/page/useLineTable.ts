import { useMemo } from 'react';
import { openPage } from '@/services/navigation';
import { totalOf } from '@/services/rows';
import type { DslColumn } from '@/components/layout/layout';
import type { BillRecord } from './requests';
import {
  createTableColumn,
  createTableProps,
  partNumberCell,
  processData,
  useTableOffset,
  type PartIcon,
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

  const layout = useMemo(() => {
    const iconsOf = (line: BillRecord): PartIcon[] => {
      if (!line.id) return [];
      const { id, imageid = '' } = line;
      const camera: PartIcon = {
        icon: 'ion/camera',
        name: '拍照上传',
        active: Boolean(imageid) && String(imageid) !== '0',
        count: Number(line.Count) || 0,
        onPress: () => upload({ id, imageid }),
      };
      const toShelf = () => openPage('ScanBillPutOnKuWei', { id: line.StockID });
      const toCode = () => openPage('ScanCodeTakeQrCode', { BillID, id });
      // Without its stock a line's goods can't be shelved.
      if (Type === 'KuWei' && line.StockID)
        return [camera, { icon: 'ion/scan', name: '扫描库位', onPress: toShelf }];
      if (Type === 'SaoMa') return [camera, { icon: 'ion/scan', name: '扫码', onPress: toCode }];
      return [camera];
    };
    return processData(createTableColumn(columns, { PartNo: partNumberCell(iconsOf) }));
  }, [columns, Type, upload, BillID]);

  const translateX = useTableOffset();
  return useMemo(() => ({ ...createTableProps(), ...layout, data, translateX }), [layout, data, translateX]);
}
