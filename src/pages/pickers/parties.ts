import { partyFields } from '@/components/list/filters/partyFields';
import type { PartyType } from '@/components/list/filters/types';
import { ask } from '@/services/ask';
import { GetImList } from '@/services/channel';
import { GetBankSelect, GetCompanyNameSelect, GetSupNameSelect } from '@/services/options';

interface PartyList {
  title: string;
  idKey: string;
  nameKey: string;
  /** Lists that can't be searched reply the same whatever was typed. */
  request: (typed: string, cusid?: string) => Promise<unknown>;
}

export const partyLists: Record<PartyType, PartyList> = {
  im: {
    title: '联系人列表',
    ...partyFields.im,
    request: GetImList,
  },
  contacts: {
    title: '客户列表',
    ...partyFields.contacts,
    request: (_, cusid = '') => ask('cus/cus.ashx?action=CusUserListBill', { query: { cusid } }),
  },
  companyname: {
    title: '客户列表',
    ...partyFields.companyname,
    request: (CompanyName) => GetCompanyNameSelect({ Query: { CompanyName } }),
  },
  supname: {
    title: '供应商选择',
    ...partyFields.supname,
    request: (CompanyName) => GetSupNameSelect({ Query: { CompanyName } }),
  },
  bankname: {
    title: '客户列表',
    ...partyFields.bankname,
    request: (BankName) => GetBankSelect({ Query: { BankName } }),
  },
};
