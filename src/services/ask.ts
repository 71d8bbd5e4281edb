import { formEncode, GlobalApiParams, GlobalApiQueryString, type Fields } from './endpoints';
import { $ShowToast, AppEvents } from './events';
import { multipart, post, type RequestOptions } from './http';
import { SessionExpired, unlessRefused } from './session';

export interface Call extends RequestOptions {
  /** Appended to the path, in this order. */
  query?: Fields;
  /** A form goes out as multipart; fields are form-encoded. */
  body?: FormData | Fields;
}

/**
 * Reads from the ERP server. Rejects when there is no answer, when a page came in its place, and when the session has
 * expired; of that the user has been told.
 */
export async function ask<Reply = unknown>(
  path: string,
  { query, body, ...options }: Call = {},
): Promise<Reply> {
  const address = query ? path + GlobalApiQueryString(query) : path;
  const reply =
    body instanceof FormData
      ? await post(address, body, { ...multipart, ...options })
      : await post(address, formEncode({ ...GlobalApiParams, ...body }), options);
  return unlessRefused(reply) as Reply;
}

const underWay = new Set<string>();

/**
 * Changes something on the ERP server. Gives nothing when that has failed, which the user then reads in the server's own
 * words, and when the same change is still under way: a second tap waits for the first.
 */
export async function write<Reply = unknown>(
  path: string,
  call: Call = {},
  failure = '操作失败，请重试',
): Promise<Reply | undefined> {
  const change = path + JSON.stringify([call.query, call.body instanceof FormData ? '' : call.body]);
  if (underWay.has(change)) return undefined;
  underWay.add(change);
  try {
    const reply = await ask<Reply>(path, call);
    AppEvents.emit('Written', path);
    return reply;
  } catch (reason) {
    if (!(reason instanceof SessionExpired)) {
      $ShowToast({ type: 'error', text: typeof reason === 'string' ? reason : failure });
    }
    return undefined;
  } finally {
    underWay.delete(change);
  }
}
