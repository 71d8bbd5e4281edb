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

function isKept(tag: string, [name, value = '']: string[]): boolean {
  // Android can't measure a text without a size.
  if (/^(font|font-size|line-height)$/.test(name)) {
    return /[1-9]|small|medium|large/.test(value) && !/(^|[\s/])[0.]+[a-z%]*([\s/]|$)/.test(value);
  }
  if (/^(margin|padding)/.test(name)) return looks.test(name) && !/(^|\s)\d{3}/.test(value);
  return looks.test(name) || (tag === 'img' && pictureSizes.test(name));
}

/** Makes of an element one that the renderer draws whole. It would drop one that it doesn't know, with all its words. */
export function makeDrawable(element: Element): void {
  const { name: tag, attribs } = element;
  if (!drawn.has(tag) && !unread.test(tag)) element.name = blocks.test(tag) ? 'div' : 'span';
  const rules = (attribs.style ?? '').split(';').map((rule) => rule.split(':').map((part) => part.trim()));
  if (tag === 'font') rules.unshift(['color', attribs.color]);
  if (tag === 'center') rules.unshift(['text-align', 'center']);
  attribs.style = plainStyle(rules.filter((rule) => isKept(tag, rule)));
}
