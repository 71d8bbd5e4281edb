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

type File = Listed<{ uri: string; name?: string; fileName?: string; size?: number }>;

const isFile = (item: unknown): item is File => typeof (item as File | undefined)?.uri === 'string';

/** The stored files as they are now, then the user's own, without those that the server has by now. */
function filesNow([own, began, now]: File[][], isUnclear: boolean): File[] {
  const nameOf = ({ name, fileName, size }: File) => `${name ?? fileName} ${size}`;
  const came = now.filter(({ uri }) => !began.some((file) => file.uri === uri));
  const picked = own.filter(({ stored }) => !stored);
  // Some are stored without their names.
  const nameless = came.filter(({ size }) => size === undefined);
  if (isUnclear && nameless.length >= picked.length) return now;
  return [...now, ...picked.filter((file) => !came.some((other) => nameOf(other) === nameOf(file)))];
}

/** The words of a text, for people. Ids, amounts and moments have none. */
export function wordsOf(value: unknown): string {
  const lines = textOf(value).replace(/<(br|\/p|\/li|\/h\d)\b[^>]*>/gi, ' ');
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
  /** The last attempt has ended without an answer, or not at all: the server may have taken everything. */
  isUnclear?: boolean;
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
export const withSent = <Value>(edited: Laid<Value>): Laid<Value> => {
  const { value, first, sent } = edited as Laid<FormRecord>;
  const changed = Object.entries(value).filter(([key, part]) => part !== first[key]);
  const attempts = [...sent, Object.fromEntries(changed)].slice(-3) as Partial<Value>[];
  return { ...edited, sent: attempts, isUnclear: true };
};

/** Lays what a user has changed in a record over that record as it is `now`. */
export function layOver<Value>(edited: Edited<Value>, now: Value, followed: Followed): Laid<Value> {
  const { sent, isUnclear = false } = edited;
  const records = [edited.value, edited.first, now] as FormRecord[];
  const [own, began, stored] = records;
  const [first, value, others]: FormRecord[] = [{ ...stored }, { ...stored }, {}];
  for (const key of Object.keys({ ...stored, ...own })) {
    const lists = records.map((record) => (record[key] ?? []) as File[]);
    if (lists.flat().some(isFile)) {
      value[key] = filesNow(lists, isUnclear);
      continue;
    }
    const textIn = (record: FormRecord) =>
      JSON.stringify((followed[key] ?? [key]).map((other) => said(record[other])));
    const [his, old, theirs] = records.map(textIn);
    if (his === old || his === theirs) continue;
    // Somebody has added to what he has saved without an answer.
    const words = wordsOf(own[key]);
    const holds = (record: FormRecord) => wordsOf(record[key]).includes(words);
    if (isUnclear && !followed[key] && words && holds(stored) && !holds(began)) continue;
    value[key] = own[key];
    const isHis = sent.some((attempt) => textIn({ ...own, ...attempt }) === theirs);
    if (theirs === old || isHis) continue;
    first[key] = began[key];
    others[key] = stored[key];
  }
  // What the record says now is clear.
  const laid = { first, value, sent, ...(Object.keys(others).length && { others }) };
  return laid as Laid<Value>;
}
