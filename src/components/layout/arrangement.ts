import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { getItem_Ls } from '@/services/storage';
import { useNewest } from '../useNewest';

/** A field or column whose place and look the user decides. */
export interface LayoutEntry {
  name: string;
  key: string;
  show: boolean;
  fixed?: boolean;
  width?: number;
  /** Place in the list, counted from 1, once it has been reordered. */
  index?: number;
}

/** What the user has set of an entry. The rest is the definition's, so that a later version of it reaches him. */
type Arranged = Pick<LayoutEntry, 'key' | 'name' | 'show' | 'fixed' | 'width'>;

export const arrangementOf = (entries: readonly LayoutEntry[]): Arranged[] =>
  entries.map(({ key, name, show, fixed, width }) => ({ key, name, show, fixed, width }));

const settingsOf = ({ show, fixed, width }: Partial<Arranged>): Partial<LayoutEntry> => ({
  ...(typeof show === 'boolean' && { show }),
  ...(typeof fixed === 'boolean' && { fixed }),
  ...(typeof width === 'number' && { width }),
});

/**
 * Lays what a user has arranged over the entries that a definition has now. An entry that came later stands behind the
 * one that it follows there. Earlier versions stored whole entries; they are read alike.
 */
export function arrange<Entry extends LayoutEntry>(entries: readonly Entry[], stored: unknown): Entry[] {
  const arranged: Partial<Arranged>[] = Array.isArray(stored) ? stored.filter(Boolean) : [];
  const free = new Set(entries);
  const take = (isMeant: (entry: Entry) => boolean) => {
    const entry = [...free].find(isMeant);
    if (entry) free.delete(entry);
    return entry;
  };
  // Two entries may have one key, and an entry may have got another name since.
  const same = arranged.map(({ key, name }) => take((entry) => entry.key === key && entry.name === name));
  const found = arranged.map(({ key }, place) => same[place] ?? take((entry) => !!key && entry.key === key));

  const result = found.flatMap((entry, place) =>
    entry ? [{ entry, laid: { ...entry, ...settingsOf(arranged[place]) } }] : [],
  );
  entries.forEach((entry, place) => {
    if (!free.has(entry)) return;
    const before = result.findIndex((other) => other.entry === entries[place - 1]);
    result.splice(before + 1, 0, { entry, laid: entry });
  });
  return result.map(({ laid }) => laid);
}

/** The entries as the user has arranged them, read anew whenever the page comes back to the front. */
export function useArranged<Entry extends LayoutEntry>(
  entries: readonly Entry[],
  key?: string,
): readonly Entry[] {
  const [stored, setStored] = useState<unknown>(null);
  const newest = useNewest();
  useFocusEffect(
    useCallback(() => {
      if (!key) return;
      void newest(
        () => getItem_Ls(key),
        (read) => setStored((now: unknown) => (JSON.stringify(now) === JSON.stringify(read) ? now : read)),
      );
    }, [newest, key]),
  );
  return useMemo(() => arrange(entries, stored), [entries, stored]);
}
