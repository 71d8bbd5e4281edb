import {
  ApiNext,
  formEncode,
  GlobalApiParams,
  GlobalApiQueryString,
  type EndpointKey,
  type Fields,
  type ListFamily,
} from '@/services/endpoints';
import { multipart, post } from '@/services/http';

/** A list handler: its name in the endpoint table, or its address where that has none. */
export type ListHandler = ListFamily | `${string}.ashx`;

interface ListCall {
  Query?: Fields;
  formData: FormData;
}

/** What a list asks its handler for: documents, lines and totals, all by the same criteria. */
export function listRequests(handler: ListHandler) {
  const criteriaPost = (member: '' | '_Detail' | '_Total', action: string) => {
    const path = handler.endsWith('.ashx')
      ? `${handler}?action=${action}`
      : ApiNext[`${handler}${member}` as EndpointKey];
    return ({ Query, formData }: ListCall) =>
      post(Query ? path + GlobalApiQueryString(Query) : path, formData, multipart);
  };
  return {
    list: criteriaPost('', 'List'),
    lines: criteriaPost('_Detail', 'List_Detail'),
    totals: criteriaPost('_Total', 'Total'),
  };
}

export const viewRequest =
  (BillPage: string) =>
  ({ Query }: { Query: Fields }) =>
    post(ApiNext.BillView + GlobalApiQueryString({ ...Query, BillPage }), formEncode(GlobalApiParams));
