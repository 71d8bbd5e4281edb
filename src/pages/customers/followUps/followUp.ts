import dayjs from 'dayjs';
import { textOf } from '@/services/format';
import type { BillRecord } from '@/services/rows';

const times = ['Date_Next', 'Date_Begin', 'Date_End'] as const;
const isTime = (key: string) => times.some((time) => time === key);

/** What the form holds: times in milliseconds, everything else as the server has it. */
export type Draft = BillRecord;

/** A new follow-up begins now. The order of its fields is the order in which they are sent. */
export const newFollowUp = (now: number): Draft => ({
  CompanyName: '',
  VendorID: '',
  ContactID: '',
  Content: '',
  Type: '',
  FeedBack: '',
  address: '',
  Positioning: '',
  Date_Next: now,
  Date_Begin: now,
  Date_End: now,
});

/** An empty or unreadable time isn't set. */
function momentOf(text: unknown): number | undefined {
  const moment = dayjs(textOf(text) || NaN);
  return moment.isValid() ? moment.valueOf() : undefined;
}

/** A stored follow-up for the form. */
export const draftOf = (stored: BillRecord): Draft => ({
  ...newFollowUp(0),
  ...stored,
  ...Object.fromEntries(times.map((key) => [key, momentOf(stored[key])])),
});

/** What is sent. Times that nobody has touched go back as they came, readable or not. */
export function fieldsOf(draft: Draft, stored: BillRecord = {}): Record<string, string> {
  const { Files, file, ...fields } = draft;
  return Object.fromEntries(
    Object.entries(fields).map(([key, value]) => {
      if (!isTime(key)) return [key, textOf(value)];
      if (key in stored && value === momentOf(stored[key])) return [key, textOf(stored[key])];
      return [key, typeof value === 'number' ? dayjs(value).format('YYYY-MM-DD HH:mm:ss') : ''];
    }),
  );
}

/** The draft after an edit. A contact belongs to his customer. A moment has whole seconds, as it is stored. */
export const changed = (draft: Draft, key: string, value: unknown): Draft => ({
  ...draft,
  ...(key === 'VendorID' && textOf(value) !== textOf(draft.VendorID) && { ContactID: '' }),
  [key]: isTime(key)
    ? dayjs(value as number)
        .startOf('second')
        .valueOf()
    : value,
});

const party = ['VendorID', 'ContactID'];
/** A customer's name, his id and his contact go together. */
export const followed = { CompanyName: party, VendorID: party, ContactID: party };
