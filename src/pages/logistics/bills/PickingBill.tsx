import { atOnce, columns } from '@/documents/engine';
import shipments from '@/documents/sales/shipments';
import { goodsToSend } from './shipmentFields';
import { StaffBill } from './StaffBill';

const layout = {
  fixedColumns: true,
  HeadDSLView: atOnce(
    'CompanyName',
    ['PENO', '单据单号'],
    ['PEDate', '出货日期'],
    'OwnerID_text',
    'UserId_text',
    'TaiTouID_text',
    'Tax_text',
    'PayMethod',
    'DeliveryAddress',
    'KuaiDiBillNO',
    'Descr',
    'ShipTo_Address',
  ),
  TableDsl: [...goodsToSend(), ...columns('Stock_VendorID_ShowText')],
};

/** A shipment as those who pick and inspect its goods see it. */
export default function PickingBill() {
  return <StaffBill type={shipments} layout={layout} />;
}
