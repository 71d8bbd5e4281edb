import type { Criteria } from '@/components/list/criteria';
import { getParams } from '@/components/list/listRequest';
import { ask, askRecord, formOf } from '@/services/ask';
import { uploadUrl } from '@/services/files';
import { textOf } from '@/services/format';
import { optionsOf, selectCode } from '@/services/options';
import { recordsOf, rowsOf, type BillRecord } from '@/services/rows';

/** All changes of follow-ups go here. */
export const handler = 'cus/cus_genjin.ashx';

export interface FollowUpParams {
  BillID: string | number;
  /** Who made it: the list tells, the record may not. */
  UserName?: string;
}

export const GetCus_GenJin = (criteria: Criteria, pageindex: number) =>
  ask(`${handler}?action=List`, {
    query: { type: 1, BillPage: 'GenJin', pageindex },
    body: getParams(criteria, 'searchData_More'),
  });

export const GetCus_GenJinView = (BillID: FollowUpParams['BillID']) =>
  askRecord(`${handler}?action=View`, { query: { BillID } });

/** Everything that was recorded about a customer. */
export const requestOfCustomer = async (VendorID: string) =>
  rowsOf(await ask(`${handler}?action=View_Cus_Value`, { query: { VendorID }, body: formOf({ VendorID }) }));

export const followUpTypes = optionsOf(selectCode('任务类型', { Input: 'Type' }), 'Name');

/** The pictures that were sent with a follow-up. */
export const picturesOf = ({ Files }: BillRecord) =>
  recordsOf(Files).map(({ file }, place) => ({ uri: uploadUrl(textOf(file)), fileName: `附件${place}` }));
