import { page } from '@/components/routes';

export const FactoryScreen = [
  page('JGDingDan', '加工订单'),
  page('JGDingDanBillCh', '查看加工订单'),
  page('JGChuKu', '加工出库'),
  page('JGChuKuBillCh', '查看加工出库'),
  page('JGRuKu', '加工入库'),
  page('JGRuKuBillCh', '查看加工入库'),
];
