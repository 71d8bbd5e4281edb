/*
 * Gives six subjects a rating page and a list page each, over just two components imported on
 * demand. The keys must match `page` and `listPage` in `subjects.ts`, because both components
 * choose their subject by route name.
 */
import { page, takes } from '@/components/routes';
import type { KpiPerson } from './subjects';

const kpi = () => import('./KpiPage');
const list = () => import('./KpiList');
const person = takes<KpiPerson | undefined>();

export const KPIScreen = [
  page('YeWuKPI', '业务KPI', kpi, person),
  page('YeWuListKPI', '业务员列表', list),
  page('PurchaseKPI', '采购KPI', kpi, person),
  page('PurchaseListKPI', '采购员列表', list),
  page('HouQinKPI', '后勤KPI', kpi, person),
  page('HouQinListKPI', '后勤列表', list),
  page('CaiWuKPI', '财务KPI', kpi, person),
  page('CaiWuListKPI', '财务列表', list),
  page('XSBuMenKPI', '销售部门KPI', kpi, person),
  page('XSBuMenListKPI', '销售部门列表', list),
  page('CGBuMenKPI', '采购部门KPI', kpi, person),
  page('CGBuMenListKPI', '采购部门列表', list),
];
