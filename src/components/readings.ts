import { NavigationContext } from '@react-navigation/native';
import { createContext, use, useState } from 'react';

/** Something that a page has read. */
export interface Reading {
  /** Whether it couldn't be read the last time, even if what had arrived before still stands there. */
  hasFailed: () => boolean;
  reload: () => Promise<void>;
  /** A pull reads it, wherever on the page that begins. */
  pulled: boolean;
}

/** For a part of a page that is pulled, or tried again, by itself. */
export const Readings = createContext<Set<Reading> | undefined>(undefined);

const ofPages = new WeakMap<object, Set<Reading>>();

/** Everything that the page around has read. */
export function useReadings(): Set<Reading> {
  const part = use(Readings);
  const page = use(NavigationContext);
  const [alone] = useState(() => new Set<Reading>());
  if (part || !page) return part ?? alone;
  if (!ofPages.has(page)) ofPages.set(page, new Set());
  return ofPages.get(page)!;
}

/** Reads whatever has failed on the page: the cause is mostly the same. */
export interface Retry {
  (): unknown;
  /** What the server has said to the reading that offers it. */
  refusal?: string;
}

export function retryOf(readings: Set<Reading>, refusal?: string): Retry {
  const retry = async () => {
    await Promise.all([...readings].filter(({ hasFailed }) => hasFailed()).map(({ reload }) => reload()));
  };
  return Object.assign(retry, { refusal });
}

/** What a pull does: it reads the page anew. Where it has something to do besides, it has ended with that. */
export function usePull(onRefresh?: () => unknown): () => Promise<void> {
  const readings = useReadings();
  return async () => {
    const done = onRefresh?.();
    const all = [...readings].filter(({ pulled }) => pulled).map(({ reload }) => reload());
    await (onRefresh ? done : Promise.all(all));
  };
}
