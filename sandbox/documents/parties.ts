import { TODAY } from '../company/calendar';
import { customers, newCustomers, newSuppliers, providers, suppliers, type Party } from '../company/parties';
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

/** The company knows its partners from the first day on; some have come lately. */
export const morning: Morning = (office) => {
  const enter = (page: string, parties: Party[]) => {
    for (const party of parties) office.record(page, party, record(party), party);
  };
  if (office.day === 0) {
    enter('CusList', customers);
    enter('SupList', [...suppliers, ...providers]);
  }
  if (office.day === TODAY - 2) {
    enter('CusList', newCustomers);
    enter('SupList', newSuppliers);
  }
};
