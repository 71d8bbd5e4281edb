import { getParams, type ListRequest } from '@/components/list/listRequest';
import { ask } from '@/services/ask';
import type { BillPage } from '@/services/billPages';
import { withHeadStart } from '@/services/headStart';
import { ApiNext } from '@/services/endpoints';

/** Address of a list handler. */
export type ListHandler = `${string}.ashx`;

/** What a list asks its handler for: documents, lines and totals, all by the same criteria. */
export function listRequests(handler: ListHandler) {
  const request =
    (action: string): ListRequest =>
    (criteria, pageindex) =>
      ask(`${handler}?action=${action}`, {
        query: pageindex === undefined ? undefined : { pageindex },
        body: getParams(criteria),
      });
  return {
    list: withHeadStart(request('List')),
    lines: withHeadStart(request('List_Detail')),
    totals: request('Total'),
  };
}

export const viewRequest = (BillPage: BillPage) => (id: string | number) =>
  ask(ApiNext.BillView, { query: { id, BillPage } });
