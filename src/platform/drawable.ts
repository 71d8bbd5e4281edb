import {
  HTMLContentModel,
  defaultHTMLElementModels,
  type DomVisitorCallbacks,
  type Element,
} from '@native-html/render';
import { plainStyle, rulesIn } from './markup';
import { bondOf, keepApart, unread, type Bond } from './wordGaps';

const drawn = new Set<string>(
  Object.values(defaultHTMLElementModels)
    .filter(({ contentModel }) => contentModel !== HTMLContentModel.none)
    .map(({ tagName }) => tagName),
);

const blocks = /^(html|center|caption|codeblock|form|fieldset|legend|details|summary)$/;

/**
 * How a text looks. Where it stands and how much room it takes is for the page to say: it was laid out for a wider one. On phones,
 * the line height of a paragraph's first letter counts for all its lines, so a text has none: each line is as high as its letters.
 */
const looks =
  /^(color|background|border|font|text|letter-spacing|list-style|white-space|display|margin|padding)(-[a-z-]+)?$/;
const pictureSizes = /^(max-)?(width|height)$/;

/**
 * Room around a text that leaves it on the screen. In other units, which the renderer (@native-html/render 1.0.3) makes
 * far too large, only zero does.
 */
function isSmall(size: string): boolean {
  const most = /p[xt]$/.test(size) ? 60 : /em$/.test(size) ? 4 : 0;
  return size === 'auto' || parseFloat(size) <= most;
}

function isKept(tag: string, [name, value]: [string, string]): boolean {
  // Android can't measure a text without a size.
  if (/^font(-size)?$/.test(name)) {
    return /[1-9]|small|medium|large/.test(value) && !/(^|[\s/])[0.]+[a-z%]*([\s/]|$)/.test(value);
  }
  if (/^(margin|padding)/.test(name)) return looks.test(name) && value.split(/\s+/).every(isSmall);
  return looks.test(name) || (tag === 'img' && pictureSizes.test(name));
}

const lines = /^(block|flex|grid|table|list-item)$/;
const isInWords = (name: string) =>
  !blocks.test(name) &&
  defaultHTMLElementModels[name as keyof typeof defaultHTMLElementModels]?.contentModel !==
    HTMLContentModel.block;
const isElement = (node: Element['children'][number]): node is Element => 'attribs' in node;
const isWords = (node: Element['children'][number]) => node.type === 'text' && /\S/.test(node.data);

/** What stands side by side would run together: each part gets a line. */
function partsInLines(row: Element): void {
  row.children = row.children.map((part) => {
    return isElement(part) && isInWords(part.name) ? inLine(part, row) : part;
  });
}

function inLine(part: Element, around: Element): Element {
  const line = part.cloneNode(false);
  Object.assign(line, { name: 'div', attribs: {}, children: [part], parent: around });
  part.parent = line;
  return line;
}

const listTypes: Record<string, string> = {
  a: 'lower-alpha',
  A: 'upper-alpha',
  i: 'lower-roman',
  I: 'upper-roman',
};

const cell = /^t[dh]$/;
/** No table has more columns, but for those that its text fills. */
const widest = 50;
const spanOf = ({ attribs }: Element, name: 'rowspan' | 'colspan') =>
  Math.min(Math.max(parseInt(attribs[name] ?? '', 10) || 1, 1), widest);

/** The renderer knows no merged cells. Empty ones in the places that they cover keep all others under their titles. */
function fillCovered(rows: Element): void {
  const covered: number[] = [];
  for (const row of rows.children.filter(isElement)) {
    if (row.name !== 'tr') continue;
    const cells: Element[] = [];
    const own = row.children.filter(isElement);
    // What else somebody has put there would be lost.
    if (!own.every(({ name }) => cell.test(name)) || row.children.some(isWords)) continue;
    const empty = () => {
      const place = row.cloneNode(false);
      Object.assign(place, { name: 'td', attribs: {}, parent: row });
      cells.push(place);
    };
    const skipCovered = () => {
      for (; covered[cells.length] > 0 && cells.length < widest; empty()) covered[cells.length]--;
    };
    for (const part of own) {
      skipCovered();
      const [down, across] = [spanOf(part, 'rowspan') - 1, spanOf(part, 'colspan')];
      covered[cells.length] = down;
      cells.push(part);
      for (let place = 1; place < across && cells.length < widest; place++) {
        covered[cells.length] = down;
        empty();
      }
    }
    skipCovered();
    row.children = cells;
  }
}

/** Deeper than this, a text would exhaust the stack where nothing catches that. */
const deepest = 100;

/** Ends at this element what is around it within the line, and begins it anew behind it. */
function standAlone(part: Element): void {
  const around = part.parent as Element;
  if (!around.name || !isInWords(around.name)) return;
  const rest = around.cloneNode(false);
  rest.children = around.children.splice(around.children.indexOf(part)).slice(1);
  for (const child of rest.children) child.parent = rest;
  const line = around.parent!.children;
  line.splice(line.indexOf(around) + 1, 0, part, rest);
  part.parent = rest.parent = around.parent;
  standAlone(part);
}

/** In lines of 20 letters. An iPhone draws nothing of a text that is higher than 16,384 of its pixels, some 270 lines. */
const highest = 100;

/** Parts long texts where a line ends, so that nobody sees it. */
function partTexts(page: Pick<Element, 'children'>): void {
  const ends: Element[] = [];
  let height = 0;
  let isEmptyLine = true;
  const read = (part: Element['children'][number]) => {
    if (part.type === 'text') height += part.data.length / 20;
    if (isWords(part)) isEmptyLine = false;
    if (!isElement(part)) return;
    const isBlock = !isInWords(part.name);
    if (isBlock) height = 0;
    part.children.forEach(read);
    if (isBlock) height = 0;
    if (part.name !== 'br') return;
    height++;
    // A browser would leave out an empty line at the end of a text.
    if (height > highest && !isEmptyLine) {
      ends.push(part);
      height = 0;
    }
    isEmptyLine = true;
  };
  page.children.forEach(read);
  for (const end of ends) {
    end.name = 'div';
    standAlone(end);
  }
}

/** What elements do to words as they were written: what is drawn of them says less. */
const bonds = new WeakMap<object, Bond>();
const none: Bond = { room: [Infinity, Infinity], within: true };

/** Makes of an element one that the renderer draws whole. It would drop one that it doesn't know, with all its words. */
function makeDrawable(element: Element): void {
  let depth = 0;
  for (let around = element.parent; around; around = around.parent) {
    if (++depth > deepest) throw new Error('The text is nested too deeply');
  }
  const { name: tag, attribs } = element;
  const rules = rulesIn(attribs.style?.replace(/url\([^()]*\)/gi, ''));
  for (const rule of rules) if (rule[0] === 'font') rule[1] = rule[1].replace(/ ?\/ ?[\w.%]+/, '');
  bonds.set(element, bondOf(element, rules));
  const [first] = element.children.filter(isElement);
  if (tag === 'ol') attribs.start ??= first?.attribs.value;
  // The renderer would count for ever.
  if (!/^-?\d{1,6}$/.test(attribs.start ?? '')) delete attribs.start;
  if (!drawn.has(tag) && !unread.test(tag)) {
    element.name = blocks.test(tag) ? 'div' : 'span';
    // An empty one would take a place in a list. Nothing has been read behind it yet.
    if (!element.children.length) element.parent?.children.pop();
  }
  if (element.children.some((part) => isElement(part) && part.name === 'tr')) fillCovered(element);
  if (tag === 'font') rules.unshift(['color', attribs.color]);
  if (tag === 'center') rules.unshift(['text-align', 'center']);
  const ruled = Object.fromEntries(rules);
  const around = element.parent as Element | null;
  // Columns made of words; others of that kind stand within a sentence.
  const isColumn = /^inline-/.test(ruled.display) && /\d/.test(ruled.width);
  if ((lines.test(ruled.display) || isColumn) && isInWords(tag) && around?.children.at(-1) === element) {
    around.children.splice(-1, 1, inLine(element, around));
  }
  if (/^(flex|grid)$/.test(ruled.display)) partsInLines(element);
  // The renderer doesn't know this form, and would put marks beside those that stand in the text.
  if (/^[ou]l$/.test(tag) && /^none\b/.test(ruled['list-style'])) element.name = 'div';
  const [, font = ''] = rules.findLast(([name]) => /^font(-size)?$/.test(name)) ?? [];
  const [, size, unit] = /^(?:[\w -]* )?([\d.]+)(px|pt|r?em)\b/.exec(font) ?? [];
  // The renderer takes some fonts for none, and their size with them.
  if (size) rules.push(['font-size', size + unit]);
  // The renderer keeps blanks and line ends for this one only.
  if (/^(pre|break)/.test(ruled['white-space'])) rules.push(['white-space', 'pre']);
  if (tag === 'ol' && attribs.type in listTypes) rules.push(['list-style-type', listTypes[attribs.type]]);
  attribs.style = plainStyle(rules.filter((rule) => isKept(tag, rule)));
}

export const visitors: DomVisitorCallbacks = {
  onElement: makeDrawable,
  onDocument: (page) => {
    keepApart(page, (element) => bonds.get(element) ?? none);
    partTexts(page);
  },
};
