/*
 * Makes the sample attachments: PNG pictures and a one-page PDF are assembled byte by byte, while
 * the video is read from disk. For a picture, photo picks a mat, chip decides the colour of each
 * pixel and png packs the pixels into a file; finished pictures stay in a map. For a PDF, the text
 * becomes drawing commands first, and then the objects are joined while their offsets are noted.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { crc32, deflateSync } from 'node:zlib';

type Colour = [red: number, green: number, blue: number];

/**
 * The chip is centred by these sizes, but its dot stands at fixed coordinates, so a change here
 * means moving the dot too.
 */
const WIDTH = 640;
const HEIGHT = 480;

function png(colourAt: (x: number, y: number) => Colour): Buffer {
  const chunk = (type: string, data: Buffer) => {
    const body = Buffer.concat([Buffer.from(type), data]);
    const frame = Buffer.alloc(body.length + 8);
    // The length counts the data alone, whereas the checksum below covers the type as well. An
    // empty chunk such as IEND therefore takes 12 bytes.
    frame.writeUInt32BE(data.length);
    body.copy(frame, 4);
    frame.writeUInt32BE(crc32(body), body.length + 4);
    return frame;
  };
  const header = Buffer.alloc(13);
  header.writeUInt32BE(WIDTH, 0);
  header.writeUInt32BE(HEIGHT, 4);
  // Eight bits per channel and colour type 2, plain RGB. The last three bytes stay 0: standard
  // compression and filtering, no interlacing.
  header.set([8, 2], 8);
  const pixels = Buffer.alloc(HEIGHT * (WIDTH * 3 + 1));
  for (let y = 0, at = 0; y < HEIGHT; y++) {
    // Each row starts with a filter byte, left at 0 for "no filter", which is why a row takes 640
    // * 3 + 1 = 1921 bytes.
    at++;
    for (let x = 0; x < WIDTH; x++, at += 3) pixels.set(colourAt(x, y), at);
  }
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(pixels)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

const mats: Colour[] = [
  [74, 124, 158],
  [93, 138, 102],
  [168, 120, 88],
  [120, 112, 150],
];

/** A chip on a mat: body, pins, marking and the dot at pin 1. */
function chip(mat: Colour): Buffer {
  return png((x, y) => {
    const [across, down] = [Math.abs(x - WIDTH / 2), Math.abs(y - HEIGHT / 2)];
    // The tests run from front to back, and the first hit wins: dot, marking, body, pins, mat.
    if (across < 150 && down < 110) {
      if (Math.hypot(x - 195, y - 155) < 9) return [88, 90, 96];
      const marking = across < 95 && y % 40 < 12 && down < 50;
      return marking ? [205, 207, 210] : [42, 44, 50];
    }
    // The body has been dealt with, so only the 35 pixels beyond it show: seven pins above and
    // seven below, 18 wide and 40 apart.
    if (across < 140 && down < 145 && x % 40 < 18) return [196, 199, 204];
    const light = 1.12 - (x + y) / 3500;
    return mat.map((part) => Math.min(255, Math.round(part * light))) as Colour;
  });
}

const drawn = new Map<number, Buffer>();

/** One of a few pictures, drawn when it is first asked for. */
export function photo(number: number): Buffer {
  // Numbers wrap around, so 5 gives the same picture as 1. The number has to be a whole one, not
  // negative, or there is no mat to draw.
  const index = number % mats.length;
  const picture = drawn.get(index) ?? chip(mats[index]);
  drawn.set(index, picture);
  return picture;
}

/** Four seconds of a chip. */
export const video = () => readFileSync(path.join(__dirname, 'unboxing.mp4'));

/** Latin text stands in a font of its own: not every reader finds it in the Chinese one. */
const runs = (line: string, size: number) =>
  (line.match(/[ -~]+|[^ -~]+/g) ?? [])
    .map((run) =>
      /^[ -~]/.test(run)
        ? `/F2 ${size} Tf (${run.replace(/[()\\]/g, '\\$&')}) Tj`
        : `/F1 ${size} Tf <${Buffer.from(run, 'utf16le').swap16().toString('hex')}> Tj`,
    )
    .join(' ') + ' T*';

/** One page of text below its title. Every reader brings the characters that the Chinese font's name stands for. */
export function pdf([title, ...lines]: string[]): Buffer {
  const text = lines.map((line) => runs(line, 10.5)).join(' ');
  // T* moves down by the current leading: the title stands at 780, the first line at 748 and the
  // next at 730. Lines are not wrapped.
  const content = `BT 32 TL 56 780 Td ${runs(title, 18)} 18 TL ${text} ET`;
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R/F2 8 0 R>>>>>>',
    `<</Length ${content.length}>>stream\n${content}\nendstream\n`,
    '<</Type/Font/Subtype/Type0/BaseFont/STSong-Light/Encoding/UniGB-UCS2-H/DescendantFonts[6 0 R]>>',
    '<</Type/Font/Subtype/CIDFontType0/BaseFont/STSong-Light/DW 1000/FontDescriptor 7 0 R' +
      '/CIDSystemInfo<</Registry(Adobe)/Ordering(GB1)/Supplement 2>>>>',
    '<</Type/FontDescriptor/FontName/STSong-Light/Flags 4/FontBBox[-25 -254 1000 880]/ItalicAngle 0' +
      '/Ascent 880/Descent -120/CapHeight 880/StemV 93>>',
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ];
  let file = '%PDF-1.4\n';
  // An object's number is its place plus one, and the references inside the objects count on that
  // order. The text is pure ASCII, as runs writes other characters in hex, so string lengths equal
  // byte offsets.
  const starts = objects.map((object, index) => {
    const start = file.length;
    file += `${index + 1} 0 obj${object}endobj\n`;
    // The space before the line break brings the entry to the 20 bytes that the format demands.
    return `${String(start).padStart(10, '0')} 00000 n \n`;
  });
  const table = file.length;
  const count = objects.length + 1;
  file += `xref\n0 ${count}\n0000000000 65535 f \n${starts.join('')}`;
  file += `trailer<</Size ${count}/Root 1 0 R>>\nstartxref\n${table}\n%%EOF`;
  return Buffer.from(file, 'latin1');
}
