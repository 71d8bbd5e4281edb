import { getParams, type ListRequest } from '@/components/list/listRequest';
import { ask } from '@/services/ask';
import type { BillPage } from '@/services/billPages';
import { withHeadStart } from '@/services/headStart';
import { ApiNext, type EndpointKey, type ListFamily } from '@/services/endpoints';

/** A list handler: its name in the endpoint table, or its address where that has none. */
export type ListHandler = ListFamily | `${string}.ashx`;

/** What a list asks its handler for: documents, lines and totals, all by the same criteria. */
export function listRequests(handler: ListHandler) {
  const request = (member: '' | '_Detail' | '_Total', action: string): ListRequest => {
    const path = handler.endsWith('.ashx')
      ? `${handler}?action=${action}`
      : ApiNext[`${handler}${member}` as EndpointKey];
    return (criteria, pageindex) =>
      ask(path, { query: pageindex === undefined ? undefined : { pageindex }, body: getParams(criteria) });
  };
  return {
    list: withHeadStart(request('', 'List')),
    lines: withHeadStart(request('_Detail', 'List_Detail')),
    totals: request('_Total', 'Total'),
  };
}

export const viewRequest = (BillPage: BillPage) => (id: string | number) =>
  ask(ApiNext.BillView, { query: { id, BillPage } });
