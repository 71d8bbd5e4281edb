import { now } from '../company/calendar';
import type { Staff } from '../company/staff';
import { documentTypes } from './catalogue';
import type { Company } from './company';
import type { Approval, Bill } from './types';

export interface ApprovalKind extends Approval {
  /** Its key in the approval centre. */
  key: string;
  /** The type that it is for. */
  page: string;
  /** Decides whether the document as a whole is approved. */
  main: boolean;
}

export const approvalKinds: ApprovalKind[] = Object.entries(documentTypes).flatMap(([page, { approvals }]) =>
  Object.entries(approvals ?? {}).map(([key, approval], place) => ({
    ...approval,
    key,
    page,
    main: place === 0,
  })),
);

export const auditOf = ({ audits }: Bill, { key }: ApprovalKind) => audits.find((audit) => audit.key === key);

/** Whether the document needs this approval, and has been handed in. */
export const isAsked = (bill: Bill, { page, of }: ApprovalKind) =>
  bill.page === page && !bill.states.has('draft') && (!of || of(bill));

/** Whether it waits for this approval. What somebody has refused waits for nobody else. */
export const isWaiting = (bill: Bill, kind: ApprovalKind) =>
  isAsked(bill, kind) && !auditOf(bill, kind) && bill.audits.every(({ passed }) => passed);

export const waiting = ({ bills }: Company, kind: ApprovalKind) =>
  bills.filter((bill) => isWaiting(bill, kind));

/** What has happened since an approval, so that nobody can take it back any more. */
const past: Record<string, string> = {
  shipped: '货已发出',
  partlyShipped: '部分货已发出',
  arrived: '货已到库',
  partlyArrived: '部分货已到库',
  collected: '货已提取',
  received: '货已入库',
  issued: '已发料加工',
  returned: '货已退回',
  depositPaid: '订金已付',
  paid: '款项已结清',
  handled: '已处理完毕',
  locked: '已锁账',
};

/** Why an approval can't be taken back or refused now, if goods or money have moved. */
export const movedSince = ({ states }: Bill) =>
  Object.entries(past).find(([state]) => states.has(state))?.[1];

/** The approval of a document that the server calls so, if this user gives it. */
export const approvalFor = (bill: Bill, path: string, { role }: Staff) =>
  approvalKinds.find((kind) => kind.path === path && isAsked(bill, kind) && role && kind.by.includes(role));

export function takeBack(bill: Bill, { key, main }: ApprovalKind) {
  const place = bill.audits.findIndex((audit) => audit.key === key);
  if (place >= 0) bill.audits.splice(place, 1);
  if (main) ['approved', 'refused'].forEach((state) => bill.states.delete(state));
}

export function decide(bill: Bill, kind: ApprovalKind, by: Staff, passed: boolean) {
  takeBack(bill, kind);
  bill.audits.push({ key: kind.key, by, time: now(), passed });
  if (kind.main) bill.states.add(passed ? 'approved' : 'refused');
}
