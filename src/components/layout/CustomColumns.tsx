import { LayoutSettings } from './LayoutSettings';
import type { DslColumn } from './layout';

export interface CustomColumnsProps {
  columns: readonly DslColumn[];
  /** A newer list than the one at hand. */
  load: () => Promise<readonly DslColumn[] | null>;
  save: (columns: DslColumn[]) => unknown;
  /** Drops the saved layout and gives the one that holds then. */
  restore: () => Promise<readonly DslColumn[] | null>;
}

/** Which columns a table shows, which are frozen, how wide they are, and in which order they stand. */
export const CustomColumns = ({ columns, ...actions }: CustomColumnsProps) => (
  <LayoutSettings entries={columns} settings={['show', 'fixed', 'width']} {...actions} />
);
