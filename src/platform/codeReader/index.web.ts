import { prepareZXingModule, purgeZXingModule } from 'barcode-detector/ponyfill';
import { useEffect } from 'react';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';
import { codesIn, textIn } from './page/codesIn';

// The package would load it from a public server. With another function it would load it again.
const overrides = { locateFile: () => reader as unknown as string };

/** The reader is loaded once; after a failure the next code tries again. */
async function load() {
  try {
    await prepareZXingModule({ overrides, fireImmediately: true });
  } catch (reason) {
    purgeZXingModule();
    throw reason;
  }
}

/** Looks for light bars in every other frame only. */
class FrameReader {
  frames = 0;
  detect = async (frame: ImageBitmap) => {
    await load();
    return codesIn(frame, this.frames++ % 2 === 1);
  };
}

/** Gives the camera its reader. A browser's own one fails on phones without their store. */
export function prepareReader() {
  Object.assign(globalThis, { BarcodeDetector: FrameReader });
}

async function readPicture(uri: string) {
  await load();
  const picture = await createImageBitmap(await (await fetch(uri)).blob());
  return textIn(picture).finally(() => picture.close());
}

export function usePictureReader() {
  // It comes while the user looks for his picture.
  useEffect(() => void load().catch(() => undefined), []);
  return { readPicture, page: null };
}
