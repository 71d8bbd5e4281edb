import { atOnce } from '@/documents/engine';
import shipments from '@/documents/sales/shipments';
import { goodsToSend, keptInMemory } from './shipmentFields';
import { StaffBill } from './StaffBill';

const layout = {
  HeadDSLView: atOnce(
    'CompanyName',
    ['PENO', '单据单号'],
    ['PEDate', '出货日期'],
    'OwnerID_text',
    ['UserId', '制单人', 'text'],
    'PayMethod',
    'Descr',
    'ShipTo_Address',
    ['Extend1', '自定义字段1', 'text'],
    ['Extend2', '自定义字段2', 'text'],
  ),
  TableDsl: goodsToSend(150),
  ...keptInMemory(),
};

/** A shipment as its driver sees it. */
export default function DeliveryBill() {
  return <StaffBill type={shipments} layout={layout} />;
}
