import { atOnce } from '@/documents/engine';
import type { BillActions } from '@/documents/page/BillTemplate';
import shipmentApplications from '@/documents/sales/shipmentApplications';
import shipments from '@/documents/sales/shipments';
import type { BillParams } from '@/services/billPages';
import { openPage, usePageParams } from '@/services/navigation';
import { goodsToSend, keptInMemory } from './shipmentFields';
import { photoTile, StaffBill } from './StaffBill';

/** What a courier takes: a shipment, or the application for one. */
export interface DispatchParams extends BillParams {
  BillPage: 'ChuHuo' | 'ChuHuoDan';
}

const layout = {
  HeadDSLView: atOnce(
    'CompanyName',
    ['PENO', '单据单号'],
    ['PEDate', '出货日期'],
    'OwnerID_text',
    'UserId_text',
    'Descr',
    'ShipTo_Address',
  ),
  TableDsl: goodsToSend(150),
  ...keptInMemory(),
};

const tiles = (bill: BillActions) => {
  const scan = () => openPage('ScanExpress', { BillPage: bill.BillPage, BillID: bill.id });
  return [{ text: '扫描快递', icon: 'ion/scan', onPress: scan } as const, photoTile(bill)];
};

/** What has been handed to a courier, whose waybill is scanned from here. */
export default function DispatchBill() {
  const { BillPage } = usePageParams<DispatchParams>();
  return (
    <StaffBill
      type={BillPage === 'ChuHuo' ? shipmentApplications : shipments}
      layout={layout}
      tabs={['明细', '附件', '图片']}
      tiles={tiles}
    />
  );
}
