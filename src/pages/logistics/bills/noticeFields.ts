import { columns } from '@/documents/engine';
import type { DocumentType } from '@/documents/engine/types';
import { GetShipToAuto } from '@/documents/page/requests';
import receiptNotices from '@/documents/purchasing/receiptNotices';

/** Here they tell where the goods are fetched. */
export const notices: DocumentType = { ...receiptNotices, shipTo: GetShipToAuto };

export const goodsToFetch = columns(
  'ProductID',
  'KuWei',
  'Type',
  'PartNo',
  'Brand',
  'Pack',
  'DC',
  ['ReceiveQty', '申请入库量'],
  'Qty',
  'ReceiveQtyed',
  'TuiHuoQty',
  'SiYin',
  'TechniqueData',
  'NewOld',
  'PartNoState',
  'SalesOwnerID',
  'COO',
  'Descr',
  'CaiGouDDNO',
  'CaiGouDDItem',
  'VenPONO',
);
