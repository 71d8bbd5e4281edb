/** What the chart page tells the app. */
export type PageMessage =
  /** It waits for a drawing: after it has loaded, and again when the system has had to load it anew. */
  | { event: 'ready' }
  | { event: 'drawn' }
  | { event: 'failed' }
  /** The place under the finger, counted from 0; none when the finger has left. */
  | { event: 'touched'; place: number | null };

/** Anything else that arrives is nothing to the app. */
export function readMessage(text: string): PageMessage | undefined {
  try {
    const { event, place } = JSON.parse(text) ?? {};
    if (event === 'ready' || event === 'drawn' || event === 'failed') return { event };
    if (event === 'touched' && (place === null || Number.isInteger(place))) return { event, place };
  } catch {
    // No message of this page.
  }
  return undefined;
}
