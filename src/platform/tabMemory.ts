/** Addresses of pages. */
interface OpenPages {
  inFront: string;
  /** What a reload shows, from the bottom up. */
  stack: string[];
}

/** What outlives a reload of a browser's tab. A phone starts the app anew. */
export interface TabMemory {
  read: () => OpenPages | null;
  write: (pages: OpenPages) => void;
}

export const tabMemory: TabMemory = { read: () => null, write: () => undefined };
