import type { TabMemory } from './tabMemory';

const key = 'openPages';

export const tabMemory: TabMemory = {
  read() {
    try {
      return JSON.parse(sessionStorage.getItem(key) ?? 'null') as ReturnType<TabMemory['read']>;
    } catch {
      return null;
    }
  },
  write(pages) {
    try {
      sessionStorage.setItem(key, JSON.stringify(pages));
    } catch {
      // A browser may refuse to keep anything.
    }
  },
};
