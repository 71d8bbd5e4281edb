import { staff, type Staff } from '../company/staff';
import { documentTypes } from '../documents/catalogue';
import { channelOf } from '../sessions';
import type { Handlers, Server } from './types';

/** What waits for this user's approval. */
const waitingFor = (user: Staff, { company }: Server) =>
  company.waiting().filter(({ page }) => user.role && documentTypes[page].approval?.by.includes(user.role));

export const messageHandlers: Handlers = {
  'shenhe/index.ashx?action=Counts': ({ user, server }) => {
    const waiting = waitingFor(user, server);
    return Object.fromEntries(
      Object.entries(documentTypes).flatMap(([page, { approval }]) =>
        approval
          ? [[`${approval.key}_Count`, String(waiting.filter((bill) => bill.page === page).length)]]
          : [],
      ),
    );
  },
  'im/im.ashx?action=List': ({ user }) => ({
    rows: staff
      .filter((person) => person !== user)
      .map((person) => ({ id: person.id, Name: person.name, channel: channelOf(person) })),
  }),
  'im/im.ashx?action=List_ShenHe': ({ user, server }) =>
    waitingFor(user, server).map(({ id, page, head, written }) => ({
      id,
      type: 'review',
      time: written,
      content: {
        title: `${documentTypes[page].name}审核`,
        subTitle: head.UserId_text,
        transformBillKey: { CompanyName: '往来单位', PENO: '单号', SubTotalAddTax: '金额' },
        billValue: { CompanyName: head.CompanyName, PENO: head.PENO, SubTotalAddTax: head.SubTotalAddTax },
        BillID: String(id),
        BillPage: documentTypes[page].approval!.path,
        reviewType: 'pending',
      },
    })),
};
