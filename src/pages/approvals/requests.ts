import { getParams, type ListRequest } from '@/components/list/listRequest';
import { showAlert } from '@/platform/alert';
import { documentOf, pathOf, type ApprovalType } from '@/services/approvalTypes';
import { ask, showFailure, stillSaving, write } from '@/services/ask';
import type { BillParams } from '@/services/billPages';
import { ApiNext, type Fields } from '@/services/endpoints';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { recordsOf, type BillRecord } from '@/services/rows';
import { ownKey } from '@/services/storage';

type BillId = BillParams['BillID'];

const list =
  (action: string) =>
  ({ BillPage, listedAs = BillPage }: ApprovalType): ListRequest =>
  (criteria, pageindex) =>
    ask(`shenhe/${listedAs}.ashx?action=${action}`, { query: { pageindex }, body: getParams(criteria) });

export const GetDaiShenHeList = list('List&isnoshenhe=1');
export const GetShenHeList = list('List&isyesshenhe=1');
export const GetSHListTypeMx = list('List_Detail');

/** Every action on an approval begins so. */
export const approving = ApiNext.SH_ShenQingPast;

/** The server's answer stands in brackets at the end of its message; one alone is read without them. */
export function answerOf(reply: unknown): string {
  const [first] = [reply].flat() as BillRecord[];
  const lastLine = textOf(first?.MsgText).split('\n').at(-1) ?? '';
  const answer = /\[.*\]$/.exec(lastLine)?.[0] ?? (textOf(first?.Msg) || textOf(first?.MsgText));
  return answer.replace(/^\[([^[\]]*)\]$/, '$1');
}

/** The server answers with records, or not at all. A text tells of a trouble, and is for the user unless it is a piece of them. */
function refusal(reply: unknown, said: unknown): string | undefined {
  if (typeof said === 'string' && said.trim()) return /^[^[{]*[\u4e00-\u9fff]/.test(said) ? said : '';
  if (Array.isArray(said)) return said.length && !recordsOf(said).length ? '' : undefined;
  const isEmpty = typeof said === 'string' || said === null || said === undefined;
  return isEmpty || answerOf(reply) ? undefined : '';
}

/** A document that is up for approval, and what its user calls it. */
export interface Judged {
  type: ApprovalType;
  BillID: BillId;
  name: string;
}

/** With one of these words before it, "审核通过" is still to come. Names hold their signs, too: 无锡, 未来, 先科. */
const denials =
  /未([能被经由全完获]|$)|[尚还]未|没(有|$)|不([能予可得允是满具]|$)|无[法权]|禁止|[需须]|应由|先[将由把让]|应先|^先$|^请|^待|等待/;
/** "审核通过后才能…", "审核通过失败". */
const conditions = /^([之以]?后(?![续面台])|前|(操作)?失败|出错|的?(权限|条件)|(的[^，,]*)?[，, ]*(才|方可))/;

/** The answer may also tell why the document isn't approved. */
function isSaid(done: string, answer: string): boolean {
  const [before, ...rest] = answer.split(done);
  const clause = before.split(/[，,；;。\s]/).at(-1)!;
  return rest.length > 0 && !denials.test(clause) && !conditions.test(rest.join(done));
}

const underWay = new Set<string>();

/**
 * Decides on a document, and ends with whether that is done. One decision at a time, whichever page it comes from: a second one
 * could pass the next stage too.
 */
export async function decide({ type, BillID, name }: Judged, act: () => Promise<boolean>): Promise<boolean> {
  const key = ownKey(`${type.BillPage} ${BillID}`);
  if (underWay.has(key)) {
    $ShowToast({ type: 'warning', text: stillSaving });
    return false;
  }
  underWay.add(key);
  try {
    return await act();
  } catch (reason) {
    showFailure(reason, '审核失败，请重试', name);
    return false;
  } finally {
    underWay.delete(key);
  }
}

/**
 * Acts on a document's approval, shows what the server says to it, and tells whether it is done: the answer may be a reason
 * against it.
 */
const action =
  (path: string, done: string, failure: string, extra?: Fields) =>
  async ({ type, BillID, name }: Judged): Promise<boolean> => {
    const query = { BillID, BillPage: pathOf(type), ...extra };
    const reply = await write(path, { query, refusal, about: () => name }, failure);
    if (!reply) return false;
    const answer = answerOf(reply) || done;
    showAlert(name || '提示', answer);
    return isSaid(done, answer);
  };

export const ShenHeShenQingPast = action(ApiNext.SH_ShenQingPast, '审核通过', '审核失败，请重试');
export const NoShenHeShenQingPast = action(ApiNext.SH_ShenQingPast, '审核不通过', '审核失败，请重试', {
  AuditValue: 0,
});
export const ShenHeShenQingPastUn = action(
  'comm/shenhe.ashx?action=ShenQingPastUn',
  '反审成功',
  '反审失败，请重试',
);

/** Why the server wouldn't approve the document; empty when it would. */
export async function ShenHeState(
  type: ApprovalType,
  BillID: BillId,
  { OwnerID, ExchangeRate, ...head }: BillRecord,
  amountKey: string,
): Promise<string | undefined> {
  const query = {
    BillPage: documentOf(type),
    BillID,
    OwnerID,
    SubTotalAddTax: head[amountKey],
    ExchangeRate,
  } as Fields;
  const { Msg } = await ask<{ Msg: string }>('comm/shenhe.ashx?action=ShenHeState', { query });
  return Msg;
}

export const GetShenHeView = (type: ApprovalType, id: BillId) =>
  ask(ApiNext.BillView, { query: { id, BillPage: documentOf(type) } });

/** Customers and suppliers. */
export const GetShenHeView_Comm = (type: ApprovalType, id: BillId) =>
  ask(`${type.BillPage}/${type.BillPage}.ashx?action=View_Comm`, {
    query: { id, BillPage: documentOf(type) },
  });
