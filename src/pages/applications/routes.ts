import { addForm, page } from '@/components/routes';

export const ApplyScreen = [
  page('XSShouKuanTZ', '收款通知'),
  page('XSShouKuanTZBillCh', '查看收款通知'),
  page('XSShouKuanTZBillForm', '新建收款通知单', addForm),
  page('CGFuKuanSQ', '付款申请'),
  page('CGFuKuanSQBillCh', '查看付款申请'),
  page('CGFuKuanSQBillForm', '新建付款申请单', addForm),
  page('XSFaPiaoSQ', '销售开票'),
  page('XSFaPiaoSQBillCh', '查看销售开票'),
  page('XSFaPiaoSQBillForm', '新建销售开票单', addForm),
  page('CGFaPiaoSQ', '采购开票'),
  page('CGFaPiaoSQBillCh', '查看采购开票'),
  page('CGFaPiaoSQBillForm', '新建采购开票单', addForm),
  page('QiTaZCSQ', '其他支出申请'),
  page('QiTaZCSQBillCh', '其他支出申请'),
  page('QiTaZCSQBillForm', '其他支出申请', addForm),
];
