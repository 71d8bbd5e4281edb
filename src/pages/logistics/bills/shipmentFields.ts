import type { PageLayout } from '@/documents/engine/types';
import { columns } from '@/documents/engine';

/** Goods as they are taken from the shelf and handed over. */
export const goodsToSend = columns(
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
);

/** The server's columns come first; nothing is kept of them. */
export const likeTheServer: Pick<PageLayout, 'saveDSLTable'> = { saveDSLTable: () => undefined };
