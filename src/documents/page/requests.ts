import {
  ApiNext,
  formEncode,
  GlobalApiParams,
  GlobalApiQueryString,
  type Fields,
} from '@/services/endpoints';
import { multipart, post } from '@/services/http';
import { recordsOf, type BillRecord } from '@/services/rows';

export type { BillRecord };

/** The document that a request is about. */
export type BillQuery = { BillID: string | number; BillPage: string };

const ask = (path: string, query: Fields) =>
  post(path + GlobalApiQueryString(query), formEncode(GlobalApiParams));
const askAbout =
  (path: string) =>
  ({ Query: { BillID, BillPage } }: { Query: BillQuery }) =>
    ask(path, { BillID, BillPage });

export const GetDanJuView = askAbout(ApiNext.DanJu);
export const GetBill_FilesView = askAbout(ApiNext.Bill_Files);
export const GetBill_FilesCount = askAbout(ApiNext.Bill_FilesCount);
export const GetBill_ImgsView = askAbout(ApiNext.Bill_ImgFiles);
export const GetBill_ImgsCount = askAbout(ApiNext.Bill_ImgCount);
export const GetBill_StatesView = askAbout(ApiNext.Bill_States);

export const GetShipToAuto = ({ Query }: { Query: BillQuery & { Type: string } }) =>
  ask('buy/rukutz.ashx?action=Address', { Type: Query.Type, BillID: Query.BillID, BillPage: Query.BillPage });

const neighbourHandlers: Record<string, string> = { SupList: 'sup/sup.ashx', CusList: 'cus/cus.ashx' };

export type Neighbour = 'ViewUp' | 'ViewDown';

/** The document before or after this one, in the server's order. */
export const GetBillView_UD = ({
  Query: { id, BillPage },
  action,
}: {
  Query: { id: string | number; BillPage: string };
  action: Neighbour;
}) => ask(`${neighbourHandlers[BillPage] ?? 'comm/bill.ashx'}?action=${action}`, { id, BillPage });

/** Here "isLogin" tells whether the user may see the document. */
export const mayView = async (BillPage: string, id: string | number): Promise<boolean> => {
  const reply = await ask('comm/bill.ashx?action=isView', { BillPage, id });
  const answer = (reply as { isLogin?: unknown } | null)?.isLogin;
  if (answer === undefined) throw new Error('No answer');
  return answer === 'true';
};

const form = (fields: Record<string, string>) => {
  const body = new FormData();
  Object.entries({ appCookie: 'true', ...fields }).forEach(([name, value]) => body.append(name, value));
  return body;
};

/** Pictures of one line; a failed request counts none. */
export const linePictureCount = async (BillPage: string, id: unknown): Promise<number> => {
  const path = `comm/fileimg.ashx?action=Count_Detail${GlobalApiQueryString({ BillPage, id: String(id) })}`;
  return countOf(await post(path, form({}), multipart).catch(() => null)) || 0;
};

const shipmentAddress = ({ BillID, BillPage }: BillQuery) =>
  post(
    'comm/shipto.ashx?action=init_ShipToAuto&Type=cus',
    form({ BillPage, BillID: String(BillID) }),
    multipart,
  );

/** Where the goods go, for the types whose address the server keeps apart from the document. */
export async function shipToAddress({ Query }: { Query: BillQuery }): Promise<string | undefined> {
  if (Query.BillPage === 'ChuHuoDan') {
    const [first] = recordsOf(await shipmentAddress(Query));
    return first && String(first.ShipTo_Address ?? '');
  }
  if (Query.BillPage === 'RuKuTZ') {
    const reply = await GetShipToAuto({ Query: { Type: 'sup', ...Query } }).catch(() => null);
    return String((reply as { Address?: unknown } | null)?.Address ?? '');
  }
}

/** Not a number when the reply has no readable count. */
export const countOf = (reply: unknown): number =>
  parseInt(String((reply as { Count?: unknown } | null)?.Count), 10);
