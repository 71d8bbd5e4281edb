/*
 * Describes the six key figure pages as plain data, which `periodPage` looks up by the page's name
 * and turns into blocks. An entry says what to ask the server for, through `measures` and each
 * ranking's `of`, and how to label what comes back. Columns and fields of a ranking share their
 * keys, and these keys tie a title to the value below it. Helpers hold the titles and fields that
 * several pages have in common, so a change to one of them reaches every page that uses it.
 */
import { chartColors } from '@/components/chart/config';
import type { ChartDefinition } from '@/components/figures/ChartBlock';
import { amountsOfPeople, figureOfPeople } from '@/components/figures/people';
import type { KeyFigure, Ranked } from '@/services/dashboards';

/** Titles or fields by what a ranking shows: the name, a figure or two, and a number of documents or pieces. */
type Shown = { name: string; amount: string; profit?: string; order: string };

export interface RankingDefinition {
  title: string;
  /**
   * Goes to `rankingPath`, and so decides what the rows are about.
   */
  of: 'Company' | 'PartNo';
  columns: Shown;
  /**
   * Should have the same keys as `columns`: a key found only there gives a title to which no field
   * is copied, and a key found only here gives a value without a title.
   */
  fields: Shown;
  /** How many the server shall give; all, when absent. */
  Top?: number;
  /** One bar for each row, in place of an amount over its profit. */
  color?: string;
  /** A tap opens what the customer has got. */
  opensCustomer?: boolean;
}

interface ChartCard {
  title: string;
  chart: ChartDefinition;
}

export interface PeriodScreen {
  /** Behind the period's name, and before "概况". */
  name: string;
  /**
   * Spread beside the period's action into each request of the page, so totals, rankings and
   * charts are all asked for with the same measures. An empty object adds nothing to the action.
   */
  measures: Omit<Ranked, 'action'>;
  /** Titles of the totals, in their order. */
  tiles: string[];
  rankings: RankingDefinition[];
  /**
   * Spread into the chart card that asks by `OwnerID`.
   */
  people: ChartCard;
  /** Title of the ring that compares new partners with the others. */
  newAndOld?: string;
}

const { blue, yellow } = chartColors;

/**
 * The keys stand in the order in which the titles are shown. Replacing `order` after a spread, as
 * for part numbers, keeps it in the fourth place.
 */
const columns = (name: string): Shown => ({ name, amount: '金额', profit: '利润', order: '单数' });
/** Of part numbers, pieces are counted. */
const columnsOfParts: Shown = { ...columns('型号'), order: '数量' };
/**
 * Shared by shipments, purchases, collections and new customers; collections put another field in
 * place of `amount`. The profit and payment pages write out their own fields because they show no
 * separate profit.
 */
const company: Shown = {
  name: 'CompanyName',
  amount: 'RMBAmount',
  profit: 'RMBTotalProfit',
  order: 'Count',
};

/**
 * The record type asks for an entry for each page of `KeyFigure`. The order of `tiles` must follow
 * the server's pairs of figure and change: the three tiles of `CountProfit` take values 0, 2 and 4
 * as figures, and 1, 3 and 5 as changes. Collections and payments name no `newAndOld`, so their
 * pages leave out the ring.
 */
export const screens: Record<KeyFigure['page'], PeriodScreen> = {
  CountShipment: {
    name: '出货',
    measures: {},
    tiles: ['出货金额', '出货利润', '出货单数', '成交客户'],
    rankings: [
      {
        title: '客户排名',
        of: 'Company',
        columns: columns('客户名'),
        fields: company,
        opensCustomer: true,
      },
      {
        title: '型号排名',
        of: 'PartNo',
        columns: columnsOfParts,
        fields: { name: 'PartNo', amount: 'RMBAmount', profit: 'RMBProfit', order: 'HasSentQty' },
      },
    ],
    people: { title: '业务员排行', chart: amountsOfPeople('业务员', '业务员排行') },
    newAndOld: '新老客户销售额成交占比',
  },
  CountPurchase: {
    name: '采购',
    measures: { Type: 'ruku' },
    tiles: ['采购额', '采购利润', '订单数', '成交供应商'],
    rankings: [
      { title: '供应商排名', of: 'Company', columns: columns('供应商'), fields: company },
      {
        title: '型号排名',
        of: 'PartNo',
        columns: columnsOfParts,
        fields: { name: 'PartNo', amount: 'RMBAmount', profit: 'RMBTotalProfit', order: 'ReceiveQty' },
      },
    ],
    people: { title: '采购员排行', chart: amountsOfPeople('采购员', '采购员排行') },
    newAndOld: '新老供应商成交占比',
  },
  CountCollection: {
    name: '收款',
    measures: { Type: 'shoukuan' },
    tiles: ['收款金额', '收款利润', '收款单数', '客户数'],
    rankings: [
      {
        title: '客户收款排行',
        of: 'Company',
        columns: columns('客户名'),
        fields: { ...company, amount: 'RMBPayAmount' },
        Top: 10,
        color: blue,
      },
    ],
    people: { title: '业务员收款排行', chart: amountsOfPeople('业务员', '业务员收款排行') },
  },
  CountProfit: {
    name: '利润',
    measures: { Profit: true },
    tiles: ['出货利润', '出货单数', '成交客户'],
    rankings: [
      {
        title: '客户利润排行',
        of: 'Company',
        columns: { name: '客户名', amount: '利润', order: '单数' },
        fields: { name: 'CompanyName', amount: 'RMBTotalProfit', order: 'Count' },
        color: yellow,
      },
      {
        title: '型号利润排行',
        of: 'PartNo',
        columns: { name: '型号', amount: '利润', order: '数量' },
        fields: { name: 'PartNo', amount: 'RMBProfit', order: 'HasSentQty' },
        color: yellow,
      },
    ],
    people: { title: '业务员利润排行', chart: figureOfPeople('业务员', '利润', '业务员利润排行') },
    newAndOld: '新老客户利润比',
  },
  CountPayment: {
    name: '付款',
    measures: { Type: 'fukuan' },
    tiles: ['付款金额', '付款单数', '付款客户数'],
    rankings: [
      {
        title: '供应商付款排行',
        of: 'Company',
        columns: { name: '客户名', amount: '金额', order: '单数' },
        fields: { name: 'CompanyName', amount: 'RMBPayAmount', order: 'Count' },
        color: blue,
      },
    ],
    people: { title: '采购员付款排行', chart: figureOfPeople('采购员', '金额', '采购员付款排行') },
  },
  CountNewCustomer: {
    name: '新客户',
    measures: { Type: 'cus' },
    tiles: ['新增金额', '新增利润', '新客户单数', '新客户数量'],
    rankings: [
      {
        title: '客户成交排名',
        of: 'Company',
        columns: columns('客户名'),
        fields: company,
        Top: 10,
        color: blue,
      },
    ],
    people: { title: '业务员新客户排名', chart: amountsOfPeople('业务员', '业务员排行') },
    newAndOld: '新老客户成交占比',
  },
};
