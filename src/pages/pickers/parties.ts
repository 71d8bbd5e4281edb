import { partyFields } from '@/components/list/filters/partyFields';
import type { PartyType } from '@/components/list/filters/types';
import { ask } from '@/services/ask';
import { GetImList } from '@/services/channel';
import { GetBankSelect, GetCompanyNameSelect, GetSupNameSelect } from '@/services/options';

interface PartyList {
  title: string;
  /** What is chosen. */
  word: string;
  idKey: string;
  nameKey: string;
  request: (typed: string, cusid?: string) => Promise<unknown>;
  /** The server doesn't search it, and gives all of it whatever is typed. */
  comesWhole?: true;
}

export const partyLists: Record<PartyType, PartyList> = {
  im: {
    title: '联系人列表',
    word: '联系人',
    ...partyFields.im,
    comesWhole: true,
    request: GetImList,
  },
  contacts: {
    title: '联系人列表',
    word: '联系人',
    ...partyFields.contacts,
    comesWhole: true,
    request: (_, cusid = '') => ask('cus/cus.ashx?action=CusUserListBill', { query: { cusid } }),
  },
  companyname: {
    title: '客户列表',
    word: '客户',
    ...partyFields.companyname,
    request: (CompanyName) => GetCompanyNameSelect({ Query: { CompanyName } }),
  },
  supname: {
    title: '供应商选择',
    word: '供应商',
    ...partyFields.supname,
    request: (CompanyName) => GetSupNameSelect({ Query: { CompanyName } }),
  },
  bankname: {
    title: '银行列表',
    word: '银行',
    ...partyFields.bankname,
    request: (BankName) => GetBankSelect({ Query: { BankName } }),
  },
};
