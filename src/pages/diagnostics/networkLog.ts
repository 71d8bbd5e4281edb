import axios, { AxiosHeaders, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { hold } from '@/platform/held';
import { AppEvents } from '@/services/events';
import { ErpHttpClient, plain } from '@/services/http';
import { masked } from './masked';

/** A request with its answer, as it may be shown. */
export interface LoggedRequest {
  id: number;
  method: string;
  /** Without its query. */
  address: string;
  /** What the ERP server is asked to do. */
  action: string;
  /** When it was sent, in milliseconds. */
  time: number;
  /** Absent while the answer is awaited. */
  answer?: Answer;
}

interface Answer {
  /** In milliseconds. */
  duration: number;
  /** Absent when nothing has come. */
  status?: number;
  /** What was sent and what has come. */
  details: { title: string; text: string }[];
}

interface Exchange {
  url: string;
  sentHeaders: unknown;
  body: unknown;
  status?: number;
  headers?: unknown;
  reply?: unknown;
  failure?: unknown;
}

const limit = 100;

/** The newest first. */
export const loggedRequests = hold<readonly LoggedRequest[]>([]);
export const clearLog = () => loggedRequests.set([]);

let sent = 0;

/** Notes a request, and gives what notes its outcome. Secrets are hidden here: the log never holds them. */
function note(method: string, url: string): (exchange: Exchange) => void {
  const action = /[?&]action=([^&]*)/.exec(url)?.[1] ?? '';
  const request = { id: ++sent, method, address: pathOf(url), action, time: Date.now() };
  loggedRequests.set([request, ...loggedRequests.value].slice(0, limit));
  return ({ url, sentHeaders, body, status, headers, reply, failure }) => {
    const details = [
      { title: '失败原因', text: textOf(failure && String(failure)) },
      { title: '查询参数', text: linesOf(fieldsOf(url.split('?')[1])) },
      { title: '请求头', text: linesOf(sentHeaders) },
      { title: '请求内容', text: linesOf(fieldsOf(body)) },
      { title: '响应头', text: linesOf(headers) },
      { title: '响应内容', text: textOf(reply) },
    ].filter(({ text }) => text);
    const answer = { duration: Date.now() - request.time, status, details };
    loggedRequests.set(
      loggedRequests.value.map((other) =>
        other.id === request.id ? { ...request, address: pathOf(url), answer } : other,
      ),
    );
  };
}

const pathOf = (url: string) => url.split('?')[0];

const longest = 20_000;
const cut = (text: string) => (text.length > longest ? `${text.slice(0, longest)}\n……` : text);

function textOf(value: unknown): string {
  const shown = masked(value) ?? '';
  return cut(typeof shown === 'string' ? shown : JSON.stringify(shown, null, 2));
}

function linesOf(fields: unknown): string {
  if (typeof fields !== 'object' || fields === null) return textOf(fields);
  const lines = Object.entries(masked(fields) as object).map(([name, value]) => `${name}: ${value}`);
  return cut(lines.join('\n'));
}

/** A query or a form as a record; of a file its name. */
function fieldsOf(body: unknown): unknown {
  const fields: Record<string, unknown> = {};
  if (body instanceof FormData) {
    body.forEach((value, name) => {
      fields[name] = typeof value === 'string' ? value : `（文件）${value.name}`;
    });
    return fields;
  }
  if (typeof body !== 'string' || !/^[^=\s{[]+=/.test(body)) return body;
  return Object.fromEntries(new URLSearchParams(body));
}

function recordErpRequests(): void {
  const open = new WeakMap<InternalAxiosRequestConfig, ReturnType<typeof note>>();

  const finish = (request: InternalAxiosRequestConfig, response?: AxiosResponse, failure?: unknown) =>
    open.get(request)?.({
      url: ErpHttpClient.getUri(request),
      sentHeaders: request.headers.toJSON(),
      body: request.data,
      status: response?.status,
      headers: response && AxiosHeaders.from(response.headers as AxiosHeaders).toJSON(),
      reply: response?.data,
      failure,
    });

  ErpHttpClient.interceptors.request.use((request) => {
    open.set(request, note((request.method ?? 'get').toUpperCase(), request.url ?? ''));
    return request;
  });
  ErpHttpClient.interceptors.response.use(
    (response) => {
      finish(response.config, response);
      return response;
    },
    (failure: unknown) => {
      if (axios.isAxiosError(failure) && failure.config) finish(failure.config, failure.response, failure);
      throw failure;
    },
  );
}

function recordPlainPosts(): void {
  const { send } = plain;
  plain.send = async (url, request) => {
    const finish = note(request.method ?? 'GET', url);
    const exchange = { url, sentHeaders: request.headers, body: request.body };
    try {
      const response = await send(url, request);
      const headers: Record<string, string> = {};
      response.headers.forEach((value, name) => (headers[name] = value));
      const end = (reply?: string) => finish({ ...exchange, status: response.status, headers, reply });
      response
        .clone()
        .text()
        .then(end, () => end());
      return response;
    } catch (failure) {
      finish({ ...exchange, failure });
      throw failure;
    }
  };
}

let recording = false;

/** Records from the first call until the app ends; before it, requests cost nothing more. */
export function startLog(): void {
  if (recording) return;
  recording = true;
  recordErpRequests();
  recordPlainPosts();
  AppEvents.addListener('UserChanged', clearLog);
}
