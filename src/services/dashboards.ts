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

const figureOf = (kind: string) => (action: PeriodCode) => `home/dapan_${kind}.ashx?action=Count_${action}`;

export const shipped: KeyFigure = {
  name: '出货',
  field: 'ChuHuoDan',
  path: figureOf('chuhuodan'),
  page: 'CountShipment',
};

export const keyFigures: KeyFigure[] = [
  shipped,
  { name: '采购', field: 'RuKu', path: figureOf('ruku'), page: 'CountPurchase' },
  {
    name: '收款',
    field: 'ShouKuan',
    path: figureOf('shoukuan'),
    page: 'CountCollection',
  },
  {
    name: '利润',
    field: 'RMBTotalProfit',
    path: (action) => `${shipped.path(action)}_RMBProfit`,
    page: 'CountProfit',
  },
  { name: '付款', field: 'FuKuan', path: figureOf('fukuan'), page: 'CountPayment' },
  { name: '新客户', field: 'Cus', path: figureOf('cus'), page: 'CountNewCustomer' },
];
