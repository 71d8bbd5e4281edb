import { multipart, post } from './http';
import { endSession, isExpired } from './session';

/** Full-size photos and videos take their time on a phone's network. */
const timeout = 10 * 60_000;

/** For requests that change something: an expired session ends here, and what was sent hasn't been taken. */
export function unlessExpired(reply: unknown): unknown {
  if (!isExpired(reply)) return reply;
  endSession();
  throw new Error('The session has expired');
}

/** Sends a form with its files. */
export const sendForm = async (path: string, form: FormData): Promise<unknown> =>
  unlessExpired(await post(path, form, { ...multipart, timeout }));
