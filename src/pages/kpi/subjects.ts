/*
 * Describes the six subjects of the KPI pages: their routes, the people in their lists and the
 * rating shown for them. Small builders put each rating together from sample data, and `subject`
 * adds the fields that all ratings share. Everything is built once, when the module loads. The
 * pages then fetch their subject through `subjectOf`, with either of its two route names.
 */
import { monthly, quarterly, type Rating, type RowsOf } from '@/components/rating/rating';
import {
  amountsAndCounts,
  findings,
  growthOf,
  measuresOf,
  months,
  orders,
  profitsOf,
  purchaseFigures,
  radarOf,
  remark,
  salesAxes,
  salesFigures,
  score,
} from '@/components/rating/samples';
import type { PageTaking } from '@/services/navigation';

/** A person or a department, as the lists name them. */
export interface KpiPerson {
  /**
   * Both the text on the list's card and the field that its search is given.
   */
  name: string;
}

/** Whose performance is judged. */
interface KpiSubject {
  page: PageTaking<KpiPerson>;
  listPage: string;
  /** What the list calls one of them. */
  person: string;
  /** Examples. */
  people: readonly KpiPerson[];
  /**
   * Belongs to the subject, not to a person: whichever row was pressed, `KpiPage` passes on the
   * same rating.
   */
  rating: Rating;
}

/**
 * The text for each risk. `Risk` is derived from these keys, so a misspelt title in the lists
 * below fails type checking.
 */
const found = {
  逾期未收款: '无明显超期收款',
  是否跟进: '有跟进',
  是否退货: '无退货',
  成交次数: '成交次数上升',
  销售额下降: '销售额无下降',
  采购额下降: '采购额无下降',
  利润下降: '利润无下降',
  利润率下降: '利润无下降',
  订单数下降: '订单数无下降',
  询价数下降: '询价数无下降',
  报价数下降: '报价数无下降',
  询价成交率下降: '询价成交率无下降',
  报价成交率下降: '报价成交率无下降',
  应收应付: '无明显超期应收应付',
  逾期收款: '无明显逾期收款',
  逾期付款: '无明显逾期付款',
  负利润: '无明显负利润',
};
type Risk = keyof typeof found;

/**
 * Picks the texts for the given titles and keeps their order. `atRisk` is handed on as it is, and
 * is undefined where a subject names none.
 */
const risksOf = (titles: readonly Risk[], atRisk?: readonly Risk[]) =>
  findings(Object.fromEntries(titles.map((title) => [title, found[title]])), atRisk);

const overdue: readonly Risk[] = ['逾期未收款'];
const falling: readonly Risk[] = ['利润下降', '利润率下降', '订单数下降'];
/**
 * Seven titles once `falling` is spread. 业务 puts two before them and so has nine risks; a
 * department puts three before them and has ten.
 */
const fallingSales: readonly Risk[] = ['成交次数', '销售额下降', ...falling, '询价数下降', '询价成交率下降'];

/**
 * Keeps the first nine of the monthly rows. In `business` it feeds the chart of amounts and
 * counts, while the chart of profits takes its own rows, quarterly unless told otherwise.
 */
const nineMonths: RowsOf = (fields) => monthly(fields).slice(0, 9);

/** What has been sold or bought, and the profit of it. */
const business = (trade: '销售' | '采购', profitRows = quarterly) => ({
  charts: {
    按月: [
      amountsAndCounts(`${trade}额及订单数`, `${trade}额`, '订单数', nineMonths),
      profitsOf(trade, profitRows),
    ],
  },
  growth: growthOf(trade),
  remark,
});

/**
 * Position matters: the shares of 后勤 pair each name with `orders[place]`, so a name added or moved
 * here gets a different number.
 */
const deliveries = ['拣货数量', '验货数量', '发快递数量', '送货数量', '上门自提', '拿货数量'];
const reports = '汇报统计';

/**
 * Fourteen targets for the fourteen names in `salesMeasures`, so change both lists together. The
 * radar takes only the first six names but receives the whole list of targets.
 */
const salesTargets = [100, 90, 80, 100, 95, 85, 90, 100, 90, 80, 100, 90, 80, 100];
const salesMeasures = [
  '月销售毛利目标达成率',
  '老客户销售毛利总额',
  '新客户销售毛利总额',
  '询价数量完成率',
  '报价及时率',
  '询价信息跟进与备注完整性',
  '新增客户开发率',
  '回款完成率',
  '客户服务情况',
  '询价转化率',
  '销售额达成率',
  '成交客户数',
  '新客户开发数量、达成率',
  reports,
];

/** Both departments are judged by what is sold. */
const department = {
  risks: risksOf([...overdue, '是否退货', '是否跟进', ...fallingSales], overdue),
  ...business('销售'),
  radar: radarOf('示例部门', salesAxes),
};

const staff = [{ name: '陈晨' }, { name: '林晓' }];

/**
 * Leaves out the four fields that `subject` fills in, so a rating written below can't set them by
 * accident.
 */
type Judged = Omit<Rating, 'title' | 'word' | 'score' | 'history'>;

/**
 * Derives the title from the word, so 业务 becomes 业务KPI. The rating is spread last and adds to the
 * common fields.
 */
const subject = (
  word: string,
  { rating, ...subject }: Omit<KpiSubject, 'rating'> & { rating: Judged },
): KpiSubject => ({
  ...subject,
  rating: { title: `${word}KPI`, word, score, history: months, ...rating },
});

/**
 * The order counts at the front: `subjectOf` falls back to the first entry, 业务, for a key that no
 * subject has. Route names must not repeat, since the first match wins.
 */
const subjects: readonly KpiSubject[] = [
  subject('业务', {
    page: 'YeWuKPI',
    listPage: 'YeWuListKPI',
    person: '业务员',
    people: staff,
    rating: {
      risks: risksOf([...overdue, '是否跟进', ...fallingSales], overdue),
      ...business('销售', monthly),
      radar: radarOf('示例业务员', salesMeasures.slice(0, 6), salesTargets),
      measures: measuresOf(salesMeasures, { targets: salesTargets }),
    },
  }),
  subject('采购', {
    page: 'PurchaseKPI',
    listPage: 'PurchaseListKPI',
    person: '采购员',
    people: staff,
    rating: {
      risks: risksOf(['成交次数', '采购额下降', ...falling, '报价数下降', '报价成交率下降']),
      ...business('采购'),
      radar: radarOf('示例采购员', ['采购金额', '采购利润', '报价条数', ...salesAxes.slice(3)]),
      measures: measuresOf([...purchaseFigures, reports]),
    },
  }),
  subject('后勤', {
    page: 'HouQinKPI',
    listPage: 'HouQinListKPI',
    person: '后勤',
    people: staff,
    rating: {
      analysis: '售后指数分析',
      shares: deliveries.map((type, place) => ({ const: 'const', type, number: orders[place] })),
      radar: radarOf('示例后勤', deliveries),
      measures: measuresOf([...deliveries, '送货平均时长', '图片上传张数', reports], { value: '80' }),
    },
  }),
  subject('财务', {
    page: 'CaiWuKPI',
    listPage: 'CaiWuListKPI',
    person: '财务',
    people: staff,
    rating: {
      risks: risksOf([...overdue, '应收应付', '逾期收款', '逾期付款', '负利润']),
      charts: {
        按月: ['收款', '付款', '开票'].map((what) =>
          amountsAndCounts(`${what}金额及${what}单数`, `${what}金额`, `${what}单数`, monthly),
        ),
      },
      growth: growthOf('销售'),
      remark,
      radar: radarOf('示例财务', salesAxes),
      measures: measuresOf(
        [
          '回款率',
          '逾期收款金额',
          '逾期收款金额占比',
          '逾期付款金额',
          '逾期付款金额占比',
          '开票金额',
          '开票单数',
          '收款单数',
          '付款单数',
          reports,
        ],
        { value: '80' },
      ),
    },
  }),
  subject('销售部门', {
    page: 'XSBuMenKPI',
    listPage: 'XSBuMenListKPI',
    person: '销售部门',
    people: [{ name: '销售一部' }, { name: '销售二部' }],
    rating: { ...department, measures: measuresOf([...salesFigures, reports]) },
  }),
  subject('采购部门', {
    page: 'CGBuMenKPI',
    listPage: 'CGBuMenListKPI',
    person: '采购部门',
    people: [{ name: '采购一部' }, { name: '采购二部' }],
    rating: { ...department, measures: measuresOf(salesFigures) },
  }),
];

/** Whom a page is about, by its key. */
export const subjectOf = (key: string): KpiSubject =>
  subjects.find(({ page, listPage }) => page === key || listPage === key) ?? subjects[0];
