const widths: readonly [RegExp, number][] = [
  [/[,.()\s]/, 0.32],
  [/[A-Z]/, 0.68],
  [/[%@]/, 0.95],
  [/[\u2e80-\uffff]/, 1],
];
/** Of a figure in the widest of the phones' fonts. */
const figure = 0.63;

/** About as wide as a text is drawn, for its size. */
export function widthOf(text: string, fontSize = 14): number {
  const parts = [...text].map((letter) => widths.find(([kind]) => kind.test(letter))?.[1] ?? figure);
  return fontSize * parts.reduce((sum, part) => sum + part, 0);
}

/** The size at which all of these texts have room on one line each, up to the largest. */
export const fittingSize = (texts: readonly string[], room: number, largest: number) =>
  Math.min(largest, Math.floor(room / Math.max(...texts.map((text) => widthOf(text, 1)), 1)));
