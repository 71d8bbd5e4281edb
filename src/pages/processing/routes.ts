import { page } from '@/components/routes';
import { documentList, documentPage } from '@/documents/catalogue';

export const FactoryScreen = [
  page('JGDingDan', '加工订单', documentList('JGDingDan')),
  page('JGDingDanBillCh', '查看加工订单', documentPage('JGDingDan')),
  page('JGChuKu', '加工出库', documentList('JGChuKu')),
  page('JGChuKuBillCh', '查看加工出库', documentPage('JGChuKu')),
  page('JGRuKu', '加工入库', documentList('JGRuKu')),
  page('JGRuKuBillCh', '查看加工入库', documentPage('JGRuKu')),
];
