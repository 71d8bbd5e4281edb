const key = 'stack';

/** Texts that outlive a reload of this tab. A browser may refuse to keep any. */
export const tabMemory = {
  read(): string[] {
    try {
      return JSON.parse(sessionStorage.getItem(key) ?? '[]') as string[];
    } catch {
      return [];
    }
  },
  write(texts: string[]) {
    try {
      sessionStorage.setItem(key, JSON.stringify(texts));
    } catch {
      // A reload then leads to this page alone.
    }
  },
};
