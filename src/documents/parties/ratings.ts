import { quarterly, yearly, type KpiRiskItem, type Rating } from '@/components/rating/rating';

/** Examples: no server tells ratings yet. */

const scores = {
  分数: [94.4, 92.2, 93.1, 90.5, 88.7, 89.9, 87.3, 85.6],
  名次: [4, 6, 5, 8, 11, 9, 12, 15],
};
const amounts = [86, 92, 78, 71, 69, 83, 64, 58];
const orders = [42, 45, 38, 36, 33, 40, 31, 28];

const common = {
  score: { currentScore: 94.4, lastScore: 92.2, scoreRank: 4, scoreTotal: 100 },
  history: {
    按季度: { bars: '分数', line: '名次', rows: quarterly(scores) },
    按年: { bars: '分数', line: '名次', rows: yearly(scores) },
  },
  remark: '营业收入及利润持续增长',
} satisfies Partial<Rating>;

const findings = (entries: Record<string, string>, atRisk: string[] = []): KpiRiskItem[] =>
  Object.entries(entries).map(([title, found]) => ({
    title,
    sbuTitle: `最近三个月内${found}`,
    status: !atRisk.includes(title),
  }));

const growthOf = (trade: string): Rating['growth'] =>
  ['环比增长', '同比增长'].flatMap((comparison) => [
    [`最近三个月 ${trade}金额`, '5', `元 ${comparison}`, '5.21%'] as const,
    [`最近三个月 ${trade}利润增长`, '5', `元 ${comparison}`, '5.21%'] as const,
    [`最近三个月 ${trade}单数增长`, '5', `条 ${comparison}`, '20.66%'] as const,
  ]);

const radarOf = (user: string, items: string[]) =>
  items.map((item, place) => ({ item, user, score: [96, 88, 74, 62, 81, 70][place] }));

const measure = { name: '指标', key: '指标' };
const value = { name: '数值', key: 'percent' };
const points = { name: '打分', key: 'percent2' };

export const customerRating: Rating = {
  ...common,
  word: '客户',
  risks: findings(
    {
      逾期欠款: '有超期欠款',
      是否退货: '无退货',
      是否跟进: '有跟进',
      成交次数: '成交次数上升',
      销售额下降: '销售额无下降',
      利润下降: '利润无下降',
      利润率下降: '利润率无下降',
      订单数下降: '订单数无下降',
      询价数下降: '询价数无下降',
      询价成交率下降: '询价成交率无下降',
    },
    ['逾期欠款'],
  ),
  charts: [
    {
      title: '销售额及订单数',
      bars: '销售额',
      line: '订单数',
      rows: quarterly({ 销售额: amounts, 订单数: orders }),
    },
  ],
  growth: growthOf('销售'),
  radar: radarOf('示例客户', [
    '销售金额',
    '销售利润',
    '询价条数',
    '退货金额',
    '逾期汇款金额',
    '逾期汇款金额占比率',
  ]),
  measures: {
    columns: [measure, value, points],
    rows: [
      '销售金额',
      '销售金额占比',
      '销售金额增长',
      '销售利润',
      '销售利润占比',
      '销售利润增长',
      '询价条数',
      '询价转化率',
      '退货金额',
      '退货金额占比',
      '逾期汇款金额',
      '逾期汇款金额占比',
    ].map((name) => ({ 指标: name, percent: '80%', percent2: '+5' })),
  },
};

export const supplierRating: Rating = {
  ...common,
  word: '供应商',
  risks: findings({
    是否退货: '无退货',
    成交次数: '成交次数上升',
    采购额下降: '采购额无下降',
    利润下降: '利润无下降',
    利润率下降: '利润无下降',
    订单数下降: '订单数无下降',
    报价数下降: '报价数无下降',
    报价成交率下降: '报价成交率无下降',
  }),
  charts: [
    {
      title: '采购额及订单数',
      bars: '采购额',
      line: '订单数',
      rows: quarterly({ 采购额: amounts, 订单数: orders }),
    },
    {
      title: '采购利润',
      bars: '利润',
      fill: '#FACC14',
      rows: quarterly({ 利润: [12, 14, 11, 9, 10, 12, 8, 7] }),
    },
  ],
  growth: growthOf('采购'),
  radar: radarOf('示例供应商', [
    '采购金额',
    '采购利润',
    '报价条数',
    '退货金额',
    '采购金额占比',
    '采购金额增长',
  ]),
  measures: {
    columns: [measure, value, { name: '目标', key: 'target' }, points],
    rows: [
      '采购金额',
      '采购金额占比',
      '采购金额增长',
      '采购利润',
      '采购利润占比',
      '采购利润增长',
      '报价条数',
      '报价转化率',
      '退货金额',
      '退货金额占比',
    ].map((name) => ({ 指标: name, percent: '80%', target: '50万', percent2: '+5' })),
  },
};
