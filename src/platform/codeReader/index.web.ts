import { prepareZXingModule } from 'barcode-detector/ponyfill';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';
import { codesIn, textIn } from './page/codesIn';

/** Looks for light bars in every other frame only. */
class FrameReader {
  frames = 0;
  detect = (frame: ImageBitmap) => codesIn(frame, this.frames++ % 2 === 1);
}

/** Gives the camera its reader. A browser's own one fails on phones without their store. */
export function prepareReader() {
  // The package would load it from a public server.
  prepareZXingModule({ overrides: { locateFile: () => reader as unknown as string } });
  Object.assign(globalThis, { BarcodeDetector: FrameReader });
}

async function readPicture(uri: string) {
  prepareReader();
  const picture = await createImageBitmap(await (await fetch(uri)).blob());
  return textIn(picture).finally(() => picture.close());
}

export const usePictureReader = () => ({ readPicture, page: null });
