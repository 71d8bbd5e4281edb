import { isBillDate, isMatchMode, type Criteria, type Criterion } from '../criteria';
import type { Drawer } from './types';

/** Whether criteria leave something out that the list's defaults would show. */
export function narrows(criteria: Criteria, defaults: Criteria, { blocks }: Drawer): boolean {
  const cells = blocks.flatMap((block) => (block.kind === 'fields' ? block.rows.flat() : []));
  // What another field is about, such as "品牌", says nothing by itself.
  const about = cells.flatMap((cell) =>
    cell?.kind === 'choice' && cell.clears ? [cell.key, cell.textKey] : [],
  );
  const isAbout = (key: string, usual?: Criterion) =>
    isMatchMode(key) || about.includes(key) || (!!usual && usual !== true && !isBillDate(key));
  return Object.entries(criteria).some(
    ([key, value]) => !!value && value !== defaults[key] && !isAbout(key, defaults[key]),
  );
}
