import dayjs from 'dayjs';
import { formatRelative, formatTime, formDate as formDateAndTime, mondayOf, type Time } from './dates';

/** The sign before amounts, by currency code; an unknown code has none. */
export const CurrencyID: Readonly<Record<string, string | undefined>> = {
  RMB: '¥',
  USD: '$',
  HKD: 'HK$',
  EUR: '€',
  JPY: 'JPY¥',
  GBP: '£',
  KRW: '₩',
  AUD: 'A$',
  CAD: 'C$',
  CHF: 'CHF',
  SGD: 'S$',
  NZD: 'NZ$',
  SEK: 'kr',
  NOK: 'kr',
  DKK: 'kr',
  RUB: '₽',
  INR: '₹',
  BRL: 'R$',
  MXN: 'MX$',
  ZAR: 'R',
  TRY: '₺',
  THB: '฿',
  IDR: 'Rp',
  MYR: 'RM',
  PHP: '₱',
  VND: '₫',
};

/** Nothing is an empty text. */
export const textOf = (value: unknown): string => String(value ?? '');

/** What a text joins by ",", with blanks beside it or without. */
export const joinedIn = (value: unknown): string[] =>
  textOf(value)
    .split(',')
    .map((part) => part.trim())
    .filter(Boolean);

/** A text for a place where nobody reads an endless one. Browsers would lay that out for minutes. */
export const beginningOf = (text: string, length = 3000): string =>
  text.length > length ? `${text.slice(0, length)}…` : text;

/** A figure of the server, which may come with separators; 0 when there is none. */
export const numberOf = (value: unknown): number => Number(textOf(value).replace(/,/g, '')) || 0;

/** The date alone; the date utilities have a function of this name that adds the time. */
export const formDate = (time?: Time, separator = '-'): string => formDateAndTime(time, separator, false);

/** As "2024-3-5 09:07". */
export const formDateTime = (time?: Time, separator = '-'): string =>
  formatTime(time, `${['YYYY', 'M', 'D'].join(`[${separator || '-'}]`)} HH:mm`);

/** A moment as the server writes it, without its year and its seconds where it has them. */
export const shortTime = (time: string): string =>
  time.replace(/^\d{4}[-/]/, '').replace(/(\d:\d\d):\d\d.*$/, '$1');

export const normalReportDate = (time?: Time): string =>
  formatRelative(time, {
    today: '今天HH:mm',
    yesterday: '昨天HH:mm',
    thisYear: 'MM月DD日 HH:mm',
    other: 'YYYY年MM月DD日 HH:mm',
  });

/** The size of a file, as "1.50 K". */
export function getfilesize(size?: number | string | null): string {
  const bytes = Number(size) || 0;
  if (bytes < 1024) return `${bytes} B`;
  const step = [1, 2, 3].find((power) => bytes < 1024 ** (power + 1)) ?? 4;
  return `${(bytes / 1024 ** step).toFixed(2)} ${'BKMGT'[step]}`;
}

/** The size of an attachment, as "1.5 KB". */
export function formatBytes(size: number | string, decimals = 2): string {
  const bytes = Number(size) || 0;
  const step = bytes && Math.floor(Math.log2(bytes) / 10);
  const rounded = Number((bytes / 1024 ** step).toFixed(Math.max(0, decimals)));
  return `${rounded} ${['B', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'][step]}`;
}

/** As "1,234.50"; a text that is no number stays as it is. */
export function formatAmount(value?: number | string | null): string {
  if (value === undefined || value === null || value === '') return '--';
  const amount = Number(value);
  if (!Number.isFinite(amount)) return String(value);
  // Half a cent goes up, also where the binary number lies a trace below it, as 1.005 does.
  const cents = Math.round(Math.abs(amount) * 100 * (1 + Number.EPSILON));
  const digits = (cents / 100).toFixed(2).replace(/\B(?=(\d{3})+\.)/g, ',');
  return amount < 0 && cents > 0 ? `-${digits}` : digits;
}

/** A number with its decimals as they are, as "1,234.5"; another text stays as it is. */
export function thousands(value: unknown): string {
  const [, whole, decimals] = /^(-?\d+)(\.\d+)?$/.exec(textOf(value)) ?? [];
  return whole ? whole.replace(/\B(?=(\d{3})+$)/g, ',') + (decimals ?? '') : textOf(value);
}

/**
 * An amount of money with its sign, as "HK$34,442.40"; an unknown currency has none. It has two decimals, and a price more
 * of them where it needs more.
 */
export function money(value: unknown, currency?: unknown): string {
  const amount = thousands(value);
  const [, whole, decimals = ''] = /^(-?[\d,]+)(?:\.(\d+))?$/.exec(amount) ?? [];
  return (CurrencyID[textOf(currency)] ?? '') + (whole ? `${whole}.${decimals.padEnd(2, '0')}` : amount);
}

export type Period = 'Day' | 'Week' | 'Month' | 'LastWeek' | 'LastMonth';

/** The dates of a period that holds today, as "2024年5月13日 - 2024年5月19日". */
export function getThisRange(period: Period, pattern?: string): string {
  const today = dayjs();
  const monday = mondayOf(today);
  const days = {
    Day: [today],
    Week: [monday, monday.add(6, 'day')],
    Month: [today.startOf('month'), today.endOf('month')],
    LastWeek: [today.subtract(7, 'day'), today],
    LastMonth: [today.subtract(29, 'day'), today],
  }[period];
  const wanted = pattern || (period === 'Week' ? 'YYYY年M月D日' : 'YYYY年MM月DD日');
  return days?.map((day) => day.format(wanted)).join(' - ') ?? '';
}

/** The text after the last "."; a name without one is returned whole. */
export const getExtension = (name: string): string => name.slice(name.lastIndexOf('.') + 1);
