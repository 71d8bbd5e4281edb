import type { DslColumn } from '@/components/layout/layout';
import { atOnce } from '@/documents/engine';
import type { BillActions } from '@/documents/page/BillTemplate';
import { openPage } from '@/services/navigation';
import { readItem, setItem_Ls } from '@/services/storage';
import { goodsToFetch, notices } from './noticeFields';
import { photoTile, StaffBill } from './StaffBill';

const keptColumns = 'SignGoodsRuKuTABLEDSL';

const layout = {
  HEADDSLVIEW: 'SignGoodsRuKuHEADDSLVIEW',
  HeadDSLView: atOnce(
    ['PENO', '单据单号'],
    ['PEDate', '入库日期'],
    ['OwnerID_text', '采购员'],
    ['UserId', '制单人', 'text'],
    'PayMethod',
    ['Tax', '开票类型', 'text'],
    'DeliveryAddress',
    'SubTotalAddTax',
    'Descr',
    'ShipTo_Address',
  ),
  TableDsl: goodsToFetch,
  saveDSLTable: (columns: DslColumn[]) => void setItem_Ls(keptColumns, columns).catch(() => undefined),
  getDSLTable: () => readItem<DslColumn[]>(keptColumns),
};

const tiles = (bill: BillActions) => [
  photoTile(bill),
  {
    text: '扫码',
    icon: 'ion/scan',
    onPress: () => openPage('SignGoodsQrCode', { BillID: bill.id }),
  } as const,
  { text: '更多操作', icon: 'ion/ellipsis-horizontal', onPress: bill.openSheet } as const,
];

/** A receipt notice whose goods are being fetched. */
export default function NoticeToSign() {
  return <StaffBill type={notices} layout={layout} tabs={['明细', '附件', '图片']} tiles={tiles} />;
}
