import { ApiNext } from './endpoints';

export type PeriodCode = 'Day' | 'Week' | 'Month';

export const DaPanActionName: Record<PeriodCode, string> = { Day: '今日', Week: '本周', Month: '本月' };

/** An address may name anything. */
export const periodOf = (asked: unknown): PeriodCode =>
  Object.hasOwn(DaPanActionName, String(asked)) ? (asked as PeriodCode) : 'Day';

/** What the dashboards of the server rank and add up. */
export interface Ranked {
  action: PeriodCode | 'day';
  /** Shipments, when absent. */
  Type?: 'ruku' | 'shoukuan' | 'fukuan' | 'cus';
  /** About profits, in place of amounts. */
  Profit?: boolean;
}

/** "NewOrOld" compares the partners that are new with the others. */
type Ranking = 'Total' | 'Company' | 'PartNo' | 'OwnerID' | 'NewOrOld';

export const rankingPath = (ranking: Ranking, { action, Type, Profit }: Ranked) =>
  `home/dapan_${Type ?? 'chuhuodan'}_${action}.ashx?action=${ranking}${Profit ? '_RMBProfit' : ''}`;

/** A key figure of the company, which has a page of its own for each period. */
export interface KeyFigure {
  name: string;
  /** Its name in the answer; the change has "_Pre" behind it. */
  field: string;
  path: (action: PeriodCode) => string;
  page:
    | 'CountShipment'
    | 'CountPurchase'
    | 'CountCollection'
    | 'CountProfit'
    | 'CountPayment'
    | 'CountNewCustomer';
}

const from = (path: string) => (action: PeriodCode) => path + action;

export const shipped: KeyFigure = {
  name: '出货',
  field: 'ChuHuoDan',
  path: from(ApiNext.DaPan_ChuHuoDan),
  page: 'CountShipment',
};

export const keyFigures: KeyFigure[] = [
  shipped,
  { name: '采购', field: 'RuKu', path: from(ApiNext.DaPan_RuKu), page: 'CountPurchase' },
  { name: '收款', field: 'ShouKuan', path: from(ApiNext.DaPan_ShouKuan), page: 'CountCollection' },
  {
    name: '利润',
    field: 'RMBTotalProfit',
    path: (action) => `${ApiNext.DaPan_ChuHuoDanRMBProfit}${action}_RMBProfit`,
    page: 'CountProfit',
  },
  { name: '付款', field: 'FuKuan', path: from(ApiNext.DaPan_FuKuan), page: 'CountPayment' },
  { name: '新客户', field: 'Cus', path: from(ApiNext.DaPan_Cus), page: 'CountNewCustomer' },
];
