import { noShadow, page } from '@/components/routes';
import { AppColor } from '@/components/ui/theme';

const whiteHeader = { headerStyle: { backgroundColor: AppColor.ColorW } };

export const CountScreen = [
  page('CountShipment', '今日出货', noShadow),
  page('CountPurchase', '今日采购', noShadow),
  page('CountCollection', '今日收款', noShadow),
  page('CountProfit', '今日利润', noShadow),
  page('CountPayment', '今日付款', noShadow),
  page('CountNewCustomer', '今日新客户', noShadow),
  page('CountSearchList', '统计搜索', noShadow),
  page('CountSmart', '智慧统计', noShadow),
  page('TypeNoRank', '热搜型号榜单', noShadow),
  page('AnalyseDetail', '统计详情', noShadow),
  page('CountDetail', '统计详情', noShadow, whiteHeader),
  page('DaPanCompanyDetail', '客户详情', noShadow, whiteHeader),
];
