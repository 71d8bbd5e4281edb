import { atOnce, columns } from '@/documents/engine';
import { BillTemplate } from '@/documents/page/BillTemplate';
import shipments from '@/documents/sales/shipments';

const layout = {
  HEADDSLVIEW: 'HouQinTABCHUHUODANSTOREHEADDSLVIEW',
  HeadDSLView: atOnce(
    'CompanyName',
    ['PENO', '出货单号'],
    ['PEDate', '出货日期'],
    'OwnerID_text',
    'DeliveryAddress',
    'KuaiDiBillNO',
    'ContactID',
    'VenPONO',
    'Descr',
    'ShipTo_Address',
  ),
  fixedColumns: true,
  TableDsl: columns('PartNo', 'Brand', 'Pack', 'DC', 'HasSentQty'),
};

const noActions = [] as const;

/** A shipment with what matters to the warehouse. */
export default function ListedShipment() {
  return <BillTemplate type={shipments} layout={layout} actions={noActions} />;
}
