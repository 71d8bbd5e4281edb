/*
 * Turns the separate lists of cells, titles, widths and alignments into two strips, one frozen and
 * one scrolling. An inner helper joins the lists by position, so a title, its width, its alignment
 * and its cell must share an index.
 */
import { useMemo } from 'react';
import type { CellColumn } from '@/platform/Cells';
import { componentStyle, type CellRenderer, type TableColumns, type TableProps } from './tableProps';

/** Columns that stand side by side, with their cells. */
export interface Strip {
  /**
   * Entry i draws the cells under `columns[i]`, so both lists must be cut or reordered together.
   */
  templates: CellRenderer[];
  columns: CellColumn[];
}

/** The frozen columns and those that scroll, as titles and rows draw them. */
export function useStrips({
  needFixedComponent,
  noNeedFixedComponent,
  needFixedComponentAlignSelf,
  noNeedFixedComponentAlignSelf,
  FixedLabels,
  noFixedLabels,
  labelWidths,
  labelDirection,
}: TableColumns & Pick<TableProps, 'labelDirection'>): { frozen: Strip; scrolling: Strip } {
  // The same strips come back until an input changes by reference; a list built anew on each
  // render would defeat this.
  return useMemo(() => {
    const strip = (
      templates: CellRenderer[],
      titles: string[],
      widths: number[],
      alignments: (CellColumn['align'] | undefined)[],
    ): Strip => ({
      templates,
      columns: titles.map((title, column) => ({
        title,
        width: widths[column],
        align: componentStyle(labelDirection, alignments, column),
      })),
    });
    // `labelWidths` runs over both groups, frozen ones first. With 2 frozen titles, [80, 100, 60,
    // 70] gives them 80 and 100, and the scrolling ones 60 and 70.
    const fixed = FixedLabels.length;
    return {
      frozen: strip(
        needFixedComponent,
        FixedLabels,
        labelWidths.slice(0, fixed),
        needFixedComponentAlignSelf,
      ),
      scrolling: strip(
        noNeedFixedComponent,
        noFixedLabels,
        labelWidths.slice(fixed),
        noNeedFixedComponentAlignSelf,
      ),
    };
  }, [
    needFixedComponent,
    noNeedFixedComponent,
    needFixedComponentAlignSelf,
    noNeedFixedComponentAlignSelf,
    FixedLabels,
    noFixedLabels,
    labelWidths,
    labelDirection,
  ]);
}
