import { customers, providers, suppliers, type Party } from '../company/parties';
import type { DocumentTypes, Fields, Morning } from '../engine/types';

export const types: DocumentTypes = {
  CusList: {
    name: '客户',
    prefix: 'KH',
    side: 'sale',
    approvals: { cus: { path: 'CusList', by: ['admin', 'busadmin', 'finance'] } },
  },
  SupList: {
    name: '供应商',
    prefix: 'GY',
    side: 'buy',
    approvals: { sup: { path: 'SupList', by: ['admin', 'puradmin', 'finance'] } },
  },
};

const record = ({ CompanyName, owner, contacts, type, area, address }: Party): Fields => ({
  CompanyName,
  OwnerID: owner.name,
  UserName: owner.name,
  CusVenType: type,
  CusVenArea: area,
  Contact: contacts[0].Contact,
  Tel: contacts[0].Tel,
  Address: address,
});

/** The company knows its partners from the first day on. */
export const morning: Morning = (office) => {
  if (office.day !== 0) return;
  for (const party of customers) office.record('CusList', party, record(party), party);
  for (const party of [...suppliers, ...providers]) office.record('SupList', party, record(party), party);
};
