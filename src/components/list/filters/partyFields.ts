import type { PartyType } from './types';

/** Where the rows of the party picker hold a party's id and its name. */
export const partyFields: Record<PartyType, { idKey: string; nameKey: string }> = {
  im: { idKey: 'id', nameKey: 'Name' },
  contacts: { idKey: 'id', nameKey: 'Contact' },
  companyname: { idKey: 'id', nameKey: 'CompanyName' },
  supname: { idKey: 'id', nameKey: 'CompanyName' },
  bankname: { idKey: 'BillID', nameKey: 'BankName' },
};
