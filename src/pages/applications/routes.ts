import { addForm, noShadow, page } from '@/components/routes';

export const ApplyScreen = [
  page('XSShouKuanTZ', '收款通知', noShadow),
  page('XSShouKuanTZBillCh', '查看收款通知', noShadow),
  page('XSShouKuanTZBillForm', '新建收款通知单', addForm, noShadow),
  page('CGFuKuanSQ', '付款申请', noShadow),
  page('CGFuKuanSQBillCh', '查看付款申请', noShadow),
  page('CGFuKuanSQBillForm', '新建付款申请单', addForm, noShadow),
  page('XSFaPiaoSQ', '销售开票', noShadow),
  page('XSFaPiaoSQBillCh', '查看销售开票', noShadow),
  page('XSFaPiaoSQBillForm', '新建销售开票单', addForm, noShadow),
  page('CGFaPiaoSQ', '采购开票', noShadow),
  page('CGFaPiaoSQBillCh', '查看采购开票', noShadow),
  page('CGFaPiaoSQBillForm', '新建采购开票单', addForm, noShadow),
  page('QiTaZCSQ', '其他支出申请', noShadow),
  page('QiTaZCSQBillCh', '其他支出申请', noShadow),
  page('QiTaZCSQBillForm', '其他支出申请', addForm, noShadow),
];
