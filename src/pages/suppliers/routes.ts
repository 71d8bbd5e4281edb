import { addForm, noShadow, page } from '@/components/routes';

export const SupScreen = [
  page('SupList', '供应商', noShadow),
  page('SupListBillCh', '查看供应商', noShadow),
  page('SupListBillForm', '新增供应商', addForm, noShadow),
  page('SupListPaint', '供应商评级', noShadow),
  page('SupListCount', '供应商统计', noShadow),
  page('SupListBill', '供应商单据', noShadow),
  page('SupGuanLi', '供应商管理', noShadow),
  page('SupCategory', '供应商类别', noShadow),
  page('CGYuJing', '采购预警', noShadow),
  page('SupXHYuJing', '型号预警', noShadow),
  page('SupAnalysis', '供应商分析', noShadow),
  page('SupTouSu', '投诉与建议', noShadow),
  page('SupTouSuList', '投诉与建议列表', noShadow),
];
