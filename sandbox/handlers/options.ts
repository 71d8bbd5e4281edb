import { rates } from '../company/money';
import { brands } from '../company/parts';
import { customerAreas, customerTypes, sources, supplierTypes } from '../company/parties';
import {
  banks,
  companies,
  departments,
  letterheads,
  partners,
  partnerUsers,
  platforms,
  staff,
  staffOf,
} from '../company/staff';
import { expenseTypes, incomeTypes } from '../documents/finance/otherMoney';
import { countries } from '../documents/parties';
import { followUpTypes } from '../documents/sales/followUps';
import { searchFields } from '../engine/columns';
import type { Call, Handlers } from '../engine/server';

const named = (names: readonly string[]) => names.map((Name, index) => ({ id: index + 1, Name }));
const users = (people = staff) => people.map(({ id, name, userNo }) => ({ id, Name: name, UserNo: userNo }));

const codes: Record<string, readonly string[]> = {
  客户类型: customerTypes,
  客户区域: customerAreas,
  来源: sources,
  评级代码: ['A', 'B', 'C', 'D'],
  询价重要程度: ['紧急', '重要', '一般'],
  供应商类型: supplierTypes,
  供应商主营业务: brands,
  配送方式: ['快递', '自提', '送货上门'],
  采购配送方式: ['快递', '自提', '送货上门', '闪送'],
  支出类别: expenseTypes,
  收入类别: incomeTypes,
  任务类型: followUpTypes,
};
/** These two come as a plain list, the others as {Value}. */
const plainCodes = ['支出类别', '收入类别'];

/** Also those who still wait for their approval; whoever is barred gets no documents any more. */
const partyList =
  (page: string) =>
  ({ server, query: { CompanyName = '' } }: Call) => ({
    rows: server.company.bills
      .filter((bill) => bill.page === page && !bill.states.has('barred'))
      .map(({ party }) => party)
      .filter((party) => party.CompanyName.toLowerCase().includes(CompanyName.toLowerCase()))
      .sort((one, other) => one.id - other.id)
      .map(({ id, CompanyName: name, contacts }) => ({
        id,
        CompanyName: name,
        Contact: contacts[0].Contact,
      })),
  });

export const handlers: Handlers = {
  'sys/sys_config_search.ashx?action=Select': () =>
    Object.entries(searchFields).map(([text, id]) => ({ id, text })),
  'cus/cus.ashx?action=ListComb': partyList('CusList'),
  'sup/sup.ashx?action=ListComb': partyList('SupList'),
  'cus/cus.ashx?action=CusUserListBill': ({ server, query: { cusid } }) => ({
    rows: server.company.get(cusid)?.party.contacts ?? [],
  }),
  'pay/bank.ashx?action=Select': ({ query: { BankName = '' } }) =>
    banks.filter((bank) => bank.BankName.includes(BankName)),
  'sys/sys_company.ashx?action=get_User': () => users(),
  'sys/sys_company.ashx?action=get_User_FuKuan': () => users(staffOf('finance', 'admin')),
  'sys/sys_company.ashx?action=get_Group_Select': () => departments,
  'sys/sys_company.ashx?action=get_BeiHuo_Select': ({ query: { UserNo = '' } }) =>
    users(staffOf('pur', 'puradmin'))
      .filter((buyer) => buyer.Name.includes(UserNo) || buyer.UserNo.includes(UserNo))
      .map((buyer) => ({ ...buyer, CompanyNo: '深圳' })),
  'sys/sys_taitou.ashx?action=get_CompanyList': () => ({ Value: companies }),
  'sys/sys_taitou.ashx?action=get_TaiTouList': () => ({ Value: letterheads }),
  'sys/sys_pingtai.ashx?action=get_PingTaiIDList': () => ({ Value: platforms }),
  'renshibangong/hehuoren_users.ashx?action=get_Select': () => named(partnerUsers),
  'renshibangong/hehuoren.ashx?action=get_Select': () => named(partners),
  'sys/sys_code.ashx?action=CodeSelect': ({ query: { CodeType } }) => {
    const list = named(codes[CodeType] ?? []);
    return plainCodes.includes(CodeType) ? list : { Value: list };
  },
  'sys/sys_area.ashx?action=Country': () => ({
    Value: named(['中国', '中国香港', ...Object.values(countries)]),
  }),
  'sys/sys_cangku.ashx?action=CodeSelect_CompanyId': () => ({ Value: named(['深圳仓', '香港仓', '待检仓']) }),
  'comm/billtable.ashx?action=Bill_CurrencyID': () =>
    Object.entries(rates).map(([Name, rate], index) => ({ id: index + 1, Name, PurRate: rate.toFixed(4) })),
  'sys/sys_tax.ashx?action=Select': () => ({
    Value: [
      { id: 51, Descr: '不开票0', ShowTax: '0.00' },
      { id: 52, Descr: '增值税13%', ShowTax: '13.00' },
      { id: 53, Descr: '增值税6%', ShowTax: '6.00' },
    ],
  }),
};
