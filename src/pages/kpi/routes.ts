import { noShadow, page } from '@/components/routes';

export const KPIScreen = [
  page('YeWuKPI', '业务KPI', noShadow),
  page('YeWuListKPI', '业务员列表', noShadow),
  page('PurchaseKPI', '采购KPI', noShadow),
  page('PurchaseListKPI', '采购员列表', noShadow),
  page('HouQinKPI', '后勤KPI', noShadow),
  page('HouQinListKPI', '后勤列表', noShadow),
  page('CaiWuKPI', '财务KPI', noShadow),
  page('CaiWuListKPI', '财务列表', noShadow),
  page('XSBuMenKPI', '销售部门KPI', noShadow),
  page('XSBuMenListKPI', '销售部门列表', noShadow),
  page('CGBuMenKPI', '采购部门KPI', noShadow),
  page('CGBuMenListKPI', '采购部门列表', noShadow),
];
