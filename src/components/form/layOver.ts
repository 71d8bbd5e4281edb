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
function filesNow(own: File[], began: File[], now: File[], isSaved: boolean): File[] {
  const nameOf = ({ name, fileName, size }: File) => `${name ?? fileName} ${size}`;
  const came = now.filter(({ uri }) => !began.some((file) => file.uri === uri));
  const picked = own.filter(({ stored }) => !stored);
  // Some are stored without their names: they have come with all else.
  if (isSaved && came.length >= picked.length) return now;
  return [...now, ...picked.filter((file) => !came.some((other) => nameOf(other) === nameOf(file)))];
}

/** The words of a text, for people. Ids, amounts and moments have none. */
export function wordsOf(value: unknown): string {
  const lines = textOf(value).replace(/<(br|\/p|\/li|\/h\d)\b[^>]*>/gi, ' ');
  const text = asRead(lines.replace(/<[^>]*>/g, '')).trim();
  return /[^\d\s.,:-]/.test(text) ? text : '';
}

/** So many letters of somebody's stand in another text only if that was made from his. */
const telling = 8;

/** What a form keeps of a record that it changes. */
export interface Edited<Value> {
  /** As the user has it. */
  value: Value;
  /** As it was when he began: what counts as unchanged. */
  first: Value;
  /** What he has tried to save: the server may have taken it, or some of it. */
  sent: readonly Value[];
}

export interface Laid<Value> extends Edited<Value> {
  /**
   * What is stored now where somebody else has changed the same. There the user's own stands until he has said which he wants,
   * and `first` still tells what he began from.
   */
  others?: Partial<Value>;
}

/** Lays what a user has changed in a record over that record as it is `now`. */
export function layOver<Value>(edited: Edited<Value>, now: Value, followed: Followed): Laid<Value> {
  const [own, began, stored, ...sent] = [edited.value, edited.first, now, ...edited.sent] as FormRecord[];
  const [first, value, others]: FormRecord[] = [{ ...stored }, { ...stored }, {}];
  const keys = Object.keys({ ...stored, ...own });
  const areFiles = (key: string) => [own, began, stored].flatMap((record) => record[key] ?? []).some(isFile);
  const textIn = (key: string) => (record: FormRecord) =>
    JSON.stringify((followed[key] ?? [key]).map((other) => said(record[other])));

  const changed = keys.filter((key) => !areFiles(key) && textIn(key)(own) !== textIn(key)(began));
  const left = changed.filter((key) => textIn(key)(own) !== textIn(key)(stored));
  for (const key of left) {
    const [his, old, theirs] = [own, began, stored].map(textIn(key));
    const words = wordsOf(own[key]);
    const isAddedTo = words.length >= telling && wordsOf(stored[key]).includes(words);
    if (isAddedTo && sent.map(textIn(key)).includes(his)) continue;
    value[key] = own[key];
    if ([old, ...sent.map(textIn(key))].includes(theirs)) continue;
    first[key] = began[key];
    others[key] = stored[key];
  }
  for (const key of keys.filter(areFiles)) {
    const lists = [own, began, stored].map((record) => (record[key] ?? []) as File[]);
    value[key] = filesNow(lists[0], lists[1], lists[2], changed.length > 0 && !left.length);
  }
  const laid = { first, value, sent: edited.sent, ...(Object.keys(others).length && { others }) };
  return laid as Laid<Value>;
}
