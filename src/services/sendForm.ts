import { multipart, post } from './http';
import { unlessRefused } from './session';

/** Full-size photos and videos take their time on a phone's network. */
const timeout = 10 * 60_000;

/** Sends a form with its files. */
export const sendForm = async (path: string, form: FormData): Promise<unknown> =>
  unlessRefused(await post(path, form, { ...multipart, timeout }));
