import { HTMLContentModel, defaultHTMLElementModels, type Element } from '@native-html/render';
import { plainStyle } from './markup';

const drawn = new Set<string>(
  Object.values(defaultHTMLElementModels)
    .filter(({ contentModel }) => contentModel !== HTMLContentModel.none)
    .map(({ tagName }) => tagName),
);

/** What these hold isn't there to be read. */
const unread = /^(head|title|style|script|noscript|template|xml|iframe|colgroup|datalist)$/;
const blocks = /^(html|center|caption|codeblock|form|fieldset|legend|details|summary)$/;

/** How a text looks. Where it stands and how much room it takes is for the page to say: it was laid out for a wider one. */
const looks =
  /^(color|background|border|font|text|line-height|letter-spacing|list-style|white-space|display|margin|padding)(-[a-z-]+)?$/;
const pictureSizes = /^(max-)?(width|height)$/;

/** Room around a text that leaves it on the screen. In other units, which the renderer makes far too large, only zero does. */
function isSmall(size: string): boolean {
  const most = /p[xt]$/.test(size) ? 60 : /em$/.test(size) ? 4 : 0;
  return size === 'auto' || parseFloat(size) <= most;
}

function isKept(tag: string, [name, value = '']: string[]): boolean {
  // Android can't measure a text without a size.
  if (/^(font|font-size|line-height)$/.test(name)) {
    return /[1-9]|small|medium|large/.test(value) && !/(^|[\s/])[0.]+[a-z%]*([\s/]|$)/.test(value);
  }
  if (/^(margin|padding)/.test(name)) return looks.test(name) && value.split(/\s+/).every(isSmall);
  return looks.test(name) || (tag === 'img' && pictureSizes.test(name));
}

/** Deeper than this, a text would exhaust the stack where nothing catches that. */
const deepest = 100;

/** Makes of an element one that the renderer draws whole. It would drop one that it doesn't know, with all its words. */
export function makeDrawable(element: Element): void {
  let depth = 0;
  for (let around = element.parent; around; around = around.parent) {
    if (++depth > deepest) throw new Error('The text is nested too deeply');
  }
  const { name: tag, attribs } = element;
  // The renderer would count for ever.
  if (!/^-?\d{1,6}$/.test(attribs.start ?? '')) delete attribs.start;
  if (!drawn.has(tag) && !unread.test(tag)) {
    element.name = blocks.test(tag) ? 'div' : 'span';
    // An empty one would take a place in a list. Nothing has been read behind it yet.
    if (!element.children.length) element.parent?.children.pop();
  }
  const rules = (attribs.style ?? '')
    .replace(/url\([^()]*\)/gi, '')
    .split(';')
    .map((rule) => rule.split(':').map((part) => part.trim()));
  if (tag === 'font') rules.unshift(['color', attribs.color]);
  if (tag === 'center') rules.unshift(['text-align', 'center']);
  attribs.style = plainStyle(rules.filter((rule) => isKept(tag, rule)));
}
