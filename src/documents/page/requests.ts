import { ask, formOf } from '@/services/ask';
import type { BillPage } from '@/services/billPages';
import { textOf } from '@/services/format';
import { rowsOf, type BillRecord } from '@/services/rows';

export type BillId = string | number;

/** The document that a request is about. */
export type BillQuery = { BillID: BillId; BillPage: BillPage };

const listOf =
  (path: string) =>
  async ({ BillID, BillPage }: BillQuery): Promise<BillRecord[]> =>
    rowsOf(await ask(path, { query: { BillID, BillPage } }));

/** Not a number when the reply has no readable count. */
export const countOf = (reply: unknown): number =>
  parseInt(String((reply as { Count?: unknown } | null)?.Count), 10);

const countAt =
  (path: string) =>
  async ({ BillID, BillPage }: BillQuery): Promise<number> =>
    countOf(await ask(path, { query: { BillID, BillPage } }));

/** The order, receipts, invoices and payments around a document. */
export const GetDanJuView = listOf('comm/danju.ashx?');
export const GetBill_FilesView = listOf('comm/files.ashx?action=init_Bill_Files');
export const GetBill_FilesCount = countAt('comm/files.ashx?action=Count');
export const GetBill_ImgsView = listOf('comm/fileimg.ashx?action=init_File_Bill');
export const GetBill_ImgsCount = countAt('comm/fileimg.ashx?action=Count');
export const GetBill_StatesView = listOf('comm/states.ashx?action=List');

export type Neighbour = 'ViewUp' | 'ViewDown';

/** The document before or after this one, in the server's order. */
export const GetBillView_UD = (
  { BillID, BillPage }: BillQuery,
  action: Neighbour,
  handler = 'comm/bill.ashx',
) => ask(`${handler}?action=${action}`, { query: { id: BillID, BillPage } });

/** Pictures of one line; a failed request counts none. */
export const linePictureCount = async (BillPage: BillPage, id: unknown): Promise<number> => {
  const call = { query: { BillPage, id: String(id) }, body: formOf() };
  return countOf(await ask('comm/fileimg.ashx?action=Count_Detail', call).catch(() => null)) || 0;
};

/** Where a shipment goes; null when the goods are fetched. */
export const shipmentAddress = async ({ BillID, BillPage }: BillQuery): Promise<string | null> => {
  const path = 'comm/shipto.ashx?action=init_ShipToAuto&Type=cus';
  const [first] = rowsOf(await ask(path, { body: formOf({ BillPage, BillID: String(BillID) }) }));
  return first ? textOf(first.ShipTo_Address) : null;
};

/** Where the goods of a receipt notice go; a failed request gives an empty address. */
export const GetShipToAuto = async ({ BillID, BillPage }: BillQuery): Promise<string> => {
  const query = { Type: 'sup', BillID, BillPage };
  const reply = await ask('buy/rukutz.ashx?action=Address', { query }).catch(() => null);
  return textOf((reply as { Address?: unknown } | null)?.Address);
};
