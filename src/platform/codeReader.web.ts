import { prepareZXingModule } from 'barcode-detector';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';

/** The package would load its reader from a public server. */
export const prepareReader = () =>
  void prepareZXingModule({ overrides: { locateFile: () => reader as unknown as string } });
