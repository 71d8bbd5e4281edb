import { multipart, post } from './http';
import { endSession, isExpired } from './session';

/** Full-size photos and videos take their time on a phone's network. */
const timeout = 10 * 60_000;

/**
 * For requests that change something, or whose answer may be empty. What meets an expired session hasn't been taken, and
 * neither has what is answered with a page: a web server may show its errors and its pauses as if all were well.
 */
export function unlessRefused(reply: unknown): unknown {
  if (typeof reply === 'string' && /^\s*<(!doctype|html)/i.test(reply))
    throw new Error('No answer but a page');
  if (!isExpired(reply)) return reply;
  endSession();
  throw new Error('The session has expired');
}

/** Sends a form with its files. */
export const sendForm = async (path: string, form: FormData): Promise<unknown> =>
  unlessRefused(await post(path, form, { ...multipart, timeout }));
