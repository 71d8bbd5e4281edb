import type { TabMemory } from './tabMemory';

export const tabMemory: TabMemory = {
  read(name) {
    try {
      return JSON.parse(sessionStorage.getItem(name) ?? 'null');
    } catch {
      return null;
    }
  },
  write(name, value) {
    try {
      sessionStorage.setItem(name, JSON.stringify(value));
    } catch {
      // A browser may refuse to keep anything.
    }
  },
};
