import { withNumbers } from '@/services/numbers';
import { dayOf, type Criteria, type Criterion } from '../criteria';
import type { Block, Cell } from './types';

/** What a field takes that says nothing else. */
export const longestText = 24;

/** Whether the first end of a range lies behind the second one. */
const isBehind: Partial<Record<Cell['kind'], (from: Criterion, to: Criterion) => boolean>> = {
  number: (from, to) => Number(from) > Number(to),
  date: (from, to) => dayOf(from).isAfter(dayOf(to), 'day'),
};

/**
 * The criteria as they can be sent: with plain numbers, and with ranges from the lower end to the upper one. Gives nothing
 * when a number can't be read, of which the user has been told.
 */
export function finished(blocks: readonly Block[], criteria: Criteria): Criteria | undefined {
  const rows = blocks.flatMap((block) => (block.kind === 'fields' ? block.rows : []));
  const numbers = rows.flat().filter((cell) => cell?.kind === 'number');
  const names = numbers.map(({ key, placeholder }) => [key, placeholder.replace(/^请输入/, '')]);
  const numbersRead = withNumbers(criteria, Object.fromEntries(names));
  if (!numbersRead) return undefined;
  const read = { ...numbersRead } as Record<string, Criterion>;
  // On an iPhone a field that is still typed into may hold more than it takes.
  for (const cell of rows.flat()) {
    if (cell?.kind === 'text' && typeof read[cell.key] === 'string')
      read[cell.key] = String(read[cell.key]).slice(0, cell.maxLength ?? longestText);
  }
  for (const [from, to] of rows) {
    if (!from || from.kind !== to?.kind) continue;
    const ends = [read[from.key], read[to.key]] as const;
    if (ends[0] && ends[1] && isBehind[from.kind]?.(...ends)) [read[to.key], read[from.key]] = ends;
  }
  return read;
}
