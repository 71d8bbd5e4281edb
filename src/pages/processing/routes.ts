import { noShadow, page } from '@/components/routes';

export const FactoryScreen = [
  page('JGDingDan', '加工订单', noShadow),
  page('JGDingDanBillCh', '查看加工订单', noShadow),
  page('JGChuKu', '加工出库', noShadow),
  page('JGChuKuBillCh', '查看加工出库', noShadow),
  page('JGRuKu', '加工入库', noShadow),
  page('JGRuKuBillCh', '查看加工入库', noShadow),
];
