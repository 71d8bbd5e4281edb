import { getParams, type ListRequest } from '@/components/list/listRequest';
import { showAlert } from '@/platform/alert';
import { noteAsker } from '@/platform/appUser';
import { documentOf, pathOf, type ApprovalType } from '@/services/approvalTypes';
import { ask, write } from '@/services/ask';
import type { BillParams } from '@/services/billPages';
import { ApiNext, type Fields } from '@/services/endpoints';
import { textOf } from '@/services/format';
import { recordsOf, type BillRecord } from '@/services/rows';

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

/**
 * The server answers with records, a success, or not at all. Any other text tells of a trouble, and is for the user unless it is a
 * piece of a record.
 */
const refusalUnless = (done: string, name: string) => (reply: unknown, said: unknown) => {
  if (typeof said === 'string' && said.trim() && !isSaid(done, said, name))
    return /^[^[{]*[\u4e00-\u9fff]/.test(said) ? said : '';
  if (Array.isArray(said)) return said.length && !recordsOf(said).length ? '' : undefined;
  const isEmpty = typeof said === 'string' || said === null || said === undefined;
  return isEmpty || answerOf(reply) ? undefined : '';
};

/** A document that is up for approval, and what its user calls it. */
export interface Judged {
  type: ApprovalType;
  BillID: BillId;
  name: string;
}

/** Where one bracket follows another, a clause ends. */
const plain = (text: string) =>
  text
    .replace(/[\])）】]\s*[[(（【]/g, '；')
    .replace(/[[\]()（）【】]/g, '')
    .trim();

/** Doesn't name what has been done. */
const success = /^((操作|(反|取消|撤销)?审核?|审批|处理|提交)?(成功|完成|完毕)|(ok|success)$)/i;

/**
 * The answer may as well be a reason against it that holds the same word. So it counts only where it begins with that, at most
 * after what the document is called, and where nothing is made a condition by it: "审核通过，才能…".
 */
function isSaid(done: string, answer: string, name: string): boolean {
  const [text, called] = [answer, name].map(plain);
  const said = (text.startsWith(called) ? text.slice(called.length) : text).replace(/^[\s:：；]+/, '');
  const [before, ...rest] = said.replace(success, done).split(done);
  return /^已?$/.test(before) && /^(?![\p{L}\p{N}]|[^\p{L}\p{N}]*(才|方可))/u.test(rest.join(done));
}

/** Or it is called "尚未审核": whoever has taken an approval back can give it again. */
const isTakenBack = (answer: string) => /未审核(?!\p{L})|已(成功)?反审|已(取消|撤[销回])审/u.test(answer);

export type Decision = 'pass' | 'unpass' | 'takenBack';

/** One decision on a document at a time, whichever page it comes from: a second one could pass the next stage too. */
export const deciding = ({ type, BillID }: Pick<Judged, 'type' | 'BillID'>) => `${type.BillPage} ${BillID}`;

/**
 * Acts on a document's approval, shows what the server says to it, and tells whether that decides it: the answer may be a reason
 * against it.
 */
const action =
  (decision: Decision, path: string, done: string, failure: string, extra?: Fields) =>
  async ({ type, BillID, name }: Judged): Promise<Decision | undefined> => {
    const query = { BillID, BillPage: pathOf(type), ...extra };
    const isHis = noteAsker();
    const reply = await write(
      path,
      { query, refusal: refusalUnless(done, name), about: () => name },
      failure,
    );
    if (!reply) return undefined;
    const answer = answerOf(reply) || done;
    if (isHis()) showAlert(name || '提示', answer);
    const isDone = isSaid(done, answer, name) || (decision === 'takenBack' && isTakenBack(answer));
    return isDone ? decision : undefined;
  };

export const ShenHeShenQingPast = action('pass', ApiNext.SH_ShenQingPast, '审核通过', '审核失败，请重试');
export const NoShenHeShenQingPast = action(
  'unpass',
  ApiNext.SH_ShenQingPast,
  '审核不通过',
  '审核失败，请重试',
  { AuditValue: 0 },
);
export const ShenHeShenQingPastUn = action(
  'takenBack',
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
