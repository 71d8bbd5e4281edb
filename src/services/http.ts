import axios, { type AxiosRequestConfig, type AxiosResponse } from 'axios';
import dayjs from 'dayjs';
import { asRead } from '@/platform/markup';
import { isOffline } from '@/platform/network';
import { sentOnce } from '@/platform/sentOnce';
import { sessionRequest } from '@/platform/sessionCookie';
import { inTurn } from '@/platform/turns';
import { UploadForm } from '@/platform/UploadForm';
import { formEncode, type Fields } from './endpoints';
import { $ToggleLoading } from './events';
import { noteServerDate } from './serverTime';
import { url_Address } from './settings';
import { store } from './state';
import { DOMAIN, knownItem, readItem, USERINFO } from './storage';
import { watchUpload } from './watchUpload';

/** `post` leaves the loading overlay alone for a path that holds one of these, as its caller wrote it. */
export const QuietPaths: string[] = [
  'shenhe/index.ashx?action=Counts',
  'comm/danju.ashx',
  '&action=Count&keys=',
  '&action=Main&keys=',
  'files.ashx?action=init_Bill_Files',
  'fileimg.ashx?action=init_File_Bill',
  'home/dapan_',
  'home/chart_',
  'home.ashx?action=Hot',
  'uploader/uploader_CloudDisk.ashx',
  'home/work.ashx',
  'comm/fileimg',
  'comm/bill.ashx?action=NewBill',
  'sys/sys_company.ashx?action=get_User',
  'houqin/',
];

/** Some handlers write a moment as "/Date(1718000000000)/". */
const readMoments = (text: unknown) =>
  typeof text === 'string'
    ? text.replace(/"\\?\/Date\((-?\d+)(?:[+-]\d{4})?\)\\?\/"/g, (_, moment) =>
        JSON.stringify(dayjs(Number(moment)).format('YYYY-MM-DD HH:mm:ss').replace(' 00:00:00', '')),
      )
    : text;

export const ErpHttpClient = axios.create({
  timeout: 30_000,
  transformResponse: [readMoments, ...[axios.defaults.transformResponse ?? []].flat()],
  // There is no such token. Some browsers would look for it until they have nothing else to do.
  withXSRFToken: false,
  headers: { 'Content-Type': 'application/x-www-form-urlencoded', Accept: '*/*' },
});

type Credentials = Record<'app_userid' | 'app_companyid' | 'app_groupid' | 'app_token', string>;

const cookieOf = (user?: Credentials | null) =>
  user
    ? `app_userid=${user.app_userid};app_companyid=${user.app_companyid};app_groupid=${user.app_groupid};app_token=${user.app_token};app_code=sys;`
    : null;

/** Cookie text of the stored session; null when nobody is logged in. */
export const LoginCookie = async (): Promise<string | null> =>
  cookieOf(await readItem<Credentials>(USERINFO));

/** A handler by its plain name, and one query: whatever went into a path, it leads to the handler that its page means. */
const handlerPath = /^\w+(\/\w+)*(\.ashx)?(\?[^?#\\]*)?$/;

function pathFrom(written = ''): string {
  const path = written.replace(/^\//, '').replace(/[^\x20-\x7e]+/g, encodeURIComponent);
  if (!handlerPath.test(path)) throw new Error(`No handler: ${path}`);
  return path;
}

/** The server of the session; its address ends in "/". */
export const erpServer = () => knownItem<string>(DOMAIN) || url_Address;

/**
 * Server and session are looked up for every request, so that a change of either holds for the very next one. They are known
 * then, and the request leaves at once: else whatever is drawn meanwhile would hold it up.
 */
ErpHttpClient.interceptors.request.use(
  (request) => {
    const session = sessionRequest(cookieOf(knownItem<Credentials>(USERINFO)));
    request.baseURL ??= `${erpServer()}services_app/`;
    request.url = pathFrom(request.url);
    request.withCredentials = session.withCredentials;
    Object.entries(session.headers).forEach(([name, value]) => request.headers.set(name, value));
    return request;
  },
  (reason) => {
    throw reason;
  },
  { synchronous: true },
);

ErpHttpClient.interceptors.response.use((response) => {
  noteServerDate(response.headers?.date);
  return response;
});

const unread = () => [USERINFO, DOMAIN].filter((key) => knownItem(key) === undefined);

/** Some exceptions come as they are, by their name: "System.NullReferenceException: …". */
export const isException = (text: string) => /^\s*[\w.]+Exception\b/.test(text);

/** The exception text of the server's error page. */
export function exceptionText(failure: unknown): string | undefined {
  const page = typeof failure === 'string' ? failure : (JSON.stringify(failure) ?? '');
  const found = /异常详细信息:\s*(\S.*?)(?:<br>|$)/.exec(page)?.[1];
  return asRead(found?.trim().replace('</b>', '') ?? '') || undefined;
}

/** More than the web server, or one in front of it, takes at once. */
const isTooLarge = ({ status, data }: AxiosResponse) => status === 413 || /超过了最大请求长度/.test(data);

/** A change has left, and nobody knows what has become of it: the answer was lost, late, or kept from the app. */
export class Unanswered extends Error {}

/** No answer has come, or a gateway's word that it has got none: "Bad Gateway", "Gateway Timeout". */
const isLost = (status?: number) => status === undefined || status === 502 || status === 504;

let unanswered = 0;

/** How many changes have met that so far. */
export const countUnanswered = (): number => unanswered;

export interface RequestOptions extends Pick<
  AxiosRequestConfig,
  'baseURL' | 'onUploadProgress' | 'responseType'
> {
  /** Leaves the loading overlay alone. */
  quiet?: boolean;
  /** Keeps its place among the changes that wait, and may have been taken where no answer comes. */
  isChange?: boolean;
}

let underWay = 0;

/** The overlay shows from the first loud request until the last has ended. */
function countLoud(change: 1 | -1) {
  underWay += change;
  $ToggleLoading({ visible: underWay > 0 });
}

let isQuiet = false;

/** What this sends at once leaves the loading overlay alone: the user hasn't asked for it. */
export function quietly<Result>(run: () => Result): Result {
  isQuiet = true;
  try {
    return run();
  } finally {
    isQuiet = false;
  }
}

const multipart = { 'Content-Type': 'multipart/form-data' };

/**
 * Posts to a handler and gives its reply, JSON parsed. Rejects with the server's exception text where there is one,
 * else with the failure itself. What a reply means is for the caller to say, an expired session included.
 */
export async function post<Reply = unknown>(
  path: string,
  body: string | FormData,
  { quiet = isQuiet, isChange, ...given }: RequestOptions = {},
): Promise<Reply> {
  const headers = { ...(body instanceof FormData && multipart), ...(isChange && sentOnce) };
  const options = { ...given, headers };
  const loud = !quiet && !QuietPaths.some((fragment) => path.includes(fragment));
  if (loud) countLoud(1);
  const { app_token } = store.getState().login;
  let hasLeft = false;
  const send = async () => {
    const missing = unread();
    if (missing.length) await Promise.all(missing.map((key) => readItem(key)));
    // Another user may have logged in while it waited.
    if (app_token && store.getState().login.app_token !== app_token) throw new Error('The session is over');
    hasLeft = !isOffline();
    if (!(body instanceof UploadForm && body.hasFiles)) return ErpHttpClient.post<Reply>(path, body, options);
    const { end, ...watched } = watchUpload(options.onUploadProgress);
    return ErpHttpClient.post<Reply>(path, body, { ...options, ...watched }).finally(end);
  };
  try {
    return (await inTurn(send, isChange)).data;
  } catch (failure) {
    if (isChange && hasLeft && axios.isAxiosError(failure) && isLost(failure.response?.status)) {
      unanswered++;
      throw new Unanswered();
    }
    const response = axios.isAxiosError(failure) ? failure.response : undefined;
    if (response && isTooLarge(response)) throw '内容太大，服务器无法接收';
    throw exceptionText(response?.data) ?? failure;
  } finally {
    if (loud) countLoud(-1);
  }
}

export async function get<Reply = unknown>(path: string, query: Fields = {}): Promise<Reply> {
  const fields = formEncode(query);
  const separator = path.includes('?') ? '&' : '?';
  await Promise.all(unread().map((key) => readItem(key)));
  return (await ErpHttpClient.get<Reply>(fields ? path + separator + fields : path)).data;
}

/** How plain posts are sent. The network log steps in here. */
export const plain = { send: (url: string, request: RequestInit) => fetch(url, request) };

/** A plain post outside the client: no base address, session, time-out or overlay. */
export async function FetchPost<Reply = unknown>(
  url: string,
  body?: string,
  { isChange, ...options }: RequestInit & Pick<RequestOptions, 'isChange'> = {},
) {
  const reply = await plain.send(url, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/x-www-form-urlencoded',
      Accept: '*/*',
      ...(isChange && sentOnce),
    },
    body,
    ...options,
  });
  if (isChange && isLost(reply.status)) throw new Unanswered();
  return (await reply.json()) as Reply;
}
