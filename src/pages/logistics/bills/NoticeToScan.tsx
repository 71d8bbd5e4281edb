import { useCallback } from 'react';
import { atOnce } from '@/documents/engine';
import type { BillActions } from '@/documents/page/BillTemplate';
import type { BillParams } from '@/services/billPages';
import { openPage, usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { goodsToFetch, notices } from './noticeFields';
import { keptInMemory } from './shipmentFields';
import { photoTile, StaffBill } from './StaffBill';

const layout = {
  HeadDSLView: atOnce(
    ['CompanyName', '供应商名称'],
    ['PENO', '单据单号'],
    ['PEDate', '入库日期'],
    ['OwnerID_text', '采购员'],
    'PayMethod',
    'DeliveryAddress',
    'Descr',
    'ShipTo_Address',
  ),
  TableDsl: goodsToFetch,
  ...keptInMemory(),
};

const tiles = (bill: BillActions) => [
  photoTile(bill),
  {
    text: '扫码',
    icon: 'ion/scan',
    onPress: () => openPage('ScanCodeTakeQrCode', { BillID: bill.id }),
  } as const,
];

/** A receipt notice whose goods are scanned, all together or line by line. */
export default function NoticeToScan() {
  const { BillID = '' } = usePageParams<BillParams>();
  const lineIcon = useCallback(
    ({ id }: BillRecord) =>
      ({
        icon: 'ion/scan',
        name: '扫码',
        onPress: () => openPage('ScanCodeTakeQrCode', { BillID, id: String(id) }),
      }) as const,
    [BillID],
  );
  return <StaffBill type={notices} layout={layout} tiles={tiles} lineIcon={lineIcon} />;
}
