import { approvalOf } from '@/services/approvalTypes';
import { approvalFor, approvalKinds, auditOf, decide, isAsked, takeBack, waiting } from '../engine/approvals';
import { documentTypes } from '../engine/catalogue';
import { kept } from '../engine/kept';
import { documentList } from '../engine/lists';
import type { Call, Handler, Handlers } from '../engine/server';
import type { Bill } from '../engine/types';

const stateOf = (audit: Bill['audits'][number] | undefined) =>
  audit ? (audit.passed ? '已审核' : '审核不通过') : '待审核';

const answer = (Msg: string) => [{ MsgText: `审核结果\n[${Msg}]`, Msg }];

/** Does something to the approval that the request names. */
const audit =
  (act: (bill: Bill, kind: (typeof approvalKinds)[number], call: Call) => string): Handler =>
  (call) => {
    const bill = call.server.company.get(call.query.BillID);
    const kind = bill && approvalFor(bill, call.query.BillPage, call.user);
    return answer(kind ? act(bill, kind, call) : '无权审核该单据');
  };

const lists = approvalKinds.map((kind): Handlers => {
  const { page, key, list = key } = kind;
  const row = (bill: Bill) => ({ AuditState: stateOf(auditOf(bill, kind)) });
  return {
    [`shenhe/${list}.ashx?action=List`]: documentList(page, {
      of: (bill, { query: { isnoshenhe } }) =>
        isAsked(bill, kind) && Boolean(isnoshenhe) !== Boolean(auditOf(bill, kind)),
      row,
    }),
    // Whole documents, for all that its name says.
    [`shenhe/${list}.ashx?action=List_Detail`]: documentList(page, { of: kind.of, row }),
  };
});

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
  'comm/shenhe.ashx?action=ShenQingPast': audit((bill, kind, { user, query }) => {
    const passed = query.AuditValue !== '0';
    if (auditOf(bill, kind)?.passed === passed) return passed ? '该单据已审核' : '该单据已退回';
    decide(bill, kind, user, passed);
    return passed ? '审核通过' : '审核不通过';
  }),
  'comm/shenhe.ashx?action=ShenQingPastUn': audit((bill, kind) => {
    if (!auditOf(bill, kind)) return '该单据尚未审核';
    takeBack(bill, kind);
    return '反审成功';
  }),
  'comm/shenhe.ashx?action=Config'({ user, server, fields }) {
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
      Describe: one.passed ? '' : '资料不全，请补充后重新提交',
    })),
  }),
  'im/im.ashx?action=List_ShenHe': ({ user, server }) =>
    approvalKinds
      .filter(({ by }) => user.role && by.includes(user.role))
      .flatMap((kind) => waiting(server.company, kind).map((bill) => ({ bill, kind })))
      .sort((one, other) => other.bill.written.localeCompare(one.bill.written))
      .map(({ bill: { id, page, head, written }, kind }) => ({
        id,
        type: 'review',
        time: written,
        content: {
          title: approvalOf(kind.key)?.name ?? documentTypes[page].name,
          subTitle: head.UserId_text,
          transformBillKey: { CompanyName: '往来单位', PENO: '单号', SubTotalAddTax: '金额' },
          billValue: {
            CompanyName: head.CompanyName,
            PENO: head.PENO,
            SubTotalAddTax: head.SubTotalAddTax,
          },
          BillID: String(id),
          BillPage: kind.path,
          reviewType: 'pending',
        },
      })),
};
