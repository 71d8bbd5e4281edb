import { contentOf } from '@/platform/UploadForm';
import { formEncode, GlobalApiParams, GlobalApiQueryString, type Fields } from './endpoints';
import { $ShowToast, AppEvents } from './events';
import { multipart, post, type RequestOptions } from './http';
import type { BillRecord } from './rows';
import { reportExpiredSession, sessionKey, SessionOver } from './session';

export interface Call extends RequestOptions {
  /** Appended to the path, in this order. */
  query?: Fields;
  /** A form goes out as multipart; fields are form-encoded. A text goes out as it is. */
  body?: FormData | Fields | string;
}

/** A web server may show its errors and its pauses as if all were well. */
const isPage = (reply: unknown) => typeof reply === 'string' && /^\s*<(!doctype|html)/i.test(reply);

const isExpired = (reply: unknown) =>
  typeof reply === 'object' && reply !== null && (reply as { isLogin?: unknown }).isLogin === 'false';

/** The server may leave out any field, and answers with nothing at all where it has nothing to say. */
type Answer<Reply> = Partial<Reply>;

/**
 * Reads from the ERP server. Rejects when there is no answer, when a page came in its place, and with `SessionOver` when
 * the session has ended meanwhile, of which the user has been told.
 */
export async function ask<Reply = unknown>(
  path: string,
  { query, body, ...options }: Call = {},
): Promise<Answer<Reply>> {
  const address = query ? path + GlobalApiQueryString(query) : path;
  const session = sessionKey();
  /** An answer to one user is none of the next one's business. */
  const isOver = () => session !== '' && session !== sessionKey();
  try {
    const reply =
      body instanceof FormData
        ? await post(address, body, { ...multipart, ...options })
        : await post(
            address,
            typeof body === 'string' ? body : formEncode({ ...GlobalApiParams, ...body }),
            options,
          );
    if (isPage(reply)) throw new Error('No answer but a page');
    if (!isOver() && !isExpired(reply)) return (reply ?? {}) as Answer<Reply>;
  } catch (reason) {
    if (!isOver()) throw reason;
  }
  if (!isOver()) reportExpiredSession();
  throw new SessionOver();
}

/** Reads one record. Without any field it isn't there: nobody shall fill in an empty form and save it over the record. */
export async function askRecord(path: string, call?: Call): Promise<BillRecord> {
  const record = await ask<BillRecord>(path, call);
  if (!Object.keys(record).length) throw new Error('No record');
  return record;
}

/** Some handlers read multipart only. */
export function formOf(fields: Record<string, string> = {}): FormData {
  const form = new FormData();
  Object.entries({ appCookie: 'true', ...fields }).forEach(([name, value]) => form.append(name, value));
  return form;
}

/** A form with photos, videos or other files: they take their time on a phone's network. */
export const upload = (body: FormData): Call => ({ body, timeout: 10 * 60_000 });

export interface Change<Reply> extends Call {
  /** Reads from the reply why the server has refused the change; nothing when it has gone through. */
  refusal?: (reply: Answer<Reply>) => string | undefined;
}

/** Most handlers refuse with an exception, some in the message of an ordinary reply. */
function refusalIn(reply: unknown): string | undefined {
  const [first] = [reply].flat();
  const message = typeof first === 'string' ? first : (first as { Msg?: unknown } | undefined)?.Msg;
  return typeof message === 'string' && /失败|无权/.test(message) && !message.includes('成功')
    ? message
    : undefined;
}

/** Tells the user why something has failed, in the server's own words where it has any. */
export function showFailure(reason: unknown, failure: string): void {
  if (reason instanceof SessionOver) return;
  $ShowToast({ type: 'error', text: (typeof reason === 'string' && reason) || failure });
}

const underWay = new Set<string>();

/**
 * Changes something on the ERP server. Rejects when that has failed, for pages that say so in their own way; gives
 * nothing when the same change is still under way: a second tap waits for the first.
 */
export async function change<Reply = unknown>(
  path: string,
  { refusal = refusalIn, ...call }: Change<Reply> = {},
): Promise<Answer<Reply> | undefined> {
  const { query, body } = call;
  const sent = JSON.stringify([path, query, body instanceof FormData ? contentOf(body) : body]);
  if (underWay.has(sent)) return undefined;
  underWay.add(sent);
  try {
    const reply = await ask<Reply>(path, call);
    const reason = refusal(reply);
    if (reason !== undefined) throw reason;
    AppEvents.emit('Written', path);
    return reply;
  } finally {
    underWay.delete(sent);
  }
}

/** The same for everybody else: after a failure, which gives nothing either, the user reads the server's own words. */
export async function write<Reply = unknown>(
  path: string,
  call?: Change<Reply>,
  failure = '操作失败，请重试',
): Promise<Answer<Reply> | undefined> {
  try {
    return await change(path, call);
  } catch (reason) {
    showFailure(reason, failure);
    return undefined;
  }
}
