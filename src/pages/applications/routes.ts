import { addForm, page } from '@/components/routes';
import { documentList, documentPage } from '@/documents/catalogue';

export const ApplyScreen = [
  page('XSShouKuanTZ', '收款通知', documentList('XSShouKuanTZ')),
  page('XSShouKuanTZBillCh', '查看收款通知', documentPage('XSShouKuanTZ')),
  page('XSShouKuanTZBillForm', '新建收款通知单', addForm),
  page('CGFuKuanSQ', '付款申请', documentList('CGFuKuanSQ')),
  page('CGFuKuanSQBillCh', '查看付款申请', documentPage('CGFuKuanSQ')),
  page('CGFuKuanSQBillForm', '新建付款申请单', addForm),
  page('XSFaPiaoSQ', '销售开票', documentList('XSFaPiaoSQ')),
  page('XSFaPiaoSQBillCh', '查看销售开票', documentPage('XSFaPiaoSQ')),
  page('XSFaPiaoSQBillForm', '新建销售开票单', addForm),
  page('CGFaPiaoSQ', '采购开票', documentList('CGFaPiaoSQ')),
  page('CGFaPiaoSQBillCh', '查看采购开票', documentPage('CGFaPiaoSQ')),
  page('CGFaPiaoSQBillForm', '新建采购开票单', addForm),
  page('QiTaZCSQ', '其他支出申请', documentList('QiTaZCSQ')),
  page('QiTaZCSQBillCh', '其他支出申请', documentPage('QiTaZCSQ')),
  page('QiTaZCSQBillForm', '其他支出申请', addForm),
];
