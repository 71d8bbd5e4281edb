import { amountOfLine, rightCells, type CellsByKey } from '@/components/table';
import { amounts, figures } from './lineFields';

/** How tables show the fields of a document's lines, by their kinds. */
export const lineCells: CellsByKey = {
  ...rightCells(...Object.keys(figures)),
  ...Object.fromEntries(Object.keys(amounts).map((key) => [key, amountOfLine(key)])),
};
