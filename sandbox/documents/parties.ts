import { customers, suppliers, type Party } from '../company/parties';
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

const record = ({ contacts, type, area, address }: Party): Fields => ({
  CusVenType: type,
  CusVenArea: area,
  Contact: contacts[0].Contact,
  Tel: contacts[0].Tel,
  Address: address,
});

/** The company knows its partners from the first day on. */
export const morning: Morning = (office) => {
  if (office.day !== 0) return;
  for (const party of customers) office.record('CusList', { id: party.id, party, head: record(party) });
  for (const party of suppliers) office.record('SupList', { id: party.id, party, head: record(party) });
};
