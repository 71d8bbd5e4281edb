import { rulesIn } from './markup';

/** A text, an element or something else in a parsed page. */
export interface Part {
  type: string;
  name?: string;
  data?: string;
  attribs?: Record<string, string>;
  children?: Part[];
}

const inWords =
  /^(a|abbr|b|big|cite|code|del|em|font|i|ins|kbd|label|mark|nobr|s|samp|small|span|strike|strong|sub|sup|time|tt|u|var|wbr)$|:/;
const looks =
  /^(color|opacity|line-height|letter-spacing|vertical-align|white-space|overflow-wrap|cursor|box-sizing|orphans|widows|transition|((margin|padding)-)?(top|bottom))$|^(background|font|text|word|border|outline|caret|mso|max)(-|$)|^-/;
const isIdle = (value: string) =>
  value
    .split(' ')
    .every((part) =>
      /^(0(\.0+)?[a-z%]*|none|normal|auto|baseline|inherit|initial|unset|static|relative|inline|inline-block|visible)$/i.test(
        part,
      ),
    );

const pixels: Record<string, number | undefined> = { px: 1, pt: 4 / 3, em: 16, rem: 16 };

/** In pixels; without end where that isn't known. */
function widthOf(length: string): number {
  const [, size, unit = ''] = /^(-?[\d.]+)([a-z]+)$/i.exec(length) ?? [];
  return isIdle(length) ? 0 : Number(size) * (pixels[unit.toLowerCase()] ?? Infinity) || Infinity;
}

/** The room that a rule puts before and behind words. */
function roomOf([rule, value]: [string, string]): Bond['room'] {
  const [, box, side] = /^(margin|padding)(?:-(left|right))?$/.exec(rule) ?? [];
  if (looks.test(rule) || (!box && isIdle(value))) return [0, 0];
  if (!box) return [Infinity, Infinity];
  const [top, right = top, , left = right] = value.split(' ').map(widthOf);
  return [side === 'right' ? 0 : left, side === 'left' ? 0 : right];
}

/** What an element does to words. */
export interface Bond {
  /** The room before and behind what it holds, in pixels; without end where it may stand on a line of its own. */
  room: [before: number, behind: number];
  /** It leaves what it holds side by side, as words are. */
  within: boolean;
}

const flows = /^(block|list-item|table-cell|flow-root|contents)$/i;

export function bondOf({ name = '', attribs }: Part, rules = rulesIn(attribs?.style)): Bond {
  const rooms = inWords.test(name) ? rules.map(roomOf) : [[Infinity, Infinity]];
  const sum = (side: 0 | 1) => rooms.reduce((room, sides) => room + sides[side], 0);
  return {
    room: [sum(0), sum(1)],
    // Lines that are cut off at their end are laid out as a box of another kind, but hold mere words.
    within:
      rules.some(([rule]) => rule === '-webkit-line-clamp') ||
      rules.every(([rule, value]) => rule !== 'display' || flows.test(value) || isIdle(value)),
  };
}

/** What these hold isn't there to be read. */
export const unread = /^(title|style|script|noscript|template|xml|iframe|datalist)$/;

/** Goes along a page, and tells at each text whether what lies before it leaves it together with the one before. */
export function goAlong() {
  const start = { room: 0, hasEnded: false, isBetween: false };
  let now = { ...start };
  return {
    enter({ room }: Bond, isInWords: boolean) {
      now.isBetween ||= now.hasEnded;
      now.room += isInWords ? room[0] : Infinity;
    },
    leave({ room }: Bond, isInWords: boolean) {
      now.hasEnded = true;
      now.room += isInWords ? room[1] : Infinity;
    },
    isJoined(): boolean {
      // A blank is about 4 pixels wide. So is what pages put around a marked part of a word.
      const isJoined = now.room < 4 || (now.room === 4 && !now.isBetween);
      now = { ...start };
      return isJoined;
    },
  };
}

/** The texts of a page in their order, each with whether all that lies before it leaves it together with the one before. */
function textsOf(page: Part, bond: (element: Part) => Bond = bondOf): { text: Part; isJoined: boolean }[] {
  const texts: { text: Part; isJoined: boolean }[] = [];
  const way = goAlong();
  const read = (part: Part, isInWords: boolean) => {
    if (part.type === 'text' && part.data) texts.push({ text: part, isJoined: way.isJoined() });
    if (!part.children || unread.test(part.name ?? '')) return;
    const its = bond(part);
    way.enter(its, isInWords);
    part.children.forEach((child) => read(child, its.within));
    way.leave(its, isInWords);
  };
  read(page, true);
  return texts;
}

/** Figures and names would run into each other. Chinese needs no blank, and would be torn by one. */
export const wouldMeet = (before: string, text: string): boolean =>
  /[\p{Script=Latin}\p{Script=Greek}\p{N}+%℃]$/u.test(before) &&
  /^([.+-]?[\p{Script=Latin}\p{Script=Greek}\p{N}]|[±≥≤\p{Sc}])/u.test(text);

/** Figures and names that a page shows apart mustn't meet: it parts them in many ways, of which a text keeps few. */
export function keepApart(page: Part, bond?: (element: Part) => Bond): void {
  textsOf(page, bond).forEach(({ text, isJoined }, place, texts) => {
    const before = texts[place - 1]?.text;
    if (!isJoined && before?.data && wouldMeet(before.data, text.data ?? '')) before.data += ' ';
  });
}

/** Puts in the gaps that the same words have elsewhere. */
export function takeGaps(page: Part, plain: string): void {
  const texts = textsOf(page).map(({ text }) => text);
  const letters = (words = '') => words.replace(/\s+/g, '');
  if (letters(plain) !== letters(texts.map(({ data }) => data).join(''))) return;
  const gaps = new Set<number>();
  let read = 0;
  for (const word of plain.split(/\s+/)) gaps.add((read += word.length));
  read = 0;
  texts.forEach((text, place) => {
    const isGap = gaps.has((read += letters(text.data).length));
    if (isGap && /\S$/.test(text.data ?? '') && /^\S/.test(texts[place + 1]?.data ?? '')) text.data += ' ';
  });
}

const raised = '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁻⁻';

/** A power as a text of its own signs: without them, 10³ would read 103. */
export const powerOf = (text: string): string =>
  /^\s*[\d+−–-]+\s*$/.test(text)
    ? text.replace(/\S/g, (sign) => raised['0123456789+−–-'.indexOf(sign)])
    : text;
