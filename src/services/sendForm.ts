import { multipart, post } from './http';
import { endSession, isExpired } from './session';

/** Full-size photos and videos take their time on a phone's network. */
const timeout = 10 * 60_000;

/** Sends a form with its files. An expired session ends here, and what was sent hasn't been taken. */
export async function sendForm(path: string, form: FormData): Promise<unknown> {
  const reply = await post(path, form, { ...multipart, timeout });
  if (!isExpired(reply)) return reply;
  endSession();
  throw new Error('The session has expired');
}
