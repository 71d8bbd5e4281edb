import { keyValue } from '@/platform/keyValue';
import { savedFilters } from '@/services/savedFilters';
import { USERINFO } from '@/services/storage';
import { masked } from './masked';

/** Something that the app keeps on the phone. */
export interface Stored {
  id: string;
  name: string;
  /** JSON, unless it has been damaged. */
  value: string;
  /** Last write in milliseconds, where it is known. */
  time?: number;
}

/** The rows of the database, newest first. */
export async function savedRows(): Promise<Stored[]> {
  const rows = await savedFilters.getAll().catch(() => []);
  return rows.map((row) => ({ ...row, id: String(row.id) }));
}

/** The key-value store, and the session, which lies apart from it on a phone. */
export async function savedValues(): Promise<Stored[]> {
  const keys = new Set([USERINFO, ...(await keyValue.keys().catch(() => []))]);
  const values = await Promise.all(
    [...keys].map(async (name) => ({ id: name, name, value: await keyValue.get(name).catch(() => null) })),
  );
  return values.filter((stored) => stored.value !== null) as Stored[];
}

/** One line for each field; null when the value can't be read. */
export function linesOf({ name, value }: Stored): string[] | null {
  let content: unknown;
  try {
    content = masked(JSON.parse(value), name);
  } catch {
    return null;
  }
  if (content === null) return null;
  if (typeof content !== 'object') return [String(content)];
  return Object.entries(content).map(
    ([key, field]) => `${key}: ${typeof field === 'object' ? JSON.stringify(field) : field}`,
  );
}
