import { LayoutSettings } from './LayoutSettings';
import type { DslColumn } from './layout';

export interface CustomColumnsProps {
  tableArr: readonly DslColumn[];
  customGetCell: () => Promise<DslColumn[] | null>;
  saveDsl: (columns: DslColumn[]) => Promise<unknown>;
  /** Drops the saved layout and gives the one that holds then. */
  clearSell: () => Promise<DslColumn[] | null>;
}

/** Which columns a line table shows, which are frozen, how wide they are, and in which order they stand. */
export const CustomColumns = ({ tableArr, customGetCell, saveDsl, clearSell }: CustomColumnsProps) => (
  <LayoutSettings
    entries={tableArr}
    settings={['show', 'fixed', 'width']}
    load={customGetCell}
    restore={clearSell}
    save={saveDsl}
  />
);
