/*
 * Holds the static table from which the workbench, its switches and the warehouse shortcuts on the
 * home page are built. `sections.ts` narrows it by role or by the server's menu, `switches.ts`
 * turns it into rows that can be switched, and `HomeMenuList` picks entries out of one section.
 * They all find things by the Chinese titles and names, so those strings act as identifiers as
 * well as labels. The filters build new arrays but pass on the same entry objects, so an entry
 * must not be changed in place.
 */
import type { IconName } from '@/components/ui/Icon';
import type { PageTaking } from '@/services/navigation';
import { everyone, financeRole, office, purchasing, sales, warehouse, workshop } from '@/services/roleGroups';
import type { Role } from '@/services/state/login';

/**
 * An entry joins what is shown with where it leads. The union ties `params` to `path`: a page that
 * takes nothing must have none, while `ReportList` needs a `type`, so 日报, 周报 and 月报 open one page
 * with `date`, `week` and `month`. A path is therefore no identity, and numbers looked up by path
 * would appear on all three. Names may recur in different sections: 采购开票 stands in both 采购管理 and
 * 收付申请. The saved switches are then matched in table order, so swapping those two sections would
 * swap their saved states.
 */
export type BenchMenuItem = {
  /** Unique within its section. The server's choice and the saved one name entries by it. */
  name: string;
  /**
   * Typed by `IconName`, so a misspelt icon fails type checking instead of showing up on screen.
   * The same icon serves the workbench tile, the row in the switches and, for the warehouse
   * shortcuts, the home page.
   */
  icon: IconName;
  /** Who may see it, where not everybody who sees the section does. */
  role?: readonly Role[];
  /** Not offered. */
  hidden?: boolean;
} & (
  | { path: PageTaking<undefined>; params?: undefined }
  | { path: 'ReportList'; params: { type: 'date' | 'week' | 'month' } }
);

/**
 * A section is found by comparing its `key` with the server's `Name`, and a server title without a
 * match here is skipped. The key is also the first half of each switch's id, as in `收付申请 采购开票`,
 * and `HomeMenuList` looks up 后勤管理 by it. Renaming a key therefore has to go together with the
 * server's menu and that lookup. The server's menu may also reorder sections; without one, the
 * order of this table stands.
 */
export interface BenchSection {
  /** Its title, by which the server names it, too. */
  key: string;
  /**
   * One colour for the whole section: each entry's icon tile gets it, and `switchesOf` hands it on
   * with the section's switches. Sections may share a colour, so it can't tell them apart.
   */
  color: string;
  /**
   * Decides whether a role gets the section at all; the role of an entry can narrow this further
   * but not widen it. For `houqin`, 后勤管理 passes and 采购管理 doesn't. Where the server's menu marks a
   * section as checked, this list is not consulted, and `chosenSections` returns a copy whose role
   * is `everyone`.
   */
  role: readonly Role[];
  /**
   * The order here is the order on screen, even with the server's menu: `chosenSections` filters
   * this array by the checked names instead of following the server's list. If the server checks
   * 报价单 first and 出货单 second, 出货单 still comes first. An entry that the server names but this array
   * lacks adds nothing.
   */
  data: readonly BenchMenuItem[];
}

/**
 * An empty list of roles, for entries that are assigned to no post. It is not the same as leaving
 * `role` out, which `mayOpen` reads as `everyone`. `hidden` works separately: `offered` drops a
 * hidden entry from the workbench whatever its role, while `switchesOf` keeps one on iOS if
 * `mayOpen` lets it through. The role of an entry is tested for the local sections and the
 * switches, but not when the server's menu chooses the entries, so there `hidden` is what keeps an
 * entry out.
 */
const nobody: Role[] = [];

/** The map of the app: every section of the workbench with what it leads to, in the order on screen. */
export const benchList: readonly BenchSection[] = [
  {
    key: '常用功能',
    color: '#fa8416',
    role: everyone,
    data: [
      { name: '库存查询', icon: 'material/magnify', path: 'StockQuery' },
      { name: '业务询价', icon: 'material/comment-question', path: 'Enquiry', role: sales },
      { name: '客户查询', icon: 'material/account-search', path: 'CusList', role: sales },
      { name: '供应商查询', icon: 'material/store', path: 'SupList', role: purchasing },
      { name: '图片库', icon: 'material/image-multiple', path: 'CredPhotoGallery', role: office },
      { name: '产品编码', icon: 'material/barcode', path: 'ProductCode', role: financeRole },
      { name: '虚拟订单', icon: 'material/clipboard-text', path: 'KaiDan' },
    ],
  },
  {
    key: '销售管理',
    color: '#648bfc',
    role: sales,
    data: [
      { name: '销售订单', icon: 'material/clipboard-text', path: 'XiaoShou' },
      { name: '出货单', icon: 'material/truck', path: 'ChuHuoDan' },
      { name: '出货申请', icon: 'material/file-document-edit', path: 'ChuHuo' },
      { name: '退货单', icon: 'material/package-variant-remove', path: 'XSTuiHuo' },
      { name: '报价单', icon: 'material/tag-text', path: 'BaoJiaDan' },
      { name: '样品订单', icon: 'material/tag-text', path: 'YangPingDan' },
      { name: '销售发票', icon: 'material/receipt-text', path: 'XSFaPiao' },
      { name: '销售目标', icon: 'material/target', path: 'ShopTarget', role: nobody, hidden: true },
      { name: '利润统计', icon: 'material/chart-bar', path: 'ProfitCount', role: nobody, hidden: true },
      { name: '销售佣金', icon: 'material/hand-coin', path: 'XSYongJin' },
      { name: '名片夹', icon: 'material/card-account-details', path: 'Contacts', role: nobody, hidden: true },
      { name: '订单分配', icon: 'material/clipboard-text', path: 'DDFenPei' },
      { name: '客户料号', icon: 'material/chip', path: 'LiaoHao' },
      { name: '销售退货申请', icon: 'material/file-document-edit', path: 'XSTuiHuoSQ' },
    ],
  },
  {
    key: '采购管理',
    color: '#49cd97',
    role: purchasing,
    data: [
      { name: '采购订单', icon: 'material/clipboard-text', path: 'CaiGouDD' },
      { name: '入库单', icon: 'material/package-down', path: 'RuKu' },
      { name: '入库通知单', icon: 'material/bell', path: 'RuKuTZ' },
      { name: '采临时询价', icon: 'material/comment-question', path: 'VenQuote' },
      { name: '报关单', icon: 'material/passport', path: 'BGDan' },
      { name: '报关入库单', icon: 'material/package-down', path: 'BGRuKu' },
      { name: '采购开票', icon: 'material/receipt-text', path: 'CGFaPiao' },
      { name: '采购佣金', icon: 'material/hand-coin', path: 'CGYongJin' },
      { name: '采购退货', icon: 'material/package-variant-remove', path: 'TuiHuo' },
      { name: '供应商料号', icon: 'material/chip', path: 'GysLiaoHao' },
      { name: '采购报价', icon: 'material/clipboard-text', path: 'CaiGouBJ' },
      { name: '采购质检', icon: 'material/clipboard-text', path: 'CaiGouZJ' },
      { name: '退货申请', icon: 'material/clipboard-text', path: 'TuiHuoSQ' },
    ],
  },
  {
    key: '客户管理',
    color: '#fb5560',
    role: sales,
    data: [
      { name: '客户', icon: 'material/store', path: 'CusList' },
      { name: '客户跟进', icon: 'material/account-clock', path: 'CustomerVisit' },
      { name: '客户资料', icon: 'material/account-box', path: 'UserProfile', role: nobody, hidden: true },
      { name: '客户级别', icon: 'material/shape', path: 'CusLevel' },
      { name: '客户类别', icon: 'material/shape', path: 'CusCategory' },
      { name: '销售榜单', icon: 'material/podium', path: 'XSBangDan' },
      { name: '销售预警', icon: 'material/alert', path: 'XSYuJing' },
      { name: '型号预警', icon: 'material/alert', path: 'CusXHYuJing' },
      { name: '投诉与建议', icon: 'material/message-alert', path: 'CusTouSuList' },
    ],
  },
  {
    key: '供应商管理',
    color: '#bb54eb',
    role: purchasing,
    data: [
      { name: '供应商', icon: 'material/store', path: 'SupList' },
      { name: '供应商管理', icon: 'material/store', path: 'SupGuanLi' },
      { name: '供应商类别', icon: 'material/shape', path: 'SupCategory' },
      { name: '采购预警', icon: 'material/alert', path: 'CGYuJing' },
      { name: '型号预警', icon: 'material/alert', path: 'SupXHYuJing' },
      { name: '供应商分析', icon: 'material/chart-bar', path: 'SupAnalysis' },
      { name: '投诉与建议', icon: 'material/message-alert', path: 'SupTouSuList' },
    ],
  },
  {
    key: '财务管理',
    color: '#fa8416',
    role: office,
    data: [
      { name: '应收款', icon: 'material/cash-plus', path: 'YingShou', role: sales },
      { name: '预收款', icon: 'material/cash-check', path: 'YuShou', role: financeRole },
      { name: '其他应收', icon: 'material/cash-plus', path: 'QiTaYS', role: purchasing },
      { name: '应付款', icon: 'material/cash-minus', path: 'YingFu', role: purchasing },
      { name: '预付款', icon: 'material/hand-coin', path: 'YuFu', role: purchasing },
      { name: '其他应付', icon: 'material/cash-minus', path: 'QiTaYF', role: purchasing },
      { name: '其他支出', icon: 'material/cart-arrow-down', path: 'QiTaZC', role: financeRole },
      { name: '其他收入', icon: 'material/piggy-bank', path: 'QiTaSR', role: financeRole },
      { name: '利润表', icon: 'material/finance', path: 'IncomeStatement', role: nobody, hidden: true },
      {
        name: '资产负债表',
        icon: 'material/scale-balance',
        path: 'AssetsLiabilities',
        role: nobody,
        hidden: true,
      },
      {
        name: '收款提醒',
        icon: 'material/bell-ring',
        path: 'CollectionReminder',
        role: nobody,
        hidden: true,
      },
      {
        name: '对账提醒',
        icon: 'material/bell-ring',
        path: 'ReconciliationReminder',
        role: nobody,
        hidden: true,
      },
      { name: '付款统计', icon: 'material/cash-plus', path: 'FuKuan', role: purchasing },
      { name: '收款统计', icon: 'material/cash-check', path: 'ShouKuan', role: financeRole },
      { name: '客户对账', icon: 'material/bell-ring', path: 'DuiZhangXS', role: sales },
      { name: '采购对账', icon: 'material/bell-ring', path: 'DuiZhangCG', role: purchasing },
      { name: '加工对账', icon: 'material/bell-ring', path: 'DuiZhangJG', role: purchasing },
      { name: '手工开票', icon: 'material/cash-plus', path: 'SgFaPiaoSQ', role: financeRole },
      { name: '采购手工开票', icon: 'material/cash-plus', path: 'CGSgFaPiaoSQ', role: sales },
    ],
  },
  {
    key: '收付申请',
    color: '#648bfc',
    role: office,
    data: [
      { name: '收款通知', icon: 'material/cash-plus', path: 'XSShouKuanTZ', role: sales },
      { name: '付款申请', icon: 'material/cash-check', path: 'CGFuKuanSQ', role: purchasing },
      { name: '销售开票', icon: 'material/bell', path: 'XSFaPiaoSQ', role: sales },
      { name: '采购开票', icon: 'material/cash-plus', path: 'CGFaPiaoSQ', role: purchasing },
      { name: '其他支出', icon: 'material/cash-minus', path: 'QiTaZCSQ', role: financeRole },
    ],
  },
  {
    key: '后勤管理',
    color: '#49cd97',
    role: warehouse,
    data: [
      { name: '扫码送货', icon: 'material/barcode-scan', path: 'ScanCodeDelivery' },
      { name: '送货签收', icon: 'material/clipboard-check', path: 'DeliveryAndReceipt' },
      { name: '扫码拣货', icon: 'material/basket', path: 'ScanCodePicking' },
      { name: '快递发货', icon: 'material/truck-fast', path: 'ExpressDelivery' },
      { name: '拿货扫码', icon: 'material/barcode-scan', path: 'ScanCodeTake' },
      { name: '拿货签收', icon: 'material/draw', path: 'SignGoods' },
      { name: '扫码验货', icon: 'material/barcode-scan', path: 'ScanCodeCheckGoods' },
      { name: '上门自提', icon: 'material/walk', path: 'OpenDoorSelf' },
      { name: '扫码上架', icon: 'material/archive-arrow-down', path: 'ScanCodePutOn' },
      { name: '扫单上架', icon: 'material/archive-arrow-down', path: 'ScanBillPutOn' },
      { name: '库存扫码', icon: 'material/warehouse', path: 'ScanCodeStock', role: nobody, hidden: true },
      { name: '上传附件', icon: 'material/camera', path: 'TakePhotoUpload' },
      {
        name: '库存盘点',
        icon: 'material/clipboard-list',
        path: 'TakePhotoUpload',
        role: nobody,
        hidden: true,
      },
      { name: '寄快递', icon: 'material/truck-fast', path: 'expressPage', role: nobody, hidden: true },
      { name: '出货单', icon: 'material/truck', path: 'HouQinChuHuoDan', role: nobody, hidden: true },
      { name: '代用型号', icon: 'material/format-list-bulleted', path: 'DaiYongXingHao', hidden: true },
      { name: '入库单', icon: 'material/package-down', path: 'RuKu' },
    ],
  },
  {
    key: '工厂加工',
    color: '#49cd97',
    role: workshop,
    data: [
      { name: '加工订单', icon: 'material/clipboard-text', path: 'JGDingDan' },
      { name: '加工出库', icon: 'material/truck', path: 'JGChuKu' },
      { name: '加工入库', icon: 'material/package-down', path: 'JGRuKu' },
    ],
  },
  {
    key: 'OA管理',
    color: '#bb54eb',
    role: everyone,
    data: [
      { name: '日报', icon: 'material/calendar-today', path: 'ReportList', params: { type: 'date' } },
      { name: '周报', icon: 'material/calendar-week', path: 'ReportList', params: { type: 'week' } },
      { name: '月报', icon: 'material/calendar-month', path: 'ReportList', params: { type: 'month' } },
      { name: '公告', icon: 'material/bullhorn', path: 'GongGaoList' },
      { name: '企业网盘', icon: 'material/folder', path: 'storeDiskPage' },
      { name: '人事管理', icon: 'material/folder-account', path: 'PersonnelManagement', hidden: true },
      { name: '外出申请', icon: 'material/briefcase', path: 'OutwardApplication', hidden: true },
      { name: '请假申请', icon: 'material/calendar-remove', path: 'LeaveApplication', hidden: true },
      { name: '加班申请', icon: 'material/clock-plus', path: 'JiaBanApplication', hidden: true },
      { name: '出差申请', icon: 'material/briefcase', path: 'ChuChaiApplication', hidden: true },
      { name: '费用申请', icon: 'material/cart-arrow-down', path: 'FeiYongApplication', hidden: true },
      { name: '考勤', icon: 'material/clock-check', path: 'ClockIn' },
    ],
  },
];
