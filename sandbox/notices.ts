import type { Company } from './company/company';
import { documentTypes } from './documents/catalogue';

/** Messages that the ERP server itself sends to a user's channel. */
export const notices: Record<string, { title: string; write: (company: Company) => string }> = {
  approval: {
    title: '审核通知',
    write(company) {
      const { id, head } = company.waiting().find(({ page }) => page === 'CaiGouDD')!;
      const { name, approval } = documentTypes.CaiGouDD;
      return JSON.stringify({
        Type: 'Msg',
        MsgText_IM: `${name} ${head.PENO}（${head.CompanyName}）等待您审核`,
        BillID: String(id),
        BillPage: approval!.path,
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
