/** The client goes by their very form. */
const asTheyAre = ['Msg', 'isView', 'isImage'];

/** A document's id stands beside itself in many rows. */
const isDoubled = (record: object) =>
  'id' in record && 'BillID' in record && String(record.BillID) === String(record.id);

/** The rows of these handlers are known by their `id`, all others by their `BillID`. */
const ofStock = /^(stock\/(stock|productid)|search\/stock)/;

/** The leanest form of an answer: figures as texts, null for what is empty, and each id once. */
export function lean(reply: unknown, handler: string): unknown {
  if (Array.isArray(reply)) return reply.map((row) => lean(row, handler));
  if (typeof reply === 'number') return String(reply);
  if (typeof reply !== 'object' || reply === null) return reply === '' ? null : reply;
  const spare = isDoubled(reply) && (ofStock.test(handler) ? 'BillID' : 'id');
  return Object.fromEntries(
    Object.entries(reply)
      .filter(([key]) => key !== spare)
      .map(([key, value]) => [key, asTheyAre.includes(key) ? value : lean(value, handler)]),
  );
}

/** Nobody reads the answer to a change that has nothing to tell but its success. */
export const isMereWord = (reply: unknown): boolean =>
  typeof reply === 'object' &&
  reply !== null &&
  Object.keys(reply).join() === 'Msg' &&
  String((reply as { Msg: unknown }).Msg) !== '';

/** What a server may send although ours never does: numbers without letters, no tax, files stored under names of their own. */
export function unusual(reply: unknown): unknown {
  if (Array.isArray(reply)) return reply.map(unusual);
  if (typeof reply !== 'object' || reply === null) return reply;
  return Object.fromEntries(
    Object.entries(reply)
      .filter(([key]) => key !== 'Tax')
      .map(([key, value]) => [key, rewritten[key]?.(String(value)) ?? unusual(value)]),
  );
}

const rewritten: Partial<Record<string, (text: string) => string>> = {
  PENO: (number) => number.replace(/^[A-Z]+/, ''),
  Path: (path) => path.replace(/(\d+)\/[^/]*?(\.\w+)?$/, '$1/$1$2'),
};
