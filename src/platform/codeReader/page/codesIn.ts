import { BarcodeDetector, type DetectedBarcode } from 'barcode-detector/ponyfill';

/** Light ones on a dark ground are found only in the picture's negative. */
const bars = ['codabar', 'code_128', 'code_39', 'code_93', 'ean_13', 'pdf417'] as const;

type Picture = ImageBitmap | HTMLImageElement;

/** The codes in a picture. `alsoLight` takes about twice the time when there is none. */
export async function codesIn(
  picture: ImageBitmap | HTMLCanvasElement,
  alsoLight: boolean,
): Promise<DetectedBarcode[]> {
  const found = await new BarcodeDetector({ formats: ['qr_code', ...bars] }).detect(picture);
  if (found.length > 0 || !alsoLight) return found;
  const negative = drawn(picture, 1);
  const paint = negative.getContext('2d')!;
  paint.globalCompositeOperation = 'difference';
  paint.fillStyle = '#fff';
  paint.fillRect(0, 0, negative.width, negative.height);
  return new BarcodeDetector({ formats: [...bars] }).detect(negative);
}

function drawn(picture: Picture | HTMLCanvasElement, scale: number) {
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  canvas
    .getContext('2d', { willReadFrequently: true })!
    .drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas;
}

/** Most codes are large enough to be read from a small copy, and sooner. No phone refuses a canvas of the second size. */
const sides = [1600, 4000];

/** What a picture says. Where it holds several codes, a QR code or a product's number goes before other bars. */
export async function textIn(picture: Picture): Promise<string | undefined> {
  const longest = Math.max(picture.width, picture.height);
  for (const side of sides) {
    const found = await codesIn(drawn(picture, Math.min(1, side / longest)), true);
    const first = found.find(({ format }) => format === 'qr_code' || format === 'ean_13') ?? found[0];
    if (first || longest <= side) return first?.rawValue;
  }
  return undefined;
}
