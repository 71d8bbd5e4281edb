import { page } from '@/components/routes';
import { AppColor } from '@/components/ui/theme';

const whiteHeader = { headerStyle: { backgroundColor: AppColor.ColorW } };

export const CountScreen = [
  page('CountShipment', '今日出货'),
  page('CountPurchase', '今日采购'),
  page('CountCollection', '今日收款'),
  page('CountProfit', '今日利润'),
  page('CountPayment', '今日付款'),
  page('CountNewCustomer', '今日新客户'),
  page('CountSearchList', '统计搜索'),
  page('CountSmart', '智慧统计'),
  page('TypeNoRank', '热搜型号榜单'),
  page('AnalyseDetail', '统计详情'),
  page('CountDetail', '统计详情', whiteHeader),
  page('DaPanCompanyDetail', '客户详情', whiteHeader),
];
