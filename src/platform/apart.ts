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
  /^(color|opacity|line-height|letter-spacing|vertical-align|white-space|overflow-wrap|cursor|box-sizing|orphans|widows|transition)$|^(background|font|text|word|border|outline|caret|mso|max)(-|$)|^-/;
const isIdle = (value: string) =>
  value
    .split(' ')
    .every((part) =>
      /^(0(\.0+)?[a-z%]*|none|normal|auto|baseline|inherit|initial|unset|static|relative|inline|inline-block|visible)$/i.test(
        part,
      ),
    );

/** Where an element is known to leave words together: between itself and what is around it, and between what it holds. */
export interface Bond {
  around: boolean;
  within: boolean;
}

const flows = /^(block|list-item|table-cell|flow-root|contents)$/i;

export function bondOf({ name = '', attribs }: Part, rules = rulesIn(attribs?.style)): Bond {
  return {
    around: inWords.test(name) && rules.every(([rule, value]) => looks.test(rule) || isIdle(value)),
    // Lines that are cut off at their end are laid out as a box of another kind, but hold mere words.
    within:
      rules.some(([rule]) => rule === '-webkit-line-clamp') ||
      rules.every(([rule, value]) => rule !== 'display' || flows.test(value) || isIdle(value)),
  };
}

/** What these hold isn't there to be read. */
export const unread = /^(head|title|style|script|noscript|template|xml|iframe|colgroup|datalist)$/;

/** The texts of a page in their order, each with whether all that lies before it leaves it together with the one before. */
function textsOf(page: Part, bond: (element: Part) => Bond = bondOf): { text: Part; isJoined: boolean }[] {
  const texts: { text: Part; isJoined: boolean }[] = [];
  let isJoined = true;
  const read = (part: Part, isInWords: boolean) => {
    if (part.type === 'text' && part.data) {
      texts.push({ text: part, isJoined });
      isJoined = true;
    }
    if (!part.children || unread.test(part.name ?? '')) return;
    const { around, within } = bond(part);
    const joins = around && isInWords;
    isJoined &&= joins;
    part.children.forEach((child) => read(child, within));
    isJoined &&= joins;
  };
  read(page, true);
  return texts;
}

const isOfWord = (sign = '') => /[\p{Script=Latin}\d]/u.test(sign);

/**
 * Figures and names that a page shows apart mustn't meet: it parts them in many ways, of which a text keeps few. Chinese needs
 * no blank, and would be torn by one.
 */
export function keepApart(page: Part, bond?: (element: Part) => Bond): void {
  textsOf(page, bond).forEach(({ text, isJoined }, place, texts) => {
    const before = texts[place - 1]?.text;
    if (!isJoined && isOfWord(before?.data?.at(-1)) && isOfWord(text.data?.replace(/^[.+-]/, '')[0]))
      before.data += ' ';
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
