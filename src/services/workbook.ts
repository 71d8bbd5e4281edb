import { createWorkbook } from 'excel-builder-vanilla';
import { strToU8, zipSync } from 'fflate';

export interface CellStyle {
  /** Points. */
  size: number;
  /** "RRGGBB". */
  color: string;
}

export interface Sheet {
  name: string;
  /** Texts, row by row. */
  rows: string[][];
  /** Styles and widths (in characters) of the first columns; the others keep the defaults. */
  styles: CellStyle[];
  widths: number[];
}

/** The bytes of a workbook with one sheet. */
export async function writeWorkbook({ name, rows, styles, widths }: Sheet): Promise<Uint8Array<ArrayBuffer>> {
  const workbook = createWorkbook();
  const formats = styles.map(({ size, color }) =>
    workbook.getStyleSheet().createFormat({ font: { size, color: `FF${color}` } }),
  );
  const sheet = workbook.createWorksheet({ name });
  sheet.setData(
    rows.map((row) => row.map((value, column) => ({ value, metadata: { style: formats[column]?.id } }))),
  );
  sheet.setColumns(widths.map((width) => ({ width })));
  workbook.addWorksheet(sheet);
  // The package's own packing (excel-builder-vanilla 5.2.5) needs web workers, which a phone doesn't have.
  const files = Object.entries(await workbook.generateFiles());
  return zipSync(Object.fromEntries(files.map(([path, content]) => [path.slice(1), strToU8(content)])));
}
