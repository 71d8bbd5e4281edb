import type { DslColumn } from '@/components/layout/layout';
import type { PageLayout } from '@/documents/engine/types';
import { columns } from '@/documents/engine';
import { ownKey } from '@/services/storage';

/** Goods as they are taken from the shelf and handed over. */
export const goodsToSend = (orderWidth = 100) =>
  columns(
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
    ['XiaoShouNO', '销售订单号', { width: orderWidth }],
    ['XiaoShouItem', '销售订单号序号', { width: orderWidth }],
    'COO',
    'Stock_OwnerID_ShowText',
  );

/** Keeps each user's columns, as the server has sent them, until the app is closed. */
export function keptInMemory(): Pick<PageLayout, 'saveDSLTable' | 'getDSLTable'> {
  const kept = new Map<string, DslColumn[]>();
  return {
    saveDSLTable: (columns) => void kept.set(ownKey(''), columns),
    getDSLTable: async () => kept.get(ownKey('')) ?? null,
  };
}
