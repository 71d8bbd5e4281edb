/*
 * Lists the statistics pages with their route names, titles and loaders. Every loader imports its
 * module only when it is called. The six period pages share one module and differ by the key given
 * to `period`, while the other pages each import a module of their own.
 */
import { page, takes, type Load } from '@/components/routes';
import { AppColor } from '@/components/ui/theme';
import type { KeyFigure } from '@/services/dashboards';
import type { AnalysisParams } from './analysis/AnalyseDetail';
import type { CategoryParams } from './CountDetail';
import type { CompanyDetailParams } from './DaPanCompanyDetail';
import type { PeriodParams } from './periods/PeriodPage';

const whiteHeader = { headerStyle: { backgroundColor: AppColor.ColorW } };

/**
 * Wraps the made component as `default`, the shape that a page module has. Each call of the loader
 * makes a new component type, although the module itself is loaded once.
 */
const period =
  (key: KeyFigure['page']): Load<PeriodParams> =>
  async () => ({ default: (await import('./periods/PeriodPage')).periodPage(key) });

export const CountScreen = [
  page('CountShipment', '今日出货', period('CountShipment')),
  page('CountPurchase', '今日采购', period('CountPurchase')),
  page('CountCollection', '今日收款', period('CountCollection')),
  page('CountProfit', '今日利润', period('CountProfit')),
  page('CountPayment', '今日付款', period('CountPayment')),
  page('CountNewCustomer', '今日新客户', period('CountNewCustomer')),
  page('CountSearchList', '统计搜索', () => import('./CountSearchList')),
  page('CountSmart', '智慧统计', () => import('./CountSmart')),
  page('TypeNoRank', '热搜型号榜单', () => import('./TypeNoRank')),
  page('AnalyseDetail', '统计详情', () => import('./analysis/AnalyseDetail'), takes<AnalysisParams>()),
  page(
    'CountDetail',
    '统计详情',
    () => import('./CountDetail'),
    takes<CategoryParams>(({ key }) => key),
    whiteHeader,
  ),
  page(
    'DaPanCompanyDetail',
    '客户详情',
    () => import('./DaPanCompanyDetail'),
    takes<CompanyDetailParams>(({ CompanyName }) => CompanyName),
    whiteHeader,
  ),
];
