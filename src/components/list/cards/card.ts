import { formDate, money, textOf } from '@/services/format';

/** A row of a list reply. */
export type Row = Record<string, unknown>;

export interface LabelledKey {
  /** With its colon, if it has one. */
  name: string;
  key: string;
}

/** A row's key, with or without a label. */
export type FieldEntry = string | LabelledKey;

export const labelled = (entry: FieldEntry): LabelledKey =>
  typeof entry === 'string' ? { name: '', key: entry } : entry;

/** What a card shows of its row. */
export interface CardLayout {
  /** Keys of title, date (on a card of lines: number) and amount. An empty one leaves its place empty. */
  top?: readonly string[];
  /** Key of the title for rows that have none under the first. */
  titleElse?: string;
  fields?: readonly FieldEntry[];
}

export const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

/** Some amounts stand in RMB, whatever the document's currency. */
export const isInRMB = (key: string) => /^RMB(?!.*Percent)/.test(key);
const currencyOf = (row: Row, key: string) => (isInRMB(key) ? 'RMB' : (row.CurrencyID ?? 'RMB'));

export const titleOf = (row: Row, { top = [], titleElse = '' }: CardLayout): string =>
  textOf(row[top[0]]) || textOf(row[titleElse]);

/** The part number of a row that is titled by something else, unless one of its lines has it. */
export const partOf = (row: Row, { top = [], titleElse, fields = [] }: CardLayout): string =>
  titleElse === 'PartNo' &&
  textOf(row[top[0]]) !== '' &&
  !fields.some((entry) => labelled(entry).key === 'PartNo')
    ? textOf(row.PartNo)
    : '';

/** A number counts milliseconds; a text stays as it is. */
export function dateOf(row: Row, { top = [] }: CardLayout): string {
  const value = row[top[1]];
  return typeof value === 'number' && value ? formDate(value) : textOf(value || '');
}

/** The amount with its sign; nothing for none and for zero. */
export function amountOf(row: Row, { top = [] }: CardLayout): string | undefined {
  const [, , key = ''] = top;
  const value = row[key];
  return value ? money(value, currencyOf(row, key)) : undefined;
}

/** A value as cards write it. */
export const valueOf = (row: Row, key: string): string =>
  isInRMB(key) && !isEmpty(row[key]) ? money(row[key], 'RMB') : textOf(row[key]);

/** Labelled values. What the reply lacks leaves no label behind. */
export const linesOf = (row: Row, fields: readonly FieldEntry[]): string[] =>
  fields
    .map(labelled)
    .flatMap(({ name, key }) => (isEmpty(row[key]) ? [] : [`${name} ${valueOf(row, key)}`.trimStart()]));
