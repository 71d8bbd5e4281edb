import { BillHeaderHouQin } from '@/components/record/BillHeader';
import { atOnce, columns } from '@/documents/engine';
import { BillTemplate, type BillActions } from '@/documents/page/BillTemplate';
import shipments from '@/documents/sales/shipments';
import { staffMayView } from './staffMayView';

/** The same for everybody: nobody arranges it. */
const layout = {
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
  TableDsl: columns(
    'ProductID',
    'WareHouse',
    'KuWei',
    'MaterialNO',
    'Type',
    'PartNo',
    'Brand',
    'Pack',
    'DC',
    'Qty',
    'HasSentQtyed',
    ['HasSentQty', '出货数量'],
    'TuiHuoQty',
    'SPQ',
    'DeliveryDate',
    'Descr',
    'CusPONO',
    'XiaoShouNO',
    'XiaoShouItem',
    'COO',
    'Stock_OwnerID_ShowText',
    'Stock_VendorID_ShowText',
  ),
};

/** A shipment as those who pick and inspect its goods see it. */
export default function PickingBill() {
  return (
    <BillTemplate
      type={shipments}
      layout={layout}
      tabs={['明细', '附件']}
      admits={staffMayView}
      header={photoTile}
    />
  );
}

const photoTile = ({ upload }: BillActions) => (
  <BillHeaderHouQin tiles={[{ text: '拍照上传', icon: 'ion/camera-outline', onPress: () => upload() }]} />
);
