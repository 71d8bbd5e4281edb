import { noteAsker } from '@/platform/appUser';
import { contentOf, UploadForm } from '@/platform/UploadForm';
import { formEncode, GlobalApiParams, GlobalApiQueryString, type Fields } from './endpoints';
import { $ShowToast, AppEvents } from './events';
import { textOf } from './format';
import { exceptionText, isException, post, Unanswered, type RequestOptions } from './http';
import { recordsOf, type BillRecord } from './rows';
import { isPage, isPageOfTrouble, isPlain, messageOf, nothingSaved, refusalIn } from './serverWords';
import { forUser, reportExpiredSession, sessionKey, SessionOver } from './session';
import { begun, stillSaving, track } from './underWay';

export interface Call extends RequestOptions {
  /** Appended to the path, in this order. */
  query?: Fields;
  /** A form goes out as multipart; fields are form-encoded. A text goes out as it is. */
  body?: FormData | Fields | string;
}

/** Where a text was asked for, this comes as one, too. */
const isExpired = (reply: unknown) =>
  typeof reply === 'string'
    ? /^\s*\{\s*"isLogin"\s*:\s*"?false/i.test(reply)
    : String((reply as { isLogin?: unknown } | null)?.isLogin) === 'false';

export const sessionCheck = '_login.ashx?action=isLogin';

/** Rejects once the session is over. Requests that meet the same doubt together share one answer. */
function checkSession(): Promise<unknown> {
  const subject = `session ${sessionKey()}`;
  return begun(subject) ?? track(subject, answerTo(sessionCheck, { body: formOf(), quiet: true }));
}

/** The server may leave out any field, and answers with nothing at all where it has nothing to say. */
type Answer<Reply> = Partial<Reply>;

/** Posts a call. Rejects when a page or an exception has come in place of an answer. */
async function send(path: string, { query, body, ...options }: Call, standsForIt: typeof isPage) {
  const address = query ? path + GlobalApiQueryString(query) : path;
  const isReady = typeof body === 'string' || body instanceof FormData;
  const reply = await post(address, isReady ? body : formEncode({ ...GlobalApiParams, ...body }), options);
  if (typeof reply !== 'string' || !(standsForIt(reply) || isException(reply))) return reply;
  throw exceptionText(reply) ?? (isException(reply) ? reply : new Error('No answer but a page'));
}

/**
 * What the ERP server answers, a text included. Rejects when there is no answer, and with `SessionOver` when the session has
 * ended meanwhile, of which the user has been told.
 */
async function answerTo(path: string, call: Call, standsForIt = isPage) {
  const session = sessionKey();
  /** An answer to one user is none of the next one's business. */
  const isHis = noteAsker();
  const reply = await send(path, call, standsForIt).catch((reason) => {
    throw isHis() ? reason : new SessionOver();
  });
  // What he has changed is done, also when he has left and nobody has come since.
  const isDone = call.isChange && !sessionKey();
  if (!isHis() && !isDone) throw new SessionOver();
  if (!isExpired(reply)) return reply;
  if (session !== sessionKey()) throw new SessionOver();
  if (path === sessionCheck) {
    reportExpiredSession();
    throw new SessionOver();
  }
  // Handlers say the same where the user may not see what he asks for.
  await checkSession();
  throw '无权限';
}

/** Reads from the ERP server. What can't be read as data is no answer: an error may come as a plain text. */
export async function ask<Reply = unknown>(path: string, call: Call = {}): Promise<Answer<Reply>> {
  const reply = (await answerTo(path, call)) || {};
  if (typeof reply === 'string') throw new Error('No answer but a text');
  return reply as Answer<Reply>;
}

/** Reads a text, whatever it may look like. */
export const askText = async (path: string, call: Call = {}): Promise<string> =>
  textOf(await answerTo(path, { ...call, responseType: 'text' }, isPageOfTrouble));

/** Reads one record. Without any field it isn't there: nobody shall fill in an empty form and save it over the record. */
export async function askRecord(path: string, call?: Call): Promise<BillRecord> {
  const record = await ask<BillRecord>(path, call);
  if (!Object.keys(record).length) throw new Error('No record');
  return record;
}

/** A list that the user has saved; nothing as long as there is none. A refusal mustn't pass for that: he may save over his own. */
export async function askSaved<Entry extends object>(path: string): Promise<Entry[] | undefined> {
  const saved = await ask(path);
  const entries = recordsOf(saved) as Entry[];
  if (Array.isArray(saved) || entries.length) return entries;
  const message = messageOf(saved);
  const isRefused = refusalIn(saved) !== undefined || isException(message);
  if (isRefused && !nothingSaved.test(message)) throw message;
  return undefined;
}

/** Asks a source once, and again after a failure. */
export function askOnce<Answer>(source: () => Promise<Answer>): () => Promise<Answer> {
  let answer: Promise<Answer> | undefined;
  return () =>
    (answer ??= source().catch((reason) => {
      answer = undefined;
      throw reason;
    }));
}

function fill<Form extends FormData>(form: Form, fields: Record<string, string>): Form {
  Object.entries({ appCookie: 'true', ...fields }).forEach(([name, value]) => form.append(name, value));
  return form;
}

/** Some handlers read multipart only. */
export const formOf = (fields: Record<string, string> = {}): FormData => fill(new FormData(), fields);

export interface Change<Reply> extends Call {
  /** Reads from the reply why the server has refused the change; nothing when it has gone through. `said` may be no record. */
  refusal?: (reply: Answer<Reply>, said: unknown) => string | undefined;
  /** The record of which it sets a value. Until the server has taken that one, there is no other for the same path and record. */
  sets?: unknown;
  /** It makes a new record: lists show it to the user at once. */
  creates?: boolean;
  /** Names what is changed in a message about it, where that doesn't stand before the user. */
  about?: () => string;
}

/** Why something has failed, where that is known: the server's words, unless they are the name of an exception. */
export function reasonIn(reason: unknown): string | undefined {
  if (reason instanceof Unanswered) return '未收到答复，可能已经提交，请先查看再重试';
  if (typeof reason !== 'string') return undefined;
  // Handlers refuse with the plain exception: its words are for the user.
  const [, words = reason] = /^\s*System\.(?:Application)?Exception: (.*)/.exec(reason) ?? [];
  return words === '' || isException(words) ? undefined : words;
}

/** What is said of a failure that tells no reason; or what is said of any. */
export type Failure = string | ((reason: unknown) => string);

const named = (text: string, about = '') => (about ? `${about}：${text}` : text);

/** Tells the user why something has failed. */
export function showFailure(reason: unknown, failure: Failure, about?: string): void {
  if (reason instanceof SessionOver) return;
  const text = typeof failure === 'string' ? (reasonIn(reason) ?? failure) : failure(reason);
  $ShowToast({ type: 'error', text: named(text, about) });
}

/** Tells a change from others: the same one is sent once at a time. */
export const nameOfChange = (path: string, { query, body }: Call): string =>
  JSON.stringify([path, query, body instanceof FormData ? contentOf(body) : body]);

/**
 * Changes something on the ERP server. Rejects when that has failed, for pages that say so in their own way; gives
 * nothing when the same change is still under way: a second tap waits for the first. Whoever sets a value again that is on its
 * way gets the same end. Another value for the same record is refused meanwhile: it might arrive before the first. A success
 * gives a record in any case, an empty one where the server has answered otherwise.
 */
export async function change<Reply = unknown>(
  path: string,
  { sets, ...call }: Change<Reply> = {},
): Promise<Answer<Reply> | undefined> {
  const sent = nameOfChange(path, call);
  const value = sets === undefined ? sent : `${path} ${String(sets)}`;
  const same = begun<Answer<Reply>>(sent);
  if (same) return sets === undefined ? undefined : same;
  if (begun(value)) throw stillSaving;
  return track(value, track(sent, carryOut(path, call)));
}

async function carryOut<Reply>(
  path: string,
  { refusal = refusalIn, creates, about: _, ...call }: Change<Reply>,
): Promise<Answer<Reply>> {
  const tell = () => AppEvents.emit(creates ? 'Created' : 'Written', path);
  AppEvents.emit('Sent', undefined);
  try {
    const said = await answerTo(path, { ...call, isChange: true });
    const isRecord = typeof said === 'object' && said !== null;
    const reply = (isRecord ? said : {}) as Answer<Reply>;
    const reason = (typeof said === 'string' ? refusalIn(said) : undefined) ?? refusal(reply, said);
    // Whatever an ordinary reply means to a handler, one that names an exception has failed.
    if (reason !== undefined || isException(messageOf(said))) throw reason ?? messageOf(said);
    tell();
    return reply;
  } catch (reason) {
    // Somebody may have been faster, or the answer alone is lost: what pages show of it can't be trusted.
    if (!(reason instanceof SessionOver)) tell();
    throw reason;
  }
}

/**
 * The same for everybody else: after a failure, which gives nothing either, the user reads the server's own words. After a
 * success, too, where they say more than the page does.
 */
export async function write<Reply = unknown>(
  path: string,
  call: Change<Reply>,
  failure: Failure,
): Promise<Answer<Reply> | undefined> {
  const isHis = noteAsker();
  let words = '';
  const refusal = (_: unknown, said: unknown) => {
    words = messageOf(said);
    return refusalIn(said);
  };
  try {
    const reply = await change(path, { refusal, ...call });
    if (isHis() && !isPlain(words)) $ShowToast({ text: named(words, call.about?.()) });
    return reply;
  } catch (reason) {
    showFailure(reason, failure, call.about?.());
    return undefined;
  }
}

interface Sending extends Omit<Change<unknown>, 'body'> {
  files: readonly { uri: string; name?: string; fileName?: string }[];
  /** Go before the files, in this order. */
  fields: Record<string, string>;
  /** What the handler calls a file. */
  fileField?: string;
}

/**
 * The same with photos, videos or other files that the user has picked. They take their time on a phone's network; one that
 * has gone since is a failure, too.
 */
export async function writeFiles(
  path: string,
  { files, fields, fileField = 'files', ...call }: Sending,
  failure: Failure,
): Promise<object | undefined> {
  const form = fill(new UploadForm(), fields);
  const read = async () => {
    // What follows a change whose user has left would go out in the next one's name.
    if (!sessionKey()) throw new Error('Nobody is logged in');
    for (const { uri, fileName, name = fileName ?? '' } of files) await form.appendFile(fileField, uri, name);
  };
  try {
    await forUser(read);
  } catch (reason) {
    showFailure(reason, failure, call.about?.());
    return undefined;
  }
  return write(path, { ...call, body: form }, failure);
}
