/** Texts by name that outlive a reload of a browser's tab. A phone starts the app anew. */
export interface TabMemory {
  read: (name: string) => unknown;
  write: (name: string, value: unknown) => void;
}

export const tabMemory: TabMemory = { read: () => null, write: () => undefined };
