import { approvalKinds, waiting } from './engine/approvals';
import { documentTypes } from './engine/catalogue';
import type { Company } from './engine/company';

/** Messages that the ERP server itself sends to a user's channel. */
export const notices: Record<string, { title: string; write: (company: Company) => string }> = {
  approval: {
    title: '审核通知',
    write(company) {
      const order = approvalKinds.find(({ key }) => key === 'caigoudd')!;
      const [{ id, head }] = waiting(company, order);
      return JSON.stringify({
        Type: 'Msg',
        MsgText_IM: `${documentTypes[order.page].name} ${head.PENO}（${head.CompanyName}）等待您审核`,
        BillID: String(id),
        BillPage: order.path,
        username: head.UserId_text,
      });
    },
  },
  arrival: {
    title: '到货通知',
    write(company) {
      const { id, head } = company.newest('RuKu');
      return JSON.stringify({
        Type: 'Msg',
        getmsg: 'undefined',
        content: `到货通知(${head.PENO})[${head.CompanyName}的货已到${head.WareHouse}，请安排取货]`,
        BillID: String(id),
        username: head.OwnerID_text,
      });
    },
  },
  malformed: { title: '损坏的消息', write: () => '{"Type":"Msg","content":' },
};
