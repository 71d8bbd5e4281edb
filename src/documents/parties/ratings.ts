import { quarterly, yearly, type Rating, type RowsOf } from '@/components/rating/rating';
import {
  amountsAndCounts,
  findings,
  growthOf,
  measuresOf,
  profitsOf,
  purchaseFigures,
  quartersAndYears,
  radarOf,
  remark,
  salesAxes,
  salesFigures,
  score,
} from '@/components/rating/samples';

const common = { score, history: quartersAndYears, remark };

const sales = (rows: RowsOf, times?: number) => [
  amountsAndCounts('销售额及订单数', '销售额', '订单数', rows, times),
];
const purchased = (rows: RowsOf, times?: number) => [
  amountsAndCounts('采购额及订单数', '采购额', '订单数', rows, times),
  profitsOf('采购', rows, times),
];

const purchases = [...purchaseFigures, '退货金额', '退货金额占比'];

export const customerRating: Rating = {
  ...common,
  title: '客户评级',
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
  charts: { 按季度: sales(quarterly), 按年: sales(yearly, 4) },
  growth: growthOf('销售'),
  radar: radarOf('示例客户', salesAxes),
  measures: measuresOf(salesFigures),
};

export const supplierRating: Rating = {
  ...common,
  title: '供应商评级',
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
  charts: { 按季度: purchased(quarterly), 按年: purchased(yearly, 4) },
  growth: growthOf('采购'),
  radar: radarOf('示例供应商', [
    '采购金额',
    '采购利润',
    '报价条数',
    '退货金额',
    '采购金额占比',
    '采购金额增长',
  ]),
  measures: measuresOf(purchases, { targets: purchases.map(() => '50万') }),
};
