/*
 * Serves the approval centre: lists for each kind of approval, the decisions themselves, their
 * history and the messages that ask for them. A decision goes through audit, which finds the bill
 * and the kind that the user may decide, and then through judge or its reversal. The results live
 * in the bill's audits, from which lists, counts and messages are worked out anew for each
 * request. Only the layout of each user's centre is kept separately, per server.
 */
import { approvalOf } from '@/services/approvalTypes';
import { formatAmount, CurrencyID as signs } from '@/services/format';
import { later, now } from '../company/calendar';
import {
  approvalFor,
  approvalKinds,
  auditOf,
  decide,
  isAsked,
  isWaiting,
  movedSince,
  takeBack,
  waiting,
  type ApprovalKind,
} from '../engine/approvals';
import { documentTypes } from '../engine/catalogue';
import { criteriaOf } from '../engine/criteria';
import { kept } from '../engine/kept';
import { documentList } from '../engine/lists';
import type { Call, Handler, Handlers } from '../engine/server';
import type { Bill } from '../engine/types';
import { channelOf } from '../sessions';

/**
 * No audit means that nobody has decided yet.
 */
const stateOf = (audit: Bill['audits'][number] | undefined) =>
  audit ? (audit.passed ? '已审核' : '审核不通过') : '待审核';

/** "仅自己审": what waits for the user, or was decided by him. "全部审", and neither of them, is what anybody does. */
function concerns(bill: Bill, kind: ApprovalKind, { user, fields }: Call) {
  if (!criteriaOf(fields).selfShenHe) return true;
  const audit = auditOf(bill, kind);
  // A decided bill concerns only the one who decided it, even if others have the same role; an
  // undecided one concerns everybody whose role may decide this kind.
  return audit ? audit.by.id === user.id : Boolean(user.role && kind.by.includes(user.role));
}

const answer = (Msg: string) => [{ MsgText: `审核结果\n[${Msg}]`, Msg }];

/** Does something to the approval that the request names. */
const audit =
  (act: (bill: Bill, kind: ApprovalKind, call: Call) => string): Handler =>
  (call) => {
    const bill = call.server.company.get(call.query.BillID);
    const kind = bill && approvalFor(bill, call.query.BillPage, call.user);
    // A bill that doesn't exist and one that the user may not decide get the same answer, as kind
    // is missing in both cases.
    return answer(kind ? act(bill, kind, call) : '无权审核该单据');
  };

/**
 * Each kind yields two lists under its own path, named by list where the kind has one and by key
 * otherwise.
 */
const lists = approvalKinds.map((kind): Handlers => {
  const { page, key, list = key } = kind;
  const row = (bill: Bill) => ({ AuditState: stateOf(auditOf(bill, kind)) });
  return {
    [`shenhe/${list}.ashx?action=List`]: documentList(page, {
      // With isnoshenhe the list holds what waits, without it only what has passed, so a refused
      // bill doesn't show up in the second case.
      of: (bill, call) =>
        isAsked(bill, kind) &&
        concerns(bill, kind, call) &&
        (call.query.isnoshenhe ? isWaiting(bill, kind) : Boolean(auditOf(bill, kind)?.passed)),
      row,
    }),
    // Whole documents, for all that its name says.
    [`shenhe/${list}.ashx?action=List_Detail`]: documentList(page, {
      // No state is filtered out here, so waiting, passed and refused bills stand together and
      // AuditState tells them apart.
      of: (bill, call) => (!kind.of || kind.of(bill)) && concerns(bill, kind, call),
      row,
    }),
  };
});

/** Whoever has applied hears that he has to do something. */
function tellOwner({ server, user }: Call, { id, page, owner, head }: Bill) {
  // Whoever refuses his own document knows it already.
  if (owner.id === user.id) return;
  const what = `${documentTypes[page].name} ${head.PENO ?? ''}`.trim();
  const notice = {
    Type: 'Msg',
    getmsg: 'undefined',
    content: `审核通知(${what})[${what}（${head.CompanyName}）未通过审核，请修改后重新提交]`,
    BillID: String(id),
    username: user.name,
  };
  server.channels.publish(channelOf(owner), JSON.stringify(notice));
}

/** Decides on a document for which nobody has decided yet, and gives the reason where that isn't possible. */
function judge(bill: Bill, kind: ApprovalKind, call: Call) {
  // Only '0' refuses; another value, or none, approves.
  const passed = call.query.AuditValue !== '0';
  // A refusal of any kind blocks the bill for the others as well: once one kind has been refused,
  // a decision on a second one ends here with that refusal.
  const made = auditOf(bill, kind) ?? bill.audits.find((audit) => !audit.passed);
  if (made) {
    const told = `${made.by.name}已${made.passed ? '审核通过' : '退回'}该单据`;
    // Repeating the same verdict merely tells who gave it, whereas the opposite one requires
    // taking back the first. Neither changes the bill.
    return made.passed === passed ? told : `${told}，请先反审`;
  }
  // Only a refusal is stopped by what has happened since; an approval goes on regardless.
  const moved = !passed && movedSince(bill);
  if (moved) return `${moved}，不能退回`;
  // All obstacles have returned by now, so the owner is told only of a refusal that has really
  // been recorded.
  decide(bill, kind, call.user, passed);
  if (!passed) tellOwner(call, bill);
  return passed ? '审核通过' : '审核不通过';
}

/** Messages ask for an approval, and keep what has come of it for a day. */
function stampOf(bill: Bill, kind: ApprovalKind, { id }: Call['user']) {
  // Holds whoever the user is, so the caller has to narrow the kinds to those of his role first.
  if (isWaiting(bill, kind)) return 'pending';
  const audit = auditOf(bill, kind);
  // This also catches a missing audit, whose id is undefined, so the next line can rely on having
  // one. Others' decisions and those more than a day old leave no message.
  if (audit?.by.id !== id || audit.time < later(now(), -1)) return undefined;
  return audit.passed ? 'pass' : 'unpass';
}

/** What each user's approval centre shows, as the app has written it; all that waits, as long as it hasn't. */
const settings = kept(() => new Map<Call['user'], string>());

export const handlers: Handlers = {
  ...Object.assign({}, ...lists),
  'shenhe/index.ashx?action=Counts': ({ user, server }) =>
    Object.fromEntries(
      approvalKinds.map((kind) => [
        `${kind.key}_Count`,
        String(user.role && kind.by.includes(user.role) ? waiting(server.company, kind).length : 0),
      ]),
    ),
  'comm/shenhe.ashx?action=ShenHeState': (call) => {
    const bill = call.server.company.get(call.query.BillID);
    return { Msg: bill ? '' : '单据不存在' };
  },
  'comm/shenhe.ashx?action=ShenQingPast': audit(judge),
  'comm/shenhe.ashx?action=ShenQingPastUn': audit((bill, kind) => {
    if (!auditOf(bill, kind)) return '该单据尚未审核';
    // A decision can't be taken back once the document has moved on, so this must be asked before
    // takeBack.
    const moved = movedSince(bill);
    if (moved) return `${moved}，不能反审`;
    takeBack(bill, kind);
    return '反审成功';
  }),
  'comm/shenhe.ashx?action=Config'({ user, server, fields }) {
    // The text is stored as it comes and parsed only when it is viewed; a user without one gets an
    // empty list.
    settings(server).set(user, fields.Config);
    return { Msg: '保存成功' };
  },
  'comm/shenhe.ashx?action=Config_View': ({ user, server }) =>
    JSON.parse(settings(server).get(user) ?? '[]') as object,
  'comm/shenhe.ashx?action=List': ({ server, query: { BillID } }) => ({
    rows: (server.company.get(BillID)?.audits ?? []).map((one) => ({
      UserName: one.by.name,
      CreateTime: one.time,
      AuditState: stateOf(one),
      ComboReason: '',
      Describe: '',
    })),
  }),
  'im/im.ashx?action=List_ShenHe': ({ user, server }) =>
    approvalKinds
      .filter(({ by }) => user.role && by.includes(user.role))
      .flatMap((kind) =>
        server.company.bills.flatMap((bill) => {
          // Undefined becomes an empty array, which flatMap removes. The outer loop runs over
          // kinds, so a bill can appear once for each of them.
          const reviewType = stampOf(bill, kind, user);
          return reviewType ? [{ bill, kind, reviewType }] : [];
        }),
      )
      .sort((one, other) => other.bill.written.localeCompare(one.bill.written))
      .map(({ bill: { id, page, head, written }, kind, reviewType }) => ({
        // A document may wait for several approvals.
        id: `${kind.key} ${id}`,
        type: 'review',
        time: written,
        content: {
          title: approvalOf(kind.key)?.name ?? documentTypes[page].name,
          subTitle: head.UserId_text,
          transformBillKey: {
            CompanyName: '往来单位',
            ...(head.PENO && { PENO: '单号' }),
            ...(head.SubTotalAddTax && { SubTotalAddTax: '金额' }),
          },
          billValue: {
            CompanyName: head.CompanyName,
            PENO: head.PENO,
            SubTotalAddTax: `${signs[head.CurrencyID] ?? ''}${formatAmount(head.SubTotalAddTax)}`,
          },
          BillID: String(id),
          BillPage: kind.path,
          reviewType,
        },
      })),
};
