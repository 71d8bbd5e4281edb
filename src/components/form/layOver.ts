import { asRead } from '@/platform/markup';
import { textOf } from '@/services/format';
import type { Listed } from '../media/picked';
import type { FormRecord } from './parts';

/** Fields that follow others: a name its id, a contact his customer. What isn't named here stands alone. */
export type Followed = Readonly<Record<string, readonly string[]>>;

/** As far as a server gives it back: it orders keys anew, writes numbers as texts, and ends lines in its own way. */
function said(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(said);
  if (typeof value === 'object' && value !== null)
    return Object.keys(value)
      .sort()
      .map((key) => [key, said(value[key as keyof typeof value])]);
  return textOf(value).replace(/\r\n?/g, '\n').trimEnd();
}

type File = Listed<{ uri: string; name?: string; fileName?: string; size?: number }> & {
  /** It has been sent, and no answer has come. */
  isUnclear?: boolean;
};

const isFile = (item: unknown): item is File => typeof (item as File | undefined)?.uri === 'string';

/** The stored files as they are now, then the user's own, without those that the server has by now. */
function filesNow([own, began, now]: File[][]): File[] {
  const nameOf = ({ name, fileName, size }: File) => `${name ?? fileName} ${size}`;
  const came = now.filter(({ uri }) => !began.some((file) => file.uri === uri));
  // Some are stored without their names: as many have come as may have been taken.
  const nameless = came.filter(({ size }) => size === undefined).length;
  const areTaken = nameless >= own.filter((file) => file.isUnclear).length;
  const isThere = (file: File) =>
    (areTaken && file.isUnclear) || came.some((other) => nameOf(other) === nameOf(file));
  return [...now, ...own.filter((file) => !file.stored && !isThere(file))];
}

/** The words of a text, for people. Ids, amounts and moments have none. */
export function wordsOf(value: unknown): string {
  const lines = textOf(value).replace(/<(br|\/(p|div|li|h\d|t[dh]))\b[^>]*>/gi, ' ');
  const text = asRead(lines.replace(/<[^>]*>/g, '')).trim();
  return /[^\d\s.,:-]/.test(text) ? text : '';
}

/** What a form keeps of a record that it changes. */
export interface Edited<Value> {
  /** As the user has it. */
  value: Value;
  /** As it was when he began: what counts as unchanged. */
  first: Value;
  /** What he has tried to save, as far as he had changed it: the server may have taken some of it. */
  sent: readonly Partial<Value>[];
  /** The one of them to which no answer has come. */
  unclear?: Partial<Value>;
}

export const isEdited = <Value>(kept: unknown): kept is Edited<Value> =>
  Array.isArray((kept as Partial<Edited<Value>> | undefined)?.sent);

export interface Laid<Value> extends Edited<Value> {
  /**
   * What is stored now where somebody else has changed the same. There the user's own stands until he has said which he wants,
   * and `first` still tells what he began from.
   */
  others?: Partial<Value>;
}

/** The same while it is being saved. */
export function withSent<Value>(edited: Laid<Value>): Laid<Value> {
  const { value, first, sent } = edited as Laid<FormRecord>;
  const changed = Object.fromEntries(Object.entries(value).filter(([key, part]) => part !== first[key]));
  const isAgain = JSON.stringify(changed) === JSON.stringify(sent.at(-1));
  return isAgain ? edited : { ...edited, sent: [...edited.sent, changed as Partial<Value>].slice(-3) };
}

/** The same when no answer has come. */
export function withUnclear<Value>(edited: Laid<Value>): Laid<Value> {
  const mark = (part: unknown) =>
    Array.isArray(part) && part.some(isFile)
      ? part.map((file: File) => (file.stored ? file : { ...file, isUnclear: true }))
      : part;
  const parts = Object.entries(edited.value as FormRecord).map(([key, part]) => [key, mark(part)]);
  return { ...edited, value: Object.fromEntries(parts) as Value, unclear: edited.sent.at(-1) };
}

/** Lays what a user has changed in a record over that record as it is `now`. */
export function layOver<Value>({ sent, unclear, ...edited }: Edited<Value>, now: Value, followed: Followed) {
  const records = [edited.value, edited.first, now] as FormRecord[];
  const [own, began, stored] = records;
  const [first, value, others]: FormRecord[] = [{ ...stored }, { ...stored }, {}];
  for (const key of Object.keys({ ...stored, ...own })) {
    const lists = records.map((record) => (record[key] ?? []) as File[]);
    if (lists.flat().some(isFile)) {
      value[key] = filesNow(lists);
      continue;
    }
    const textIn = (record: FormRecord) =>
      JSON.stringify((followed[key] ?? [key]).map((other) => said(record[other])));
    const [his, old, theirs] = records.map(textIn);
    if (his === old || his === theirs) continue;
    // It has been taken without an answer, and somebody has added to it.
    const words = !followed[key] && unclear && textIn(unclear) === his && wordsOf(own[key]);
    const holds = (record: FormRecord) => !!words && wordsOf(record[key]).includes(words);
    if (holds(stored) && !holds(began)) continue;
    value[key] = own[key];
    const isSent = sent.some((attempt) => textIn({ ...own, ...attempt }) === theirs);
    if (theirs === old || isSent) continue;
    first[key] = began[key];
    others[key] = stored[key];
  }
  return { first, value, sent, ...(Object.keys(others).length && { others }) } as Laid<Value>;
}
