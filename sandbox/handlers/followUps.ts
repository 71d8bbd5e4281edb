import { pathOf } from '../archive';
import { knownBill } from '../engine/company';
import { criteriaOf } from '../engine/criteria';
import { documentList, page } from '../engine/lists';
import type { Call, Handlers } from '../engine/server';

/** This handler takes its criteria under a name of their own. */
const renamed = (call: Call): Call => ({
  ...call,
  fields: Object.fromEntries(
    Object.entries(call.fields).map(([name, value]) => [
      name.replace('searchData_More', 'searchData'),
      value,
    ]),
  ),
});

const list = documentList('GenJin', {
  of({ head, party }, { fields, user }) {
    const { Self, SelfCus } = criteriaOf(fields);
    return (!Self || head.UserName === user.name) && (!SelfCus || party.owner.id === user.id);
  },
});

export const handlers: Handlers = {
  'cus/cus_genjin.ashx?action=List': (call) => list(renamed(call)),
  'cus/cus_genjin.ashx?action=View'(call) {
    const { id, head } = knownBill(call, 'GenJin');
    const files = call.server.archive.attachmentsOf(id);
    return { ...head, Files: files.map((file) => ({ file: pathOf(file).replace(/^\w+\//, '') })) };
  },
  'cus/cus_genjin.ashx?action=View_Cus_Value': ({ server, user, query }) =>
    page(
      server.company.of('GenJin', user).filter(({ party }) => String(party.id) === query.VendorID),
      { pagesize: '1000' },
      ({ head }) => head,
    ),
  'cus/cus_genjin.ashx?action=Save'(call) {
    const { server, user, files } = call;
    const { appCookie, BillID, ...sent } = call.fields;
    const customer = server.company.find('CusList', sent.VendorID);
    if (!customer) throw new Error('请选择客户');
    const { party } = customer;
    const record = BillID
      ? knownBill(call, 'GenJin')
      : server.company.add('GenJin', { party, owner: user, head: { UserName: user.name } });
    record.party = party;
    Object.assign(record.head, sent, { CompanyName: party.CompanyName });
    for (const { name, content } of files) {
      const about = { time: String(record.head.CreateTime), user: user.name };
      server.archive.store({ bill: record.id, name, content: () => content, ...about });
    }
    return { BillID: record.id };
  },
  'cus/cus_genjin.ashx?action=Delete'(call) {
    call.server.company.remove(knownBill(call, 'GenJin'));
    return { Msg: '删除成功' };
  },
};
