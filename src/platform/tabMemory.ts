/** Addresses of pages. */
interface OpenPages {
  inFront: string;
  /** What a reload shows, from the bottom up. */
  stack: string[];
  /** How many pages above these are nothing without what they had in memory. */
  lost: number;
}

/** What outlives a reload of a browser's tab. A phone starts the app anew. */
export interface TabMemory {
  read: () => OpenPages | null;
  write: (pages: OpenPages) => void;
}

export const tabMemory: TabMemory = { read: () => null, write: () => undefined };
