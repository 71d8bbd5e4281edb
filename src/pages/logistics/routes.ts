import { page, takes, type Load } from '@/components/routes';
import type { BillParams } from '@/services/billPages';
import type { DispatchParams } from './bills/DispatchBill';
import type { ScanPageKey } from './scan/flows';
import type { ScanParams } from './scan/useScan';
import type { StockItemParams } from './StockItem';

const scan =
  (key: ScanPageKey): Load<ScanParams | undefined> =>
  async () => ({ default: (await import('./scan/scanPage')).scanPageOf(key) });

export const HouQinScreen = [
  page('ScanCodeDelivery', '扫码送货', scan('ScanCodeDelivery')),
  page('DeliveryAndReceipt', '送货签收', () => import('./steps/deliveries')),
  page('DeliveryAndReceiptBillCh', '出货单', () => import('./bills/DeliveryBill'), takes<BillParams>()),
  page('ScanCodePicking', '扫码拣货', () => import('./scan/Picking')),
  page('ScanCodePickingBillCh', '拣货详情', () => import('./bills/PickingBill'), takes<BillParams>()),
  page('ExpressDelivery', '快递发货', scan('ExpressDelivery')),
  page(
    'ExpressDeliveryBillCh',
    '快递发货详情',
    () => import('./bills/DispatchBill'),
    takes<DispatchParams>(),
  ),
  page('ScanExpress', '扫描快递', scan('ScanExpress')),
  page('ScanCodeTake', '拿货扫码', () => import('./steps/collectionScan')),
  page('ScanCodeTakeBillCh', '入库单', () => import('./bills/NoticeToScan'), takes<BillParams>()),
  page('ScanCodeTakeQrCode', '拿货扫码', scan('ScanCodeTakeQrCode')),
  page('SignGoods', '拿货签收', () => import('./steps/collections')),
  page('SignGoodsBillCh', '入库单', () => import('./bills/NoticeToSign'), takes<BillParams>()),
  page('SignGoodsQrCode', '入库单-扫码', scan('SignGoodsQrCode')),
  page('ScanCodeCheckGoods', '扫码验货', () => import('./scan/Inspection')),
  page('OpenDoorSelf', '上门自提', scan('OpenDoorSelf')),
  page('ScanCodePutOn', '扫码上架', scan('ScanCodePutOn')),
  page('ScanCodePutOnKuWei', '扫描库位', scan('ScanCodePutOnKuWei')),
  page('ScanCodePutOnPiHao', '扫描批号', scan('ScanCodePutOnPiHao')),
  page('ScanCodePutOnBillCh', '出货单', () => import('./StockItem'), takes<StockItemParams>()),
  page('ScanBillPutOn', '扫单上架', scan('ScanBillPutOn')),
  page('ScanBillPutOnKuWei', '扫描库位', scan('ScanBillPutOnKuWei')),
  page('ScanBillPutOnPiHao', '扫描批号', scan('ScanBillPutOnPiHao')),
  page('ScanBillPutOnBillCh', '入库单', () => import('./bills/ReceiptToShelve'), takes<BillParams>()),
  page('ScanCodeStock', '库存扫码', scan('ScanCodeStock')),
  page('TakePhotoUpload', '上传附件', () => import('./scan/PhotosOfBill')),
  page('InventoryCount', '库存盘点', () => import('./InventoryCount')),
  page('expressPage', '寄快递', () => import('./courier/expressPage')),
  page('HouQinChuHuoDan', '出货单', () => import('./shipments/ShipmentList')),
  page('HouQinChuHuoDanBillCh', '查看出货单', () => import('./bills/ListedShipment'), takes<BillParams>()),
  page('DaiYongXingHao', '代用型号', () => import('./shipments/SubstituteList')),
  page('DaiYongXingHaoBillCh', '代用型号-详情', () => import('./shipments/Substitute')),
];
