import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { EmptyState } from '@/components/ui/EmptyState';
import type { BillActions } from '@/documents/page/BillTemplate';
import { BillPrint } from './BillPrint';
import goodsReceipts from '@/documents/purchasing/goodsReceipts';
import type { BillParams } from '@/services/billPages';
import { openPage, usePageParams } from '@/services/navigation';
import { firstId, type BillRecord } from '@/services/rows';
import { photoTile, StaffBill } from './StaffBill';

/** A goods receipt, whose lines are put on the shelf one by one. */
export default function ReceiptToShelve() {
  const navigation = useNavigation();
  const { BillID } = usePageParams<BillParams>();
  const [isPrinting, setIsPrinting] = useState(false);
  /** The place belongs to the stock row that the line has become, or else to the goods of the whole receipt. */
  const lineIcon = useCallback(
    ({ StockID }: BillRecord) =>
      ({
        icon: 'ion/scan',
        name: '扫描库位',
        onPress: () => openPage('ScanBillPutOnKuWei', { id: firstId(StockID, BillID), BillID }),
      }) as const,
    [BillID],
  );
  const tiles = (bill: BillActions) => [
    photoTile(bill),
    { text: '打印', icon: 'ion/print-outline', onPress: () => setIsPrinting(true) } as const,
    { text: '更多操作', icon: 'ion/ellipsis-horizontal', onPress: bill.openSheet } as const,
  ];
  return (
    <>
      <StaffBill
        type={goodsReceipts}
        tabs={goodsReceipts.tabs}
        tiles={tiles}
        lineIcon={lineIcon}
        missing={(id, reason) => (
          <EmptyState
            text={`没有找到入库单“${id}”`}
            detail={reason}
            action="重新扫码"
            onPress={() => navigation.dispatch(StackActions.replace('ScanBillPutOn'))}
          />
        )}
      />
      <BillPrint visible={isPrinting} setVisible={setIsPrinting} />
    </>
  );
}
