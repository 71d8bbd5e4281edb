const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** What has just arrived, with the parts of what stood there that haven't changed: they needn't be drawn again. */
export function shared<Value>(before: unknown, now: Value): Value {
  if (Object.is(before, now)) return now;
  const lists = Array.isArray(before) && Array.isArray(now);
  if (!lists && !(isPlain(before) && isPlain(now))) return now;
  const [old, next] = [before, now] as [Record<string, unknown>, Record<string, unknown>];
  const keys = Object.keys(next);
  const parts = keys.map((key) => shared(old[key], next[key]));
  if (
    keys.length === Object.keys(old).length &&
    keys.every((key, place) => key in old && parts[place] === old[key])
  )
    return before as Value;
  return (lists ? parts : Object.fromEntries(keys.map((key, place) => [key, parts[place]]))) as Value;
}
