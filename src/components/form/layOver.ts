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

type File = Listed<{ uri: string; name?: string; fileName?: string }>;

const isFile = (item: unknown): item is File => typeof (item as File | undefined)?.uri === 'string';

/** The stored files as they are now, then the user's own, without those that the server has by now. */
function filesNow(own: File[], began: File[], now: File[]): File[] {
  const nameOf = ({ name, fileName }: File) => name ?? fileName ?? '';
  const came = now.filter(({ uri }) => !began.some((file) => file.uri === uri)).map(nameOf);
  const picked = own.filter(({ stored }) => !stored);
  // Some are stored without their names, and come together.
  const areThere = came.length >= picked.length && came.every((name) => /^附件\d+$/.test(name));
  return [...now, ...(areThere ? [] : picked.filter((file) => !came.includes(nameOf(file))))];
}

export interface Laid<Value> {
  /** What counts as unchanged. */
  first: Value;
  value: Value;
  /**
   * What is stored now where somebody else has changed the same. There the user's own stands until he has said which he wants,
   * and `first` still tells what he began from.
   */
  others?: Partial<Value>;
}

/** The words of a text; ids, amounts and moments have none. */
const wordsOf = (value: unknown) => {
  const words = textOf(said(value)).replace(/<[^>]*>/g, '');
  return /[^\d\s.,:-]/.test(words) ? words : '';
};

/** Somebody has added to what a user has written: so that has been taken, whether its answer has come or not. */
function isAddedTo(own: unknown, began: unknown, now: unknown): boolean {
  const words = wordsOf(own);
  return words !== '' && wordsOf(now).includes(words) && !wordsOf(began).includes(words);
}

/** Lays what a user has changed in a record, since he `began`, over that record as it is `now`. */
export function layOver<Value>(own: Value, began: Value, now: Value, followed: Followed): Laid<Value> {
  const records = [own, began, now] as FormRecord[];
  const [first, value, others]: FormRecord[] = [{ ...records[2] }, { ...records[2] }, {}];
  for (const key of Object.keys({ ...now, ...own } as FormRecord)) {
    const [his, old, stored] = records.map((record) => record[key]);
    const lists = [his, old, stored].map((list) => list ?? []);
    if (lists.flat().some(isFile)) {
      value[key] = filesNow(...(lists as [File[], File[], File[]]));
      continue;
    }
    const keys = followed[key] ?? [key];
    const [hisText, oldText, storedText] = records.map((record) =>
      JSON.stringify(keys.map((other) => said(record[other]))),
    );
    if (hisText === oldText || hisText === storedText) continue;
    if (!followed[key] && isAddedTo(his, old, stored)) continue;
    value[key] = his;
    if (storedText === oldText) continue;
    first[key] = old;
    others[key] = stored;
  }
  return { first, value, ...(Object.keys(others).length && { others }) } as Laid<Value>;
}
