import { numberOf, textOf } from './format';

/** A record of the server by field key: a document's head, a line, a customer, a stock row. */
export type BillRecord = Record<string, unknown>;

/** The list in a value: the value itself, {Value: list} or {rows: list}. */
function listIn(value: unknown): unknown[] | undefined {
  const wrapped = value as { Value?: unknown; rows?: unknown } | null | undefined;
  return [value, wrapped?.Value, wrapped?.rows].find(Array.isArray);
}

const isRecord = (row: unknown): row is BillRecord => typeof row === 'object' && row !== null;

/** The records in a part of an answer; none where there is no list. */
export const recordsOf = (value: unknown): BillRecord[] => (listIn(value) ?? []).filter(isRecord);

/** Beside a list, or in its place: flags, numbers, and the word that there is none. */
const saysNothing =
  /^(true|ok|success|[\d.]*|(查询|获取|操作|加载)?成功|(暂无|没有|无|未)(查询?到|找到|符合条件的|相关)*(数据|记录)[。！!]?)$/i;

/** The records of a whole answer. One that says something else than a list has failed; one that says nothing has none. */
export function rowsOf(reply: unknown): BillRecord[] {
  const list = listIn(reply);
  const { total, ...others } = Object(reply) as BillRecord;
  const isNone =
    total === undefined
      ? Object.values(others).every((value) => saysNothing.test(String(value ?? '')))
      : Number(total) === 0;
  if (!list && !isNone) throw textOf(others.Msg) || new Error('The answer has no rows.');
  return recordsOf(list);
}

/** The first of these ids that names a record: the server may write "0" where there is none. */
export const firstId = (...ids: unknown[]): string => ids.map(textOf).find((id) => id && id !== '0') ?? '';

/** One line of a document, as the server returns it. */
export interface LineRow {
  BillID?: number | string;
  PENO?: string;
  Amount?: number | string | null;
  [field: string]: unknown;
}

/** One card of a list by line: the lines of one document. */
export interface LineGroup {
  /** The first line, with the total of all. */
  dataDan: LineRow & { SubTotalAddTax: number | string };
  dataMx: LineRow[];
  id?: LineRow['BillID'];
  index?: number;
  groupFieldValue?: string;
  billId?: LineRow['BillID'];
}

/**
 * Whole-number keys come first, in ascending order, then the others as they appear: the order in which an object
 * keeps its keys.
 */
function groupBy(rows: LineRow[], keyOf: (row: LineRow) => unknown): LineRow[][] {
  const groups: Record<string, LineRow[]> = Object.create(null);
  for (const row of rows) (groups[String(keyOf(row))] ??= []).push(row);
  return Object.values(groups);
}

/** The sum of decimals loses its binary trace (0.1 + 0.2). */
export const totalOf = (rows: LineRow[]): number =>
  Number(rows.reduce((sum, { Amount }) => sum + numberOf(Amount), 0).toPrecision(15));

/**
 * What a document comes to. The end of a page may have cut it: a total that all its lines name is that of the whole, unless they
 * come to more, as where each line names its own.
 */
function wholeOf(lines: LineRow[]): number {
  const sum = totalOf(lines);
  const [named, ...others] = new Set(lines.map(({ SubTotalAddTax }) => numberOf(SubTotalAddTax)));
  return !others.length && Math.abs(named) > Math.abs(sum) ? named : sum;
}

const cardOf = (lines: LineRow[], total: number | string): LineGroup => ({
  dataDan: { ...lines[0], SubTotalAddTax: total },
  dataMx: lines,
  id: lines[0].BillID,
});

function zeroEmptyAmounts(rows: LineRow[]): void {
  for (const row of rows) if (row.Amount === '') row.Amount = 0;
}

/** Cards by document number, in the order in which their first lines stand. */
export function filterMxDate(rows: LineRow[]): LineGroup[] {
  zeroEmptyAmounts(rows);
  const documents = new Map<unknown, LineRow[]>();
  for (const row of rows) documents.set(row.PENO, [...(documents.get(row.PENO) ?? []), row]);
  return [...documents.values()].map((lines) => cardOf(lines, wholeOf(lines).toFixed(2)));
}

/** Cards by document id, the newest document first. */
export function filterCusMxBillIdDate(rows: LineRow[]): LineGroup[] {
  zeroEmptyAmounts(rows);
  return groupBy(rows, (row) => row.BillID)
    .map((lines, index) => ({ ...cardOf(lines, totalOf(lines)), index }))
    .reverse();
}

/** Cards by document id and a field of the lines, such as the supplier; without a field, by document id. */
export function filterMxBillIdDate(rows: LineRow[], field = ''): LineGroup[] {
  if (!field) return filterCusMxBillIdDate(rows);
  const valueOf = (row: LineRow) => textOf(row[field]) || 'EMPTY';
  return groupBy(rows, (row) => `${row.BillID}_${valueOf(row)}`).map((lines, index) => ({
    ...cardOf(lines, totalOf(lines)),
    id: `${textOf(lines[0].BillID)} ${valueOf(lines[0])}`,
    index,
    groupFieldValue: valueOf(lines[0]),
    billId: lines[0].BillID,
  }));
}

/** A column of a document's line table, as the server keeps it: flags and width are texts. */
export interface LayoutColumn {
  key: string;
  name: string;
  show: unknown;
  fixed: unknown;
  width: unknown;
  [field: string]: unknown;
}

/** Makes a column layout of the server ready for a table, in place: flags true or false, widths numbers. */
export function formatCell(layout: { rows?: LayoutColumn[] }): void {
  layout.rows = layout.rows
    ?.filter(({ key }) => key !== 'imageid')
    .map((column) => {
      const isPart = column.key === 'PartNo';
      return {
        ...column,
        show: Number(column.show) === 1,
        fixed: isPart || Number(column.fixed) === 1,
        width: isPart ? 150 : Math.max(100, Number(column.width) || 0),
      };
    });
}

/** How many pages the footer offers, from a number of rows divided by the page size. */
export const FloorTotalPaging = (pages: number): number => Math.max(1, Math.ceil(pages) || 0);
