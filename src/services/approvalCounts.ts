import { ask } from './ask';

/** Pending approvals, one field per list, named by the list's key and "_Count". */
export type ShenHeCounts = Record<string, string>;

let asked: ReturnType<typeof countAll> | undefined;
const countAll = () => ask<ShenHeCounts>('shenhe/index.ashx?action=Counts');

/** An approval concerns the home page and the approval centre in the same moment: one request serves both. */
export function GetSH_Counts() {
  if (!asked) {
    asked = countAll();
    queueMicrotask(() => (asked = undefined));
  }
  return asked;
}

/** All pending approvals; a count that is no number counts 0. */
export const sumOfCounts = (counts: Partial<ShenHeCounts>): number =>
  Object.entries(counts)
    .filter(([name]) => name.includes('_Count'))
    .reduce((sum, [, count]) => sum + (parseInt(count ?? '', 10) || 0), 0);

/** Hands over the sum; a failed request hands over nothing. */
export async function getShenHeCount(take: (sum: number) => void): Promise<void> {
  const counts = await GetSH_Counts().catch(() => undefined);
  if (typeof counts === 'object') take(sumOfCounts(counts));
}

/** Whether a channel message tells of an approval; the others are chats. */
export const isIMTypeReception = (type: unknown): boolean => type === '1';
