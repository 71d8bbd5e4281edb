import dayjs from 'dayjs';
import type { CardLayout } from '@/components/list/cards/card';
import { getParams } from '@/components/list/listRequest';
import type { IconName } from '@/components/ui/Icon';
import { ask } from '@/services/ask';
import { rowsOf } from '@/services/rows';
import type { HighSearchOption } from './HighSearch';

/** A list of parties under one of several options: a level, a category, a warning, or a figure that ranks them. */
export interface BoardCard {
  name: string;
  icon: IconName;
  /** Names the handler, and goes out with each list. */
  BillPage: string;
  /** The handlers' files, where they are spelled otherwise. */
  files?: { list?: string; count?: string };
  /** The query field that takes the option, or the figures by which the server ranks. */
  by: { level: string; sends: 'Name' | 'index' } | { measures: readonly Measure[] };
  fields: CardLayout['fields'];
  /** Keys of date and amount, where they aren't the usual ones. */
  date?: string;
  amount?: string;
}

type Measure = readonly [Name: string, index: string];

const salesMeasures: readonly Measure[] = [
  ['销售金额', 'RMBAmount'],
  ['销售利润', 'RMBTotalProfit'],
  ['订单数', 'Orders'],
  ['出货量', 'HasSentQty'],
  ['收款金额', 'ShouKuan_RMBAmount'],
  ['应收款', 'YingShou_RMBAmount'],
  ['销售利润率', 'SaleProfitPercent'],
  ['成本利润率', 'CostProfitPercent'],
  ['销售总成本', 'RMBTotalCost'],
];
const purchaseMeasures: readonly Measure[] = [
  ['采购金额', 'RMBAmount'],
  ['采购利润', 'RMBTotalProfit'],
  ['订单数', 'Orders'],
  ['入库量', 'ReceiveQty'],
  ['付款金额', 'FuKuan_RMBAmount'],
  ['应付款', 'YingFu_RMBAmount'],
];

const byIndex = (level: string) => ({ by: { level, sends: 'index' } }) as const;
const byName = (level: string) => ({ by: { level, sends: 'Name' } }) as const;

const line = (name: string, key: string) => ({ name, key });
const owner = line('', 'OwnerID');
const owned = line('拥有人:', 'OwnerID');
const starred = [line('星级:', 'Star'), owner];
const amountAndProfit = [line('采购金额:', 'RMBAmount'), line('采购利润:', 'RMBTotalProfit')];

const icons = {
  kind: 'material/shape-outline',
  rating: 'material/medal-outline',
  business: 'material/briefcase-outline',
  source: 'material/account-arrow-right-outline',
  province: 'material/map-marker-outline',
  area: 'material/map-outline',
  up: 'material/trending-up',
  down: 'material/trending-down',
  due: 'material/calendar-clock-outline',
  warning: 'material/alert-outline',
} as const satisfies Record<string, IconName>;

export type Boards = Readonly<Record<string, readonly BoardCard[]>>;

/** The boards by the page that shows them. */
export const customerBoards: Boards = {
  CusLevel: [
    {
      name: '客户级别',
      icon: icons.kind,
      BillPage: 'JiBie_JiBie',
      ...byIndex('JiBie'),
      fields: starred,
    },
    {
      name: '客户星级',
      icon: 'material/star-outline',
      BillPage: 'JiBie_XingJi',
      files: { count: 'jibie_xingji' },
      ...byIndex('Star'),
      fields: starred,
    },
    {
      name: '客户评级',
      icon: icons.rating,
      BillPage: 'JiBie_PingJi',
      files: { count: 'jibie_pingji' },
      ...byName('LevelCode'),
      fields: starred,
    },
  ],
  CusCategory: [
    {
      name: '主营业务',
      icon: icons.business,
      BillPage: 'LeiBie_ZhuYing',
      ...byName('MainDeal'),
      fields: [line('主营业务:', 'MainDeal'), owner],
    },
    {
      name: '客户类型',
      icon: icons.kind,
      BillPage: 'LeiBie_LeiXing',
      ...byName('CompanyType'),
      fields: [line('客户类型:', 'CompanyType'), owner],
    },
    {
      name: '客户来源',
      icon: icons.source,
      BillPage: 'LeiBie_LaiYuan',
      ...byName('CusVenSource'),
      fields: [line('客户来源:', 'CusVenSource'), owner],
    },
    {
      name: '客户省份',
      icon: icons.province,
      BillPage: 'LeiBie_Province',
      ...byName('Province'),
      fields: [owner],
    },
    {
      name: '客户区域',
      icon: icons.area,
      BillPage: 'LeiBie_QuYu',
      ...byName('CountryArea'),
      fields: [line('客户区域:', 'CountryArea'), owner],
    },
  ],
  XSBangDan: [
    {
      name: '销售升榜',
      icon: icons.up,
      BillPage: 'BangDan_ShengBang',
      by: { measures: salesMeasures },
      fields: [owner],
      date: '',
    },
    {
      name: '销售降榜',
      icon: icons.down,
      BillPage: 'BangDan_JiangBang',
      by: { measures: salesMeasures },
      fields: [owner],
      date: '',
    },
  ],
  XSYuJing: [
    {
      name: '销售交期',
      icon: icons.due,
      BillPage: 'XSYuJing_JiaoQi',
      ...byIndex('JiaoQi'),
      fields: [line('', 'ChuHuoDanPEDate')],
      date: '',
    },
    {
      name: '出货预警',
      icon: icons.warning,
      BillPage: 'XSYuJing_ChuHuo',
      ...byIndex('ChuHuo'),
      fields: [line('', 'ChuHuoDanPEDate')],
      date: '',
    },
  ],
  CusXHYuJing: [
    {
      name: '金额预警',
      icon: icons.warning,
      BillPage: 'StockYuJing_Amount',
      ...byIndex('AmountType'),
      fields: [owner],
      amount: 'RMBAmount_PartNo',
    },
    {
      name: '利润预警',
      icon: icons.warning,
      BillPage: 'StockYuJing_LiRun',
      ...byIndex('LiRunType'),
      fields: [owner],
      amount: 'RMBProfit_PartNo',
    },
  ],
};

export const supplierBoards: Boards = {
  SupGuanLi: [
    {
      name: '供应商级别',
      icon: icons.kind,
      BillPage: 'Sup_JiBie_JiBie',
      ...byIndex('JiBie'),
      fields: [line('采购金额:', 'RMBAmount'), owned],
    },
    {
      name: '供应商评级',
      icon: icons.rating,
      BillPage: 'Sup_JiBie_PingJi',
      ...byName('LevelCode'),
      fields: [line('评级:', 'LevelCode'), owned],
    },
  ],
  SupCategory: [
    {
      name: '主营业务',
      icon: icons.business,
      BillPage: 'Sup_LeiBie_ZhuYing',
      files: { list: 'sup_leibie_zhuying', count: 'sup_leibie_zhuying' },
      ...byName('MainDeal'),
      fields: [line('主营业务:', 'MainDeal'), owned],
    },
    {
      name: '供应商类型',
      icon: icons.kind,
      BillPage: 'Sup_LeiBie_LeiXing',
      ...byName('CompanyType'),
      fields: [line('类型:', 'CompanyType'), owned],
    },
    {
      name: '供应商来源',
      icon: icons.source,
      BillPage: 'Sup_LeiBie_LaiYuan',
      ...byName('CusVenSource'),
      fields: [line('来源:', 'CusVenSource'), owned],
    },
    {
      name: '供应商省份',
      icon: icons.province,
      BillPage: 'Sup_LeiBie_Province',
      ...byName('Province'),
      fields: [line('区域:', 'CountryArea'), owned],
    },
    {
      name: '供应商区域',
      icon: icons.area,
      BillPage: 'Sup_LeiBie_QuYu',
      ...byName('CountryArea'),
      fields: [line('区域:', 'CountryArea'), owned],
    },
  ],
  CGYuJing: [
    {
      name: '超期应付',
      icon: 'material/cash-clock',
      BillPage: 'CGYuJing_ChaoQi',
      ...byIndex('ChaoQi'),
      fields: [line('超期应付款:', 'RMBYingFu_ChaoQi'), owned],
    },
    {
      name: '采购交期',
      icon: icons.due,
      BillPage: 'CGYuJing_JiaoQi',
      ...byIndex('JiaoQi'),
      fields: [line('交期:', 'JiaoQiPEDate'), owned],
    },
    {
      name: '采购预警',
      icon: icons.warning,
      BillPage: 'CGYuJing_RuKu',
      ...byIndex('ChuHuo'),
      fields: [line('未采购天数:', 'ChuHuoDay'), owned],
    },
  ],
  SupXHYuJing: [
    {
      name: '金额预警',
      icon: icons.warning,
      BillPage: 'Sup_StockYuJing_Amount',
      ...byIndex('AmountType'),
      fields: [line('采购金额:', 'RMBAmount_PartNo'), owned],
    },
    {
      name: '利润预警',
      icon: icons.warning,
      BillPage: 'Sup_StockYuJing_LiRun',
      ...byIndex('LiRunType'),
      fields: [line('RMB利润:', 'RMBProfit_PartNo'), owned],
    },
  ],
  SupAnalysis: [
    {
      name: '采购分析',
      icon: 'material/chart-box-outline',
      BillPage: 'Sup_TongJi_RuKu',
      by: { measures: purchaseMeasures },
      fields: [line('订单数:', 'Orders'), line('入库量:', 'ReceiveQty')],
      date: 'HuanBi',
    },
    {
      name: '采购降榜',
      icon: icons.down,
      BillPage: 'Sup_TongJi_PaiHangDown',
      by: { measures: purchaseMeasures },
      fields: amountAndProfit,
      date: 'HuanBi',
    },
    {
      name: '采购升榜',
      icon: icons.up,
      BillPage: 'Sup_TongJi_PaiHangUp',
      by: { measures: purchaseMeasures },
      fields: amountAndProfit,
      date: 'HuanBi',
    },
    {
      name: '采购下降分析',
      icon: icons.down,
      BillPage: 'Sup_TongJi_SaleDown',
      by: {
        measures: [['下降金额', 'RMBAmount_Down'], ['下降比例', 'Percent_Down'], ...purchaseMeasures],
      },
      fields: [line('下降金额:', 'RMBAmount_Down'), line('下降比例:', 'Percent_Down')],
      date: 'HuanBi',
    },
    {
      name: '采购增长分析',
      icon: icons.up,
      BillPage: 'Sup_TongJi_SaleUp',
      by: {
        measures: [['增长金额', 'RMBAmount_Up'], ['增长比例', 'Percent_Up'], ...purchaseMeasures],
      },
      fields: [line('增长金额:', 'RMBAmount_Up'), line('增长比例:', 'Percent_Up')],
      date: 'HuanBi',
    },
  ],
};

/** The options of a card. The measures of a ranking need no server. */
export async function optionsOf(
  folder: string,
  { by, BillPage, files }: BoardCard,
): Promise<HighSearchOption[]> {
  if ('measures' in by) return by.measures.map(([Name, index]) => ({ Name, index }));
  const reply = await ask(`${folder}/${files?.count ?? BillPage}.ashx?action=Count`);
  return rowsOf(reply) as unknown as HighSearchOption[];
}

/** Rankings are those of the current month. */
function thisMonth() {
  const today = dayjs();
  return getParams({
    BillDateType: 'thismonth',
    BillDateType_text: '本月',
    StartBillDate: today.startOf('month').format('YYYY-MM-DD'),
    EndBillDate: today.format('YYYY-MM-DD'),
  });
}

/** A page of the parties that stand under an option. */
export function requestRows(
  folder: string,
  { by, BillPage, files }: BoardCard,
  option: HighSearchOption,
  pageindex: number,
) {
  const ranks = 'measures' in by;
  return ask<{ total: number; rows: Record<string, unknown>[] }>(
    `${folder}/${files?.list ?? BillPage}.ashx?action=List`,
    {
      query: {
        BillPage,
        pagesize: 20,
        pageindex,
        ...(ranks ? { sort: option.index, order: 'desc' } : { [by.level]: option[by.sends] }),
      },
      body: ranks ? thisMonth() : undefined,
    },
  );
}
