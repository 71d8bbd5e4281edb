import { textOf } from '@/services/format';
import { withNumbers } from '@/services/numbers';
import type { Criteria } from '../criteria';
import type { Block, Cell } from './types';

const isWrongWayRound = (kind: Cell['kind'], from: string, to: string) =>
  from !== '' && to !== '' && (kind === 'number' ? Number(from) > Number(to) : from > to);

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
  const read = { ...numbersRead } as Record<string, Criteria[string]>;
  for (const [from, to] of rows) {
    if (!from || !to || from.kind !== to.kind || !['number', 'date'].includes(from.kind)) continue;
    const ends = [textOf(read[from.key]), textOf(read[to.key])] as const;
    if (isWrongWayRound(from.kind, ...ends)) [read[to.key], read[from.key]] = ends;
  }
  return read;
}
