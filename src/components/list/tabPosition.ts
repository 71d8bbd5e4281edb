import { useState, useSyncExternalStore } from 'react';

/** Left margins of the underline, one for each tab, by the number of tabs. */
export const tabMargins = { 2: ['-50%', '50%'], 3: ['-66%', '0%', '68%'] } as const;

export type TabMargin = (typeof tabMargins)[2 | 3][number];

/** Which tab of a pager is in front. It outlives the list: one that is built anew opens on the same tab. */
export interface TabPosition {
  readonly value: TabMargin;
  set: (value: TabMargin) => void;
  subscribe: (listener: () => void) => () => void;
}

export function createTabPosition(first: TabMargin): TabPosition {
  let value = first;
  const listeners = new Set<() => void>();
  return {
    get value() {
      return value;
    },
    set(next) {
      if (next === value) return;
      value = next;
      listeners.forEach((listener) => listener());
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

/** For the page that owns a list with tabs. Changes don't redraw it. */
export const useTabPosition = (first: TabMargin = '-50%') => useState(() => createTabPosition(first))[0];

/** Redraws the caller whenever what it reads of the position changes. */
export function useTabMargin<T>(position: TabPosition, read: (value: TabMargin) => T): T {
  const snapshot = () => read(position.value);
  return useSyncExternalStore(position.subscribe, snapshot, snapshot);
}
