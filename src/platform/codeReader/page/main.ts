import { prepareZXingModule } from 'barcode-detector/ponyfill';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';
import { hearApp, tellApp } from '../../insideOwnPage';
import { textIn } from './codesIn';

prepareZXingModule({ overrides: { wasmBinary: reader as unknown as ArrayBuffer } });

/** Hears a picture as a data address, and answers with what it says. */
hearApp(async (address) => {
  const picture = new Image();
  picture.src = address;
  const code = await picture
    .decode()
    .then(() => textIn(picture))
    .catch(() => undefined);
  tellApp(JSON.stringify({ code }));
});
tellApp(JSON.stringify({ isReady: true }));
