import dayjs from 'dayjs';
import type { Criteria } from '@/components/list/criteria';
import { ask, askRecord, formOf, write } from '@/services/ask';
import { mondayOf } from '@/services/dates';
import { rowsOf } from '@/services/rows';

export type ReportType = 'date' | 'week' | 'month';

interface ReportKind {
  name: string;
  /** Follows the server's actions. */
  suffix: '' | '_Week' | '_Month';
  /** Spans of time. The list opens with the second one. */
  spans: readonly Span[];
  /** What is asked for under "Content" and "Content_Next". */
  labels: readonly [string, string];
}

export const kinds: Record<ReportType, ReportKind> = {
  date: { name: '日报', suffix: '', spans: ['昨天', '今天', '本周'], labels: ['今日总结', '明日计划'] },
  week: { name: '周报', suffix: '_Week', spans: ['上周', '本周'], labels: ['本周工作', '下周计划'] },
  month: { name: '月报', suffix: '_Month', spans: ['上月', '本月'], labels: ['本月目标', '下月计划'] },
};

/** An address may name anything. */
export const kindOf = (type: unknown): ReportKind =>
  kinds[Object.hasOwn(kinds, String(type)) ? (type as ReportType) : 'date'];

export type Span = '昨天' | '今天' | '本周' | '上周' | '本月' | '上月';

/** The first and the last day of a span, seen from a day. "昨天" goes on into that day. */
export function getBillDate(span: Span, day: string): Criteria {
  const today = dayjs(day);
  const monday = mondayOf(today);
  const days = {
    昨天: [today.subtract(1, 'day'), today],
    今天: [today, today],
    本周: [monday, monday.add(6, 'day')],
    上周: [monday.subtract(7, 'day'), monday.subtract(1, 'day')],
    本月: [today.startOf('month'), today.endOf('month')],
    上月: [today.subtract(1, 'month').startOf('month'), today.subtract(1, 'month').endOf('month')],
  };
  const [StartBillDate, EndBillDate] = days[span].map((day) => day.format('YYYY-MM-DD'));
  return { StartBillDate, EndBillDate };
}

const handler = 'oa/work.ashx?action=';

export const GetOaWorkList = (
  { suffix }: ReportKind,
  { StartBillDate, EndBillDate }: Criteria,
  pageindex: number,
) =>
  ask(`${handler}List${suffix}`, {
    query: { pageindex, StartBillDate: String(StartBillDate), EndBillDate: String(EndBillDate) },
    body: formOf(),
  });

export const ViewOaWork = ({ suffix }: ReportKind, BillID: string) =>
  askRecord(`${handler}View${suffix}`, { query: { BillID } });

/** Begins the path of every report that is saved. */
export const saving = `${handler}Save`;

export const SaveOaWork = ({ suffix }: ReportKind, report: Record<string, string>, BillID?: string) =>
  write(
    `${saving}${suffix}`,
    { query: BillID ? { BillID } : undefined, body: report, creates: !BillID },
    '提交失败，请重试',
  );

export const commentsOn = ({ suffix }: ReportKind) => ({
  changes: `${saving}${suffix}_Reply`,
  load: async (BillID: string) =>
    rowsOf(await ask(`${handler}List${suffix}_Reply`, { query: { BillID }, body: formOf() })),
  save: (BillID: string, Content: string) =>
    write(
      `${saving}${suffix}_Reply`,
      { query: { id: 0, BillID, Content }, body: formOf() },
      '评论失败，请重试',
    ),
});
