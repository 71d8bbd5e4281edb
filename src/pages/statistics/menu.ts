/*
 * Holds the menu of analyses and reports as plain data, grouped by category. Each entry names the
 * page it leads to, and many entries share one page and differ by the type that goes with it. The
 * literal keys of the list also yield the type of the category names, so the data and that type
 * can't drift apart.
 */
import type { IconName } from '@/components/ui/Icon';
import type { PageTaking } from '@/services/navigation';

/**
 * The list is checked against this shape with satisfies, which keeps the narrower types of the
 * literals. Code that reads an optional field from any category has to treat the entries as
 * CountMenuItem, because a category whose entries all leave the field out doesn't have it in its
 * inferred type.
 */
export interface CountMenuItem {
  /**
   * Not unique across categories: 库存预警 stands under both 统计分析 and 预警分析. A key or lookup needs the
   * category as well.
   */
  name: string;
  title: string;
  icon: IconName;
  /**
   * Several entries may share a path, so it doesn't identify an entry either. AnalyseDetail serves
   * whole categories, and the weekly trends lead to pages of their own without a type.
   */
  path: PageTaking<undefined>;
  /** Which analysis the page opens with. */
  type?: string;
  /**
   * The entry stays in the list and is merely marked, so whoever shows the menu has to leave it
   * out. Where it is absent it reads as undefined, which counts as visible.
   */
  hidden?: boolean;
}

/** The analyses and reports, by category. */
export const CountMenuList = {
  统计分析: [
    {
      name: '型号统计',
      title: 'top10排行榜',
      icon: 'material/chart-box-outline',
      path: 'AnalyseDetail',
      type: 'TypeCount',
    },
    {
      name: '品牌分析',
      title: 'top10分析',
      icon: 'material/chart-box-outline',
      path: 'AnalyseDetail',
      type: 'BrandCount',
    },
    {
      name: '库存预警',
      title: 'top10排行榜',
      icon: 'material/chart-box-outline',
      path: 'AnalyseDetail',
      type: 'StoreTurnoverRate',
    },
    {
      name: '积压库存统计',
      title: '型号金额占比统计',
      icon: 'material/chart-box-outline',
      path: 'AnalyseDetail',
      type: 'BacklogStatistics',
    },
    {
      name: '出货库存盘点',
      title: '出货库存盘点',
      icon: 'material/chart-box-outline',
      path: 'AnalyseDetail',
      type: 'InventoryCheckForShipment',
    },
  ],
  销售分析: [
    {
      name: '业务员分析',
      title: '利润金额统计',
      icon: 'material/google-analytics',
      path: 'AnalyseDetail',
      type: 'BusinessRepresentativeAnalysis',
    },
    {
      name: '收款分析',
      title: '出货top10',
      icon: 'material/google-analytics',
      path: 'AnalyseDetail',
      type: 'CollectionAnalysis',
    },
    {
      name: '客户分析',
      title: '业务员top10',
      icon: 'material/google-analytics',
      path: 'AnalyseDetail',
      type: 'CustomerAnalysis',
    },
    {
      name: '询价分析',
      title: '业务员top10',
      icon: 'material/google-analytics',
      path: 'AnalyseDetail',
      type: 'InquiryAnalysis',
    },
  ],
  采购分析: [
    {
      name: '采购员分析',
      title: '采购员top10',
      icon: 'material/google-analytics',
      path: 'AnalyseDetail',
      type: 'PurchaserAnalysis',
    },
    {
      name: '付款分析',
      title: '供应商top10',
      icon: 'material/google-analytics',
      path: 'AnalyseDetail',
      type: 'PaymentAnalysis',
    },
    {
      name: '供应商分析',
      title: 'top10排行榜',
      icon: 'material/google-analytics',
      path: 'AnalyseDetail',
      type: 'SupplierAnalysis',
    },
    {
      name: '报价分析',
      title: 'top10排行榜',
      icon: 'material/google-analytics',
      path: 'AnalyseDetail',
      type: 'QuotationAnalysis',
    },
  ],
  预警分析: [
    { name: '供应商预警', title: '采购员top10', icon: 'material/storefront-outline', path: 'AnalyseDetail' },
    {
      name: '销售预警',
      title: '供应商top10',
      icon: 'material/package-variant-closed',
      path: 'AnalyseDetail',
    },
    {
      name: '库存预警',
      title: 'top10排行榜',
      icon: 'material/cloud-outline',
      path: 'AnalyseDetail',
      hidden: true,
    },
    {
      name: '仓库预警',
      title: 'top10排行榜',
      icon: 'material/clipboard-list-outline',
      path: 'AnalyseDetail',
    },
  ],
  大盘分析: [
    { name: '销售大盘', title: '采购员top10', icon: 'material/storefront-outline', path: 'AnalyseDetail' },
    {
      name: '采购大盘',
      title: '供应商top10',
      icon: 'material/package-variant-closed',
      path: 'AnalyseDetail',
    },
    { name: '财务大盘', title: 'top10排行榜', icon: 'material/cloud-outline', path: 'AnalyseDetail' },
    {
      name: '库存大盘',
      title: 'top10排行榜',
      icon: 'material/clipboard-list-outline',
      path: 'AnalyseDetail',
    },
  ],
  周报分析: [
    { name: '销售趋势', title: '销售趋势', icon: 'material/google-analytics', path: 'Week_Sales_Manager' },
    { name: '采购趋势', title: '采购趋势', icon: 'material/google-analytics', path: 'Week_Buy_Manager' },
    { name: '财务趋势', title: '财务趋势', icon: 'material/google-analytics', path: 'Week_Sales_Manager' },
    {
      name: '销售部门趋势',
      title: '销售部门趋势',
      icon: 'material/google-analytics',
      path: 'Week_Sales_Manager',
    },
    {
      name: '采购部门趋势',
      title: '采购部门趋势',
      icon: 'material/google-analytics',
      path: 'Week_Sales_Manager',
    },
    { name: '平台趋势', title: '平台趋势', icon: 'material/google-analytics', path: 'Week_Sales_Manager' },
    {
      name: '分公司趋势',
      title: '分公司趋势',
      icon: 'material/google-analytics',
      path: 'Week_Sales_Manager',
    },
  ],
} satisfies Record<string, CountMenuItem[]>;

/**
 * A union of the six category names. It works because satisfies checks the entries without
 * widening the keys; annotating the list as Record<string, CountMenuItem[]> would turn this into
 * plain string, and a misspelled category would compile. Adding or renaming a category above
 * changes the union by itself.
 */
export type Category = keyof typeof CountMenuList;
