/*
 * Keeps the searched texts on the device, at most twenty. withSearch builds the next list without
 * changing the old one, keepHistory writes a list whole and readHistory reads it back. A storage
 * failure costs the history but never rejects.
 */
import { getItem_Ls, remove_Ls, setItem_Ls } from '@/services/storage';

interface SearchHistoryEntry {
  value: string;
  /** When it was searched, in milliseconds. */
  t: number;
}

const S_History = 'S_History';
const most = 20;

/** The searched texts, the newest first. */
export async function readHistory(): Promise<SearchHistoryEntry[]> {
  // A failed read counts as no history, and so does a stored value that isn't an array.
  const stored = await getItem_Ls<SearchHistoryEntry[]>(S_History).catch(() => null);
  return Array.isArray(stored) ? stored.slice(0, most) : [];
}

export function withSearch(history: readonly SearchHistoryEntry[], value: string): SearchHistoryEntry[] {
  // Dropping the equal text first moves a repeated search to the top instead of listing it twice.
  // 19 others and the new entry make 20.
  const others = history.filter((entry) => entry.value !== value).slice(0, most - 1);
  return [{ value, t: Date.now() }, ...others];
}

/**
 * An empty history removes the key instead of storing an empty array.
 */
export const keepHistory = (history: readonly SearchHistoryEntry[]) =>
  (history.length ? setItem_Ls(S_History, history) : remove_Ls(S_History)).catch(() => undefined);

export type SearchHistory = SearchHistoryEntry[];
