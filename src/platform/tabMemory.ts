/** A phone starts the app anew. */
export const tabMemory = { read: (): string[] => [], write: (_texts: string[]) => undefined };
