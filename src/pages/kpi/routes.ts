import { page } from '@/components/routes';

export const KPIScreen = [
  page('YeWuKPI', '业务KPI'),
  page('YeWuListKPI', '业务员列表'),
  page('PurchaseKPI', '采购KPI'),
  page('PurchaseListKPI', '采购员列表'),
  page('HouQinKPI', '后勤KPI'),
  page('HouQinListKPI', '后勤列表'),
  page('CaiWuKPI', '财务KPI'),
  page('CaiWuListKPI', '财务列表'),
  page('XSBuMenKPI', '销售部门KPI'),
  page('XSBuMenListKPI', '销售部门列表'),
  page('CGBuMenKPI', '采购部门KPI'),
  page('CGBuMenListKPI', '采购部门列表'),
];
