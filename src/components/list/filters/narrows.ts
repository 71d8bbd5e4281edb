import type { Criteria, Criterion } from '../criteria';
import type { Drawer } from './types';

/** They tell how a text is looked for, and do nothing without one. */
const matchModes = ['leftlike', 'nolike'];
const days = ['StartBillDate', 'EndBillDate'];

/** Whether criteria leave something out that the list's defaults would show. */
export function narrows(criteria: Criteria, defaults: Criteria, { blocks }: Drawer): boolean {
  const cells = blocks.flatMap((block) => (block.kind === 'fields' ? block.rows.flat() : []));
  // What another field is about, such as "品牌", says nothing by itself.
  const about = cells.flatMap((cell) =>
    cell?.kind === 'choice' && cell.clears ? [cell.key, cell.textKey] : [],
  );
  const isAbout = (key: string, usual?: Criterion) =>
    matchModes.includes(key) || about.includes(key) || (!!usual && usual !== true && !days.includes(key));
  return Object.entries(criteria).some(
    ([key, value]) => !!value && value !== defaults[key] && !isAbout(key, defaults[key]),
  );
}
