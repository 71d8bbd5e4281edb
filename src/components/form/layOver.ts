import { asRead } from '@/platform/markup';
import { textOf } from '@/services/format';
import { filesIn, filesNow } from './filesNow';
import type { FormRecord } from './parts';

/** What a form keeps of a record that it changes. */
export interface Edited<Value> {
  /** As the user has it. */
  value: Value;
  /** As it was when he began: what counts as unchanged. */
  first: Value;
  /** What he has tried to save, as far as he had changed it. The server may have taken it, whatever it has answered. */
  sent: readonly Partial<Value>[];
  /** The last of them to which no answer has come, until the record is read again. */
  unclear?: Partial<Value>;
  /**
   * What is stored now where somebody else has changed the same. There the user's own stands until he has said which he wants,
   * and `first` still tells what he began from.
   */
  others?: Partial<Value>;
}

export const isEdited = <Value>(kept: unknown): kept is Edited<Value> =>
  Array.isArray((kept as Partial<Edited<Value>> | undefined)?.sent);

/** The same while it is being saved. */
export function withSent<Value>(edited: Edited<Value>): Edited<Value> {
  const { value, first, sent } = edited as Edited<FormRecord>;
  const changed = Object.fromEntries(Object.entries(value).filter(([key, part]) => part !== first[key]));
  const isAgain = JSON.stringify(changed) === JSON.stringify(sent.at(-1));
  return isAgain ? edited : { ...edited, sent: [...edited.sent, changed as Partial<Value>].slice(-3) };
}

/** The same when no answer has come. */
export const withUnclear = <Value>(edited: Edited<Value>): Edited<Value> => ({
  ...edited,
  unclear: edited.sent.at(-1),
});

/** Fields that follow others: a name its id, a contact his customer. What isn't named here stands alone. */
export type Followed = Readonly<Record<string, readonly string[]>>;

/** Lays what a user has changed in a record over that record as it is `now`: a three-way merge. */
export function layOver<Value>(edited: Edited<Value>, now: Value, followed: Followed): Edited<Value> {
  const { sent } = edited;
  const records = [edited.value, edited.first, now, edited.unclear ?? {}] as FormRecord[];
  const [own, began, stored, unclear] = records;
  const [first, value, others]: FormRecord[] = [{ ...stored }, { ...stored }, {}];
  for (const key of Object.keys({ ...stored, ...own })) {
    const files = records.map((record) => filesIn(record[key]));
    if (files.flat().length) {
      value[key] = filesNow(files);
      continue;
    }
    const textIn = (record: FormRecord) =>
      JSON.stringify(
        (followed[key] ?? [key]).map((field) => record[field]),
        asStored,
      );
    const [his, old, theirs] = records.map(textIn);
    if (his === old || his === theirs) continue;
    const isUnclear = !followed[key] && his === textIn(unclear);
    if (isUnclear && isAddedTo(own[key], began[key], stored[key])) continue;

    value[key] = own[key];
    // What he has sent himself is nobody else's change.
    const isSent = sent.some((attempt) => textIn({ ...own, ...attempt }) === theirs);
    if (theirs === old || isSent) continue;

    first[key] = began[key];
    others[key] = stored[key];
  }
  return { first, value, sent, ...(Object.keys(others).length && { others }) } as Edited<Value>;
}

/** The server writes numbers as texts, and ends lines in its own way. */
const asStored = (_: string, value: unknown) =>
  value instanceof Object ? value : textOf(value).replace(/\r\n?/g, '\n').trimEnd();

/** Whether the server has taken a text, and somebody has written around it since. */
function isAddedTo(own: unknown, began: unknown, stored: unknown): boolean {
  const words = wordsOf(own);
  return words !== '' && wordsOf(stored).includes(words) && !wordsOf(began).includes(words);
}

/** The words of a text, for people. Ids, amounts and moments have none. */
export function wordsOf(value: unknown): string {
  const lines = textOf(value).replace(/<(br|\/(p|div|li|h\d|t[dh]))\b[^>]*>/gi, ' ');
  const text = asRead(lines.replace(/<[^>]*>/g, '')).trim();
  return /[^\d\s.,:-]/.test(text) ? text : '';
}
