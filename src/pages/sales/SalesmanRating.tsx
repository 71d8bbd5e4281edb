/*
 * Feeds a fixed set of sample figures into the shared rating page. The arrays below are arranged
 * by year and by quarter into one rating object, built once when the module loads.
 */
import { chartColors } from '@/components/chart/config';
import { quarterly, yearly, type Rating } from '@/components/rating/rating';
import { RatingPage } from '@/components/rating/RatingPage';
import { score } from '@/components/rating/samples';

/** Examples: no server tells ratings yet. */
const address = '深圳市福田区示例路1号';
const sales = [86, 92, 78, 71, 69, 83];
const averages = [80, 75, 72, 70, 66, 64];
/**
 * The keys double as names of the series: bars, beside and line in the next constant refer to them
 * by the same text, so a key has to be renamed in both places.
 */
const scores = { 销售额: sales, 订单量: [42, 45, 38, 36, 33, 40], 利润率: averages };
const bars = { bars: '销售额', beside: '订单量', line: '利润率', lineTop: 100 };
const debts = { title: '用户是否欠款', sbuTitle: '近1年内无明显异常欠款', status: true };

/**
 * risks repeats one and the same debts object six times, so changing it in one place would change
 * all six. details starts from '', which gives 个人地址 without a number, followed by 个人地址1 to 个人地址5.
 */
const rating: Rating = {
  title: '客户评级',
  word: '客户',
  score,
  history: {
    按年: { ...bars, rows: yearly(scores) },
    按季度: { ...bars, rows: quarterly(scores) },
  },
  risksTitle: '风险预警',
  risks: Array.from({ length: 6 }, () => debts),
  about: [
    ['客户名称', '示例电子有限公司'],
    ['个人地址', address],
  ],
  details: ['', 1, 2, 3, 4, 5].map((number) => [`个人地址${number}`, '深圳市福田区']),
  comparison: { title: '同时期纵向分析', source: '利润表' },
  charts: {
    按年: [
      {
        title: '营收及增速',
        bars: '分数',
        line: '平均分数',
        lineTop: 100,
        fill: chartColors.yellow,
        rows: yearly({ 分数: sales, 平均分数: averages }),
      },
    ],
  },
  growth: [
    ['最新一期净利润超过', '75.06%', '的上市公司'],
    ['最新一期扣非后净利润超过', '77.21%', '的上市公司'],
    ['最新一期ROE超过', '90.66%', '的上市公司'],
  ],
};

/** How a salesman is judged. */
export default function SalesmanRating() {
  return <RatingPage rating={rating} />;
}
