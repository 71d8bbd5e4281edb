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

export type Row = Record<string, unknown>;

/** One page of a list; "isLogin" is "false" when the session has expired. */
export interface BillListPage {
  total: number;
  rows: Row[];
  isLogin?: string;
}

/** Label → amount, in the server's order. */
export type StatisticsTotals = Record<string, unknown>;

interface ListCall {
  Query?: Fields;
  formData: FormData;
}

/** The requests that every document type has. */
export function documentRequests(endpoint: ListFamily, billPage: string) {
  const criteriaPost =
    <Reply>(path: string) =>
    ({ Query, formData }: ListCall) =>
      post<Reply>(Query ? path + GlobalApiQueryString(Query) : path, formData, multipart);
  return {
    list: criteriaPost<BillListPage>(ApiNext[endpoint]),
    lines: criteriaPost<BillListPage>(ApiNext[`${endpoint}_Detail` as EndpointKey]),
    totals: criteriaPost<StatisticsTotals>(ApiNext[`${endpoint}_Total` as EndpointKey]),
    view: ({ Query }: { Query: Fields }) =>
      post(
        ApiNext.BillView + GlobalApiQueryString({ ...Query, BillPage: billPage }),
        formEncode(GlobalApiParams),
      ),
  };
}
