/*
 * Makes codes for a scanner to read, either live or as a picture. `cameraOf` replaces the page's
 * camera with a canvas stream, and the function it returns changes the code drawn there; `photoOf`
 * photographs a bar code in a page of its own.
 */
import { readFileSync } from 'node:fs';
import { toQR } from 'toqr';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';
import type { Page } from './harness';

/** Gives the page a camera, and a function that holds a code before it. Inverted ones are light on a dark ground. */
export async function cameraOf(page: Page) {
  // Takes effect with the next navigation, so `cameraOf` has to be called before the page is
  // opened.
  await page.addInitScript(() => {
    const canvas = document.createElement('canvas');
    [canvas.width, canvas.height] = [640, 480];
    const paint = canvas.getContext('2d')!;
    let held: { cells: number[]; inverted: boolean } = { cells: [], inverted: false };
    const draw = () => {
      const { cells, inverted } = held;
      const colours = inverted ? ['#000', '#fff'] : ['#fff', '#000'];
      paint.fillStyle = colours[0];
      paint.fillRect(0, 0, 640, 480);
      paint.fillStyle = colours[1];
      // The cells are one flat list of a square. With 441 of them a side has 21, a cell is 14
      // pixels wide, and cell 22 is drawn at 114, 114.
      const side = Math.sqrt(cells.length);
      const size = Math.floor(300 / side);
      cells.forEach((dark, at) => {
        if (dark) paint.fillRect(100 + (at % side) * size, 100 + Math.floor(at / side) * size, size, size);
      });
    };
    // Paints again even when nothing has changed, because the stream gets a new frame only when
    // the canvas is drawn on.
    setInterval(draw, 100);
    Object.assign(window, { holdCode: (next: typeof held) => (held = next) });
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream(10);
  });
  return (text: string, inverted = false) =>
    page.evaluate((next) => (window as unknown as { holdCode: (next: object) => void }).holdCode(next), {
      cells: [...toQR(text)],
      inverted,
    });
}

/** A photo of a bar code that is light on a dark ground. */
export async function photoOf(text: string, page: Page) {
  const writer = require.resolve('zxing-wasm/writer/zxing_writer.wasm');
  prepareZXingModule({ overrides: { wasmBinary: readFileSync(writer) as never } });
  const { svg } = await writeBarcode(text, { format: 'Code128', scale: 2 });
  const wall = await page.context().newPage();
  await wall.setContent(`<body style="padding: 90px; filter: invert(1); background: #fff">${svg}`);
  const photo = await wall.screenshot();
  await wall.close();
  return photo;
}
